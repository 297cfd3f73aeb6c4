namespace Lumo.Engine;

/// <summary>
/// Something that can be made again and again: a function that builds its tree anew each time.
/// Pools know them by identity, so one that has a pool stands in a static readonly field.
/// </summary>
public sealed class Template(string name, Func<SceneObject> build)
{
    public string Name { get; } = name;

    /// <summary>Builds it and brings it into the world. An inactive one has not woken yet.</summary>
    public SceneObject Create(Vector3? at = null, bool active = true)
    {
        var made = build();
        if (made.Name.Length == 0) made.Name = Name;
        if (at is { } place) made.LocalPosition = place;
        if (!active) made.Active = false;
        return made.Enter();
    }

    public override string ToString() => Name;
}
