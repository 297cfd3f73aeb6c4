using Lumo.Game.Core;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;

namespace Lumo.Game;

/// <summary>The scenes that a world of this game starts with.</summary>
public static class GameScenes
{
    public const string First = "InitialScene";

    public static IReadOnlyDictionary<string, Action> All { get; } = new Dictionary<string, Action>
    {
        [First] = BuildInitialScene,
    };

    private static void BuildInitialScene()
    {
        AudioManager.Create();
        LeaveGameDialog.Install();
        DialogLibrary.Build().Enter();
        new SceneObject("InitialScene")
        {
            new Camera { HalfHeight = 9.11f },
            new SpriteButtonListener(),
            new Sprite(Art.NewMapAssets.NewMap001),
            new SceneObject("Logo", at: new(0, 4.5f))
            {
                new Text("Lumo Burst") { Size = 16, Layer = Layers.UI },
            },
        }.Enter();
    }
}
