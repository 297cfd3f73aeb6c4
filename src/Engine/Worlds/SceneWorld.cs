namespace Lumo.Engine;

/// <summary>
/// Changes from one scene to another. A scene is a function that builds its objects. The change happens at the end
/// of the frame: everything of the old scene ends, then the new one is built and wakes.
/// </summary>
public sealed class SceneWorld
{
    private readonly World _world;
    private readonly IReadOnlyDictionary<string, Action> _scenes;
    private readonly Queue<SceneLoad> _loads = new();

    internal SceneWorld(World world, IReadOnlyDictionary<string, Action> scenes)
    {
        _world = world;
        _scenes = scenes;
    }

    /// <summary>Name of the scene that is there, empty before the first.</summary>
    public string Current { get; private set; } = "";

    public SceneLoad Load(string name)
    {
        if (!_scenes.ContainsKey(name)) throw new ArgumentException($"There is no scene \"{name}\".");
        var load = new SceneLoad(name);
        _loads.Enqueue(load);
        return load;
    }

    internal void Step()
    {
        while (_loads.TryDequeue(out var load))
        {
            _world.Routines.EndScene();
            _world.Objects.ReplaceScene();
            Current = load.Name;
            _world.Guard(_scenes[load.Name], static build => build());
            load.Ended = true;
        }
    }
}

/// <summary>A change of scene on its way. Routines can wait for it.</summary>
public sealed class SceneLoad(string name) : IEnding
{
    public string Name { get; } = name;

    /// <summary>True once the scene is built and awake.</summary>
    public bool Ended { get; internal set; }
}
