using Lumo.Game.Data;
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

    /// <summary>All that can be opened: the game's own scenes, and what can be looked at alone.</summary>
    public static IReadOnlyDictionary<string, Action> WithShowcases()
    {
        var scenes = new Dictionary<string, Action>(All);
        foreach (var (name, build) in Showcases.Find()) scenes[name] = WithSound(build);
        return scenes;
    }

    /// <summary>Lets something that is looked at alone sound as in the game: a board with the songs of the levels, all else with the map's.</summary>
    private static Action WithSound(Action build) => () =>
    {
        UserSettings.Instance.SwitchOnAtFirst();
        if (World.Current.Objects.Find<AudioManager>() == null) UserSettings.Instance.CreateAudio();
        build();
        // a level starts its song itself
        HalyardSceneManager.CurrentScene = World.Current.Objects.Find<LevelBuilder>() == null ? Scenes.Map : Scenes.GamePlay;
        if (HalyardSceneManager.CurrentScene == Scenes.Map) AudioManager.PlaySong();
    };
}
