namespace Lumo.Game.Scenes;

/// <summary>Knows which of the game's scenes is current.</summary>
public static class HalyardSceneManager
{
    private static readonly WorldValue<Scenes> _currentScene = new(Scenes.None);

    public static Scenes CurrentScene
    {
        get => _currentScene.Value;
        set => _currentScene.Value = value;
    }
}
