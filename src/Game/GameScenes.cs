using Lumo.Game.Core;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Scenes;

namespace Lumo.Game;

/// <summary>The scenes that a world of this game starts with.</summary>
public static class GameScenes
{
    public const string First = "InitialScene";

    public static IReadOnlyDictionary<string, Action> All { get; } = new Dictionary<string, Action>
    {
        [First] = Start,
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.Map)] = BuildMap,
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.GamePlay)] = static () => GameplayScene.Build(new PlainLevelHost()),
    };

    private static void Start()
    {
        AudioManager.Create();
        LeaveGameDialog.Install();
        InventoryHelper.Instance.SetInitialValues();
        PlainLevelHost.PlayNext();
    }

    private static void BuildMap()
    {
        DialogLibrary.Build().Enter();
        new SceneObject("Map")
        {
            new Camera { HalfHeight = 9.11f },
            new SpriteButtonListener(),
            new Sprite(Art.NewMapAssets.NewMap001),
            new SceneObject("Logo", at: new(0, 4.5f)) { new Text("Lumo Burst") { Size = 16, Layer = Layers.UI } },
        }.Enter();
    }
}
