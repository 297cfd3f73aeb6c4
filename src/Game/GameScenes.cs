using Lumo.Game.Dialogs;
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
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.Map)] = MapScene.Build,
        [HalyardSceneManager.GetSceneName(Scenes.Scenes.GamePlay)] = static () => GameplayScene.Build(new PlayerLevelHost()),
    };
}
