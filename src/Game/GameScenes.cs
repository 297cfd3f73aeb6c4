using Lumo.Game.Data;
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

    /// <summary>Lets something that is looked at alone sound as in the game: a board with the songs of the levels, all else with the map's.</summary>
    public static Action WithSound(Action build) => () =>
    {
        UserSettings.Instance.SwitchOnAtFirst();
        if (World.Current.Objects.Find<AudioManager>() == null) AudioManager.Create();
        build();
        // a level starts its song itself
        HalyardSceneManager.CurrentScene = World.Current.Objects.Find<LevelBuilder>() == null ? Scenes.Scenes.Map : Scenes.Scenes.GamePlay;
        if (HalyardSceneManager.CurrentScene == Scenes.Scenes.Map) AudioManager.PlaySong();
    };
}
