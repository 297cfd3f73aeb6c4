using Lumo.Game.Core.Net;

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
    public void The_button_for_the_update_comes_up_when_the_window_loses_the_mouse()
    {
        ServiceAddresses.Current = new() { Store = "https://example.com" };
        Tools.ShowForceUpdateMessage();
        Step();
        var button = World.Objects.Find<PushButton>()!.Object;
        World.Input.Press(OnScreen(button.ToWorld(Vector2.Zero)));
        Seconds(0.2);
        Assert.Equal(0.96f, Size(), 0.001f);
        World.Input.Cancel();
        Seconds(0.5);
        Assert.Equal(1, Size(), 0.001f);

        float Size() => button.Matrix.M11 / button.Parent!.Matrix.M11;
    }

    [Fact]
    public void The_cloud_answers_that_it_holds_nothing()
    {
        string? answer = null;
        Tools.ReadDataFromCloud("id", new(value => answer = value));
        World.Scenes.Load("scene");
        Seconds(0.4);
        Assert.Null(answer);
        Seconds(0.2);
        Assert.Equal("", answer);
    }
}
