using Lumo.Game.Core;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Scenes;

namespace Lumo.Game;

/// <summary>The scenes that a world of this game starts with.</summary>
public static class GameScenes
{
    public const string First = InitialSceneController.SceneName;

    public static IReadOnlyDictionary<string, Action> All { get; } = new Dictionary<string, Action>
    {
        [First] = InitialSceneController.Build,
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.Start)] = StartSceneController.Build,
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.Empty)] = static () => { },
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.Map)] = BuildMap,
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.GamePlay)] = static () => GameplayScene.Build(new PlainLevelHost()),
    };

    private static void BuildMap()
    {
        DialogLibrary.Build().Enter();
        var level = LevelHelper.Instance.GetHighestLevelUserWon() + 1;
        new SceneObject("Map")
        {
            new MapManager(),
            new Camera { HalfHeight = 9.11f },
            new SpriteButtonListener(),
            new Sprite(Episodes.MapPicture(Episodes.OfLevel(level))),
            new SceneObject("LevelButton", at: new(0, -5), tag: SpriteButtonListener.SpriteButtonTag)
            {
                new EventBasedSpriteButton(() =>
                {
                    LevelBuilder.CurrentLevelNo = level;
                    HalyardSceneManager.Load(Scenes.Scenes.GamePlay);
                }),
                new Collider(6, 2),
                new Text(Localization.Get(Term.LevelButton, level)) { Size = 14, Layer = Layers.UI },
            },
        }.Enter();
    }
}
