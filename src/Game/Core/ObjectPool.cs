namespace Lumo.Game.Core;

/// <summary>
/// Keeps instances of templates that come and go often, instead of building them anew. One pool a scene;
/// it ends with the scene, and the next use makes a fresh one.
/// </summary>
public sealed class ObjectPool : Component
{
    private static readonly WorldValue<ObjectPool?> _instance = new();

    private readonly Dictionary<Template, Queue<SceneObject>> _pooled = [];
    private readonly Dictionary<SceneObject, Template> _spawned = [];

    public static ObjectPool Instance
    {
        get
        {
            if (_instance.Value is { Destroyed: false } pool) return pool;
            _ = new SceneObject("ObjectPool") { new ObjectPool() }.Enter();
            return _instance.Value!;
        }
    }

    protected override void OnWake() => _instance.Value = this;

    /// <summary>Makes the template's pool once, filled with sleeping instances.</summary>
    public void CreatePool(Template template, int size = 0)
    {
        if (_pooled.ContainsKey(template)) return;
        var pool = new Queue<SceneObject>(size);
        _pooled[template] = pool;
        while (pool.Count < size) pool.Enqueue(template.Create(active: false));
    }

    public SceneObject Spawn(Template template, Vector3 at = default, float angle = 0)
    {
        var pooled = _pooled.TryGetValue(template, out var pool);
        SceneObject? found = null;
        // instances can have been destroyed from outside while they waited
        while (found == null && pooled && pool!.TryDequeue(out var next)) found = next;
        if (found != null)
        {
            found.LocalPosition = at;
            found.LocalAngle = angle;
            found.Active = true;
        }
        else
        {
            found = template.Create(at: at);
            found.LocalAngle = angle;
        }
        if (pooled) _spawned[found] = template;
        return found;
    }

    /// <summary>Puts an instance back; one that no pool knows is destroyed.</summary>
    public void Recycle(SceneObject? instance)
    {
        if (instance == null) return;
        if (!_spawned.Remove(instance, out var template))
        {
            instance.Destroy();
            return;
        }
        _pooled[template].Enqueue(instance);
        instance.Active = false;
    }

    public void RecycleAll(Template template)
    {
        foreach (var instance in GetSpawned(template)) Recycle(instance);
    }

    public void RecycleAll()
    {
        foreach (var instance in _spawned.Keys.ToList()) Recycle(instance);
    }

    public bool IsSpawned(SceneObject instance) => _spawned.ContainsKey(instance);

    public int CountAllPooled() => _pooled.Values.Sum(static pool => pool.Count);

    public int CountPooled(Template template) => _pooled.TryGetValue(template, out var pool) ? pool.Count : 0;

    public int CountSpawned(Template template) => GetSpawned(template).Count;

    /// <summary>The waiting instances, the next one first.</summary>
    public List<SceneObject> GetPooled(Template template) => _pooled.TryGetValue(template, out var pool) ? [.. pool] : [];

    /// <summary>The instances in use, oldest first.</summary>
    public List<SceneObject> GetSpawned(Template template) =>
        [.. _spawned.Where(pair => pair.Value == template).Select(pair => pair.Key)];

    /// <summary>Destroys the waiting instances; the pool stays.</summary>
    public void DestroyPooled(Template template)
    {
        if (!_pooled.TryGetValue(template, out var pool)) return;
        foreach (var instance in pool) instance.Destroy();
        pool.Clear();
    }

    public void DestroyAll(Template template)
    {
        RecycleAll(template);
        DestroyPooled(template);
    }

    /// <summary>Does something with each waiting instance that still exists.</summary>
    public void DoActionInPool(Template template, Action<SceneObject> action)
    {
        if (!_pooled.TryGetValue(template, out var pool)) return;
        foreach (var instance in pool)
            if (instance != null)
                action(instance);
    }
}

/// <summary>The pools of the current scene, written as if templates had them.</summary>
public static class ObjectPoolExtensions
{
    public static void CreatePool(this Template template, int size = 0) => ObjectPool.Instance.CreatePool(template, size);

    public static SceneObject Spawn(this Template template, Vector3 at = default, float angle = 0) =>
        ObjectPool.Instance.Spawn(template, at, angle);

    public static T Spawn<T>(this Template template, Vector3 at = default, float angle = 0) where T : Component =>
        template.Spawn(at, angle).GetBelow<T>() ?? throw new InvalidOperationException($"\"{template}\" has no {typeof(T).Name}.");

    public static void Recycle(this SceneObject instance) => ObjectPool.Instance.Recycle(instance);
    public static void Recycle(this Component component) => ObjectPool.Instance.Recycle(component.Object);
    public static void RecycleAll(this Template template) => ObjectPool.Instance.RecycleAll(template);
    public static int CountPooled(this Template template) => ObjectPool.Instance.CountPooled(template);
    public static int CountSpawned(this Template template) => ObjectPool.Instance.CountSpawned(template);
    public static List<SceneObject> GetPooled(this Template template) => ObjectPool.Instance.GetPooled(template);
    public static List<SceneObject> GetSpawned(this Template template) => ObjectPool.Instance.GetSpawned(template);
    public static void DestroyPooled(this Template template) => ObjectPool.Instance.DestroyPooled(template);
    public static void DestroyAllPooled(this Template template) => ObjectPool.Instance.DestroyAll(template);

    public static void DoActionInPool(this Template template, Action<SceneObject> action) =>
        ObjectPool.Instance.DoActionInPool(template, action);
}
