namespace Lumo.Engine;

/// <summary>One of the sheets that the picture is drawn on, the lowest number at the back. The game names its own.</summary>
public readonly record struct Layer(int Number, string Name)
{
    public override string ToString() => Name;
}
