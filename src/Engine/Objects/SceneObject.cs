using System.Collections;
using System.Runtime.InteropServices;

namespace Lumo.Engine;

/// <summary>
/// A named place in the world with components and children. Trees are written with nested initialisers and
/// come to life when they enter the world: <see cref="Enter"/>, or <see cref="Add(SceneObject)"/> to a living parent.
/// </summary>
public sealed class SceneObject : Thing, IEnumerable
{
    private readonly List<Component> _components = [];
    private readonly List<SceneObject> _children = [];
    private SceneObject? _parent;
    private bool _active;
    private Placement _placement;
    private bool _placed;

    public SceneObject(string name = "", Vector2 at = default, float z = 0, float angle = 0, float scale = 1,
        string tag = "", bool active = true, Part? part = null)
    {
        Name = name;
        Part = part;
        Tag = tag;
        _active = active;
        LocalPosition = new Vector3(at, z);
        LocalAngles = new Vector3(0, 0, angle);
        LocalScale = new Vector3(scale);
    }

    public string Name { get; set; }

    /// <summary>A word by which others find objects of a kind, above all what a touch may hit.</summary>
    public string Tag { get; set; }

    /// <summary>What clips know it by, or null.</summary>
    public Part? Part { get; }

    public SceneObject? Parent => _parent is { IsRoot: true } ? null : _parent;

    public ReadOnlySpan<SceneObject> Children => CollectionsMarshal.AsSpan(_children);
    public ReadOnlySpan<Component> Components => CollectionsMarshal.AsSpan(_components);

    /// <summary>True once it has entered the world and until it is destroyed.</summary>
    public bool Live { get; private set; }

