namespace Lumo.Engine;

/// <summary>Names a place in a built thing that clips move, for example the lid of a box. Compared by identity.</summary>
public sealed class Part(string name)
{
    public override string ToString() => name;
}
