using Lumo.Game.Gameplay;

namespace Lumo.Game.Scenes;

/// <summary>Changes from one of the game's scenes to another.</summary>
public static class HalyardSceneManager
{
    private static readonly WorldValue<Scenes> _currentScene = new(Scenes.None);

    public static Scenes CurrentScene
    {
        get => _currentScene.Value;
        set => _currentScene.Value = value;
    }

    public static void Load(Scenes scene)
    {
        LevelBuilder.BackgroundAssetsLoaded = false;
        CurrentScene = scene;
        World.Current.Scenes.Load(GetSceneName(scene));
    }

    public static string GetSceneName(Scenes scene) => scene switch
    {
        Scenes.LevelLoader => "LevelLoaderScene",
        Scenes.GamePlay => "GamePlayScene",
        Scenes.Start => "StartScene",
        Scenes.Empty => "EmptyScene",
        _ => "NewMapScene",
    };
}
