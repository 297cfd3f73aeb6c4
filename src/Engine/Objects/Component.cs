namespace Lumo.Engine;

/// <summary>
/// A piece of behaviour or looks on a <see cref="SceneObject"/>. Hooks come in this order: <see cref="OnWake"/>
/// inside the call that brings the object into the world (or first activates it), <see cref="OnEnabled"/>,
/// <see cref="OnStart"/> before the first frame update, then <see cref="IUpdated"/> and <see cref="ILateUpdated"/>,
/// <see cref="OnDisabled"/>, <see cref="OnDestroyed"/>.
/// </summary>
public abstract class Component : Thing
{
    private List<Routine>? _routines;

    /// <summary>The object that it sits on.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>A disabled component gets no updates and draws nothing; its routines go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Object is { Live: true, ActiveInScene: true } && Woken) Refresh();
        }
    } = true;

    /// <summary>True while it is enabled on an object that is active in the world.</summary>
    public bool Working { get; private set; }

    internal bool Woken { get; private set; }
    internal bool Started { get; private set; }
    internal long Age { get; private set; }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>
    /// Starts a routine that ends with this component or when its object is switched off.
    /// Its first step runs inside this call.
    /// </summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        if (Destroyed || Object is not { Live: true, ActiveInScene: true }) return Routine.Never;
        var routine = World.Current.Routines.Begin(steps);
        if (routine.Ended) return routine;
        _routines ??= [];
        _routines.RemoveAll(static r => r.Ended);
        _routines.Add(routine);
        return routine;
    }

    public void StopRoutines()
    {
        if (_routines == null) return;
        var all = _routines;
        _routines = null;
        foreach (var routine in all) routine.Stop();
    }

    public override void Destroy() => World.Current.Objects.Doom(this);

    protected virtual void OnWake() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStart() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    internal void Wake(World world)
    {
        if (Woken || Destroyed) return;
        Woken = true;
        Age = world.Objects.NextAge();
        world.Guard(this, static component => component.OnWake());
    }

    /// <summary>Brings <see cref="Working"/> in line with the flags of the component and its object.</summary>
    internal void Refresh()
    {
        var should = Enabled && !Destroyed && Woken && Object.Live && Object.ActiveInScene;
        if (Working == should) return;
        Working = should;
        var world = World.Current;
        if (should)
        {
            world.Objects.Joined(this);
            Joined(world);
            world.Guard(this, static component => component.OnEnabled());
        }
        else
        {
            world.Objects.Left(this);
            Left(world);
            world.Guard(this, static component => component.OnDisabled());
        }
    }

    internal void Start(World world)
    {
        if (Started || !Working) return;
        Started = true;
        world.Guard(this, static component => component.OnStart());
    }

    internal void End(World world)
    {
        if (Destroyed) return;
        StopRoutines();
        if (Working)
        {
            Working = false;
            world.Objects.Left(this);
            Left(world);
            world.Guard(this, static component => component.OnDisabled());
        }
        if (Woken) world.Guard(this, static component => component.OnDestroyed());
        // what the hooks have started would outlive it
        StopRoutines();
        Destroyed = true;
    }

    /// <summary>For the engine's own kinds, which register with a part of the world while they work.</summary>
    private protected virtual void Joined(World world) { }

    private protected virtual void Left(World world) { }
}
