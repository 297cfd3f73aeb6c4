using System.Numerics;
using Lumo.Game.Core;
using Lumo.Game.Core.Dialogs;

namespace Lumo.Game.Tests.Core;

public class NativeToolsTests : DialogStage
{
    private static IHalyardNativeTools Tools => HalyardNativeTools.Instance;

    [Fact]
    public void A_needed_update_locks_the_game_until_it_is_called_off()
    {
        var sheet = DialogLibrary.Instance!.DialogBackground;
        var layer = sheet.Layer;
        Tools.CancelForceUpdateMessage();
        Tap(Vector2.Zero);
        Tools.ShowForceUpdateMessage();
        Tools.ShowForceUpdateMessage();
        Step();
        Assert.True(sheet.Enabled && sheet.Layer == Layers.LoadingScreen);
        Assert.Single(World.Objects.FindAll<Text>(), static text => text.Words.StartsWith("A new version"));
        Tap(Vector2.Zero);
        PressEscape();
        Tools.CancelForceUpdateMessage();
        Seconds(0.5);
        Assert.True(!sheet.Enabled && sheet.Layer == layer);
        Tap(Vector2.Zero);
        Assert.Equal(["scene", "scene"], Pressed);
    }

    [Fact]
    public void The_cloud_answers_that_it_holds_nothing()
    {
        string? answer = null;
        Tools.ReadDataFromCloud("id", value => answer = value);
        World.Scenes.Load("scene");
        Seconds(0.4);
        Assert.Null(answer);
        Seconds(0.2);
        Assert.Equal("", answer);
    }
}
