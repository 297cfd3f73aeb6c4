using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Map;

namespace Lumo.Game.Start;

/// <summary>The scenes that a world of this game starts with.</summary>
public static class GameScenes
{
    public const string First = HalyardSceneManager.FirstScene;

    public static IReadOnlyDictionary<string, Action> All { get; } = new Dictionary<string, Action>
    {
        [First] = InitialSceneController.Build,
        [HalyardSceneManager.GetSceneName(Scenes.Start)] = StartSceneController.Build,
        [HalyardSceneManager.GetSceneName(Scenes.Empty)] = static () => { },
        [HalyardSceneManager.GetSceneName(Scenes.Map)] = MapScene.Build,
        [HalyardSceneManager.GetSceneName(Scenes.GamePlay)] = static () => GameplayScene.Build(new PlayerLevelHost()),
    };
}