    /// <summary>Its own switch; <see cref="ActiveInScene"/> also asks its parents'.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || Destroyed) return;
            _active = value;
            Spread(_parent?.ActiveInScene ?? true);
            if (!Live) return;
            Wake();
            RefreshTree();
        }
    }

    public bool ActiveInScene { get; private set; }

    internal bool IsRoot { get; init; }

    /// <summary>What sorts together all that is on it and below it, and what cuts it.</summary>
    internal SortingGroup? Group { get; set; }
    internal Mask? Mask { get; set; }

    // ---- building

    public void Add(Component component)
    {
        component.Object = this;
        _components.Add(component);
        if (!Live || !ActiveInScene) return;
        component.Wake(World.Current);
        component.Refresh();
    }

    /// <summary>Makes the other object a child, at the place that its local values give.</summary>
    public void Add(SceneObject child) => child.Attach(this);

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    /// <summary>Brings a built tree into the current scene, below a parent or on its own. All that is active wakes inside this call.</summary>
    public SceneObject Enter(SceneObject? parent = null)
    {
        Attach(parent ?? World.Current.Objects.Scene);
        return this;
    }

    /// <summary>Moves it below another parent, or to the top of its scene for null.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        parent ??= Root();
        if (ReferenceEquals(parent, _parent)) return;
        var (position, angles, scale) = (Position, Angles, Scale);
        Attach(parent);
        if (!keepPlace) return;
        Scale = scale;
        Angles = angles;
        Position = position;
    }

    /// <summary>Lets it live through changes of scene.</summary>
    public void KeepAcrossScenes() => SetParent(World.Current.Objects.Kept);

    public override void Destroy() => World.Current.Objects.Doom(this);

    /// <summary>Removes it inside this call, for those who can't wait for the end of the frame.</summary>
    public void DestroyNow() => World.Current.Objects.Remove(this);

    // ---- looking up

    /// <summary>The first component of a type on this object, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
            if (component is T found && !component.Destroyed)
                return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first one on this object or below it, inactive ones too.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in Children)
            if (child.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Adds every one on this object and below it to the list, inactive ones too, parents first.</summary>
    public List<T> CollectBelow<T>(List<T>? found = null) where T : class
    {
        found ??= [];
        foreach (var component in Components)
            if (component is T match && !component.Destroyed)
                found.Add(match);
        foreach (var child in Children) child.CollectBelow(found);
        return found;
    }

    public SceneObject? FindBelow(string name)
    {
        foreach (var child in Children)
        {
            if (child.Name == name) return child;
            if (child.FindBelow(name) is { } found) return found;
        }
        return null;
    }

    // ---- place

    public Vector3 LocalPosition
    {
        get;
        set
        {
            if (field == value) return;
            if (Live && field.Z != value.Z) World.Current.Drawing.Order.Change();
            field = value;
            Unplace();
        }
    }

    /// <summary>Degrees about the three axes. Turning about z is the common case; about x and y a flat thing gets narrower.</summary>
    public Vector3 LocalAngles { get; set => Change(ref field, value); }

    public Vector3 LocalScale { get; set => Change(ref field, value); }

    public Pose Pose { get; set => Change(ref field, value); } = Pose.Rest;

    /// <summary>Degrees about the view axis, against the clock.</summary>
    public float LocalAngle { get => LocalAngles.Z; set => LocalAngles = LocalAngles with { Z = value }; }

    public Vector3 Position
    {
        get => new(Placement.Matrix.Translation, Placement.Z);
        set
        {
            if (Parent is not { } parent)
            {
                LocalPosition = value;
                return;
            }
            var above = parent.Placement;
            var local = Matrix3x2.Invert(above.Matrix, out var back)
                ? Vector2.Transform(new Vector2(value.X, value.Y), back)
                : Vector2.Zero;
            LocalPosition = new Vector3(local, value.Z - above.Z);
        }
    }

    public Vector3 Angles
    {
        get => Parent is { } parent ? parent.Angles + LocalAngles : LocalAngles;
        set => LocalAngles = Parent is { } parent ? value - parent.Angles : value;
    }

    /// <summary>Its scale with those of all its parents.</summary>
    public Vector3 Scale
    {
        get => Parent is { } parent ? parent.Scale * LocalScale : LocalScale;
        set
        {
            var above = Parent is { } parent ? parent.Scale : Vector3.One;
            LocalScale = new Vector3(Share(value.X, above.X), Share(value.Y, above.Y), Share(value.Z, above.Z));

            static float Share(float whole, float above) => above == 0 ? whole : whole / above;
        }
    }

    /// <summary>From its own flat space to the world's.</summary>
    public ref readonly Matrix3x2 Matrix => ref Placement.Matrix;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, Matrix);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(world, back) : Vector2.Zero;

    /// <summary>The smallest upright rectangle in the world around a rectangle in its own space.</summary>
    public Area BoundsOf(Area local)
    {
        ref readonly var matrix = ref Matrix;
        var centre = Vector2.Transform(local.Centre, matrix);
        var size = new Vector2(
            MathF.Abs(matrix.M11 * local.Width) + MathF.Abs(matrix.M21 * local.Height),
            MathF.Abs(matrix.M12 * local.Width) + MathF.Abs(matrix.M22 * local.Height));
        return new Area(centre.X - size.X / 2, centre.Y - size.Y / 2, size.X, size.Y);
    }

    private ref Placement Placement
    {
        get
        {
            if (!_placed)
            {
                _placement = new Placement(LocalPosition, LocalAngles, LocalScale);
                if (Pose != Pose.Rest) _placement.Take(Pose);
                if (Parent is { } parent) _placement.Below(parent.Placement);
                _placed = true;
            }
            return ref _placement;
        }
    }

    private void Change<T>(ref T own, T value) where T : IEquatable<T>
    {
        if (own.Equals(value)) return;
        own = value;
        Unplace();
    }

    private void Unplace()
    {
        if (!_placed) return;
        _placed = false;
        foreach (var child in _children) child.Unplace();
    }

    // ---- life

    private SceneObject Root()
    {
        var root = this;
        while (root._parent != null) root = root._parent;
        return root.IsRoot ? root : World.Current.Objects.Scene;
    }

    private void Attach(SceneObject parent)
    {
        for (var above = parent; above != null; above = above._parent)
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"\"{Name}\" can't be placed below itself.");
        _parent?._children.Remove(this);
        _parent = parent;
        parent._children.Add(this);
        Unplace();
        Spread(parent.ActiveInScene);
        if (parent.Live && !Live)
        {
            Enliven();
            Wake();
        }
        if (!Live) return;
        RefreshTree();
        World.Current.Drawing.Order.Change();
    }

    private void Enliven()
    {
        Live = true;
        foreach (var child in _children) child.Enliven();
    }

    private void Spread(bool above)
    {
        var active = above && _active;
        if (ActiveInScene == active) return;
        ActiveInScene = active;
        foreach (var child in _children) child.Spread(active);
    }

    // Hooks may add, move and destroy, so these walk by index over whatever the lists hold by then.
    private void Wake()
    {
        if (!ActiveInScene) return;
        var world = World.Current;
        for (var i = 0; i < _components.Count && ActiveInScene; i++) _components[i].Wake(world);
        for (var i = 0; i < _children.Count && ActiveInScene; i++) _children[i].Wake();
    }

    private void RefreshTree()
    {
        for (var i = 0; i < _components.Count; i++)
        {
            var component = _components[i];
            component.Refresh();
            if (!ActiveInScene) component.StopRoutines();
        }
        for (var i = 0; i < _children.Count; i++) _children[i].RefreshTree();
    }

    /// <summary>Ends the whole tree, children first gone last, and takes it from its parent.</summary>
    internal void End(World world)
    {
        if (Destroyed) return;
        _parent?._children.Remove(this);
        EndTree(world);
    }

    internal void End(World world, Component component)
    {
        component.End(world);
        _components.Remove(component);
    }

    private void EndTree(World world)
    {
        if (Destroyed) return;
        for (var i = 0; i < _components.Count; i++) _components[i].End(world);
        while (_children.Count > 0)
        {
            var child = _children[^1];
            child.EndTree(world);
            _children.Remove(child);
        }
        ActiveInScene = false;
        Live = false;
        Destroyed = true;
    }

    internal static SceneObject MakeRoot(string name) => new(name) { IsRoot = true, Live = true, ActiveInScene = true };

    IEnumerator IEnumerable.GetEnumerator() => _children.GetEnumerator();

    public override string ToString() => Name;
}
