namespace Lumo.Engine;

/// <summary>All objects of a world: those of the scene, those that outlive it, and who of them gets which call in a frame.</summary>
public sealed class ObjectWorld
{
    private readonly World _world;
    private readonly List<Component> _starting = [];
    private readonly List<Thing> _doomed = [];
    private readonly Loop<IUpdated> _updates = new(static u => u.UpdateOrder, static u => u.Update());
    private readonly Loop<ILateUpdated> _lateUpdates = new(static u => u.LateUpdateOrder, static u => u.LateUpdate());
    private readonly Loop<IAnimated> _animations;
    private long _ages;

    internal ObjectWorld(World world)
    {
        _world = world;
        _animations = new Loop<IAnimated>(static _ => 0, a => a.Animate(world.Clock.Delta));
    }

    /// <summary>Parent of all that ends with the scene.</summary>
    internal SceneObject Scene { get; private set; } = SceneObject.MakeRoot("Scene");

    /// <summary>Parent of all that lives as long as the world.</summary>
    internal SceneObject Kept { get; } = SceneObject.MakeRoot("Kept");

    /// <summary>The first component of a type in the world, inactive objects included, or null.</summary>
    public T? Find<T>() where T : class => Scene.GetBelow<T>() ?? Kept.GetBelow<T>();

    public List<T> FindAll<T>() where T : class => Kept.CollectBelow(Scene.CollectBelow<T>());

    /// <summary>An object by its name, or null. For tests; game code keeps references.</summary>
    public SceneObject? Find(string name) => Scene.FindBelow(name) ?? Kept.FindBelow(name);

    internal long NextAge() => _ages++;

    internal void Joined(Component component)
    {
        if (!component.Started) _starting.Add(component);
        _updates.Join(component);
        _lateUpdates.Join(component);
        _animations.Join(component);
    }

    internal void Left(Component component)
    {
        if (component is IUpdated) _updates.Leave();
        if (component is ILateUpdated) _lateUpdates.Leave();
        if (component is IAnimated) _animations.Leave();
    }

    /// <summary>First-frame hooks of what came in since the last frame, in order of arrival.</summary>
    internal void StartNew()
    {
        if (_starting.Count == 0) return;
        for (var i = 0; i < _starting.Count; i++) _starting[i].Start(_world);
        _starting.Clear();
    }

    internal void Update() => _updates.Pass(_world);

    internal void Animate() => _animations.Pass(_world);

    internal void LateUpdate() => _lateUpdates.Pass(_world);

    internal void Doom(Thing thing)
    {
        if (!thing.Destroyed) _doomed.Add(thing);
    }

    internal void Remove(Thing thing)
    {
        if (thing is SceneObject whole) whole.End(_world);
        else if (thing is Component { Destroyed: false } part) part.Object.End(_world, part);
    }

    internal void RemoveDoomed()
    {
        if (_doomed.Count == 0) return;
        for (var i = 0; i < _doomed.Count; i++) Remove(_doomed[i]);
        _doomed.Clear();
    }

    internal void EndAll()
    {
        Scene.End(_world);
        Kept.End(_world);
    }

    internal void ReplaceScene()
    {
        Scene.End(_world);
        Scene = SceneObject.MakeRoot("Scene");
    }

    /// <summary>Calls everyone who wants to hear of something that happens to the whole program.</summary>
    public void Tell<T>(Action<T> message) where T : class
    {
        foreach (var listener in FindAll<T>())
            if (listener is Component { Woken: true } component)
                _world.Guard((listener, message), static pair => pair.message(pair.listener), component);
    }
}
