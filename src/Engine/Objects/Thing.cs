using System.Runtime.CompilerServices;

namespace Lumo.Engine;

/// <summary>
/// Something that can be destroyed while others still refer to it. From then on it equals null:
/// write <c>thing == null</c> or <c>thing != null</c>. <c>is null</c> and <c>?.</c> look at the reference alone
/// and don't see that it is gone.
/// </summary>
public abstract class Thing
{
    /// <summary>True once it is gone for good.</summary>
    public bool Destroyed { get; internal set; }

    /// <summary>Removes it at the end of this frame. Doing so twice is harmless.</summary>
    public abstract void Destroy();

    public static bool operator ==(Thing? a, Thing? b)
    {
        var noA = a is null || a.Destroyed;
        var noB = b is null || b.Destroyed;
        return noA || noB ? noA && noB : ReferenceEquals(a, b);
    }

    public static bool operator !=(Thing? a, Thing? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
