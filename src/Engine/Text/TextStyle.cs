namespace Lumo.Engine;

/// <summary>How letters are painted. All widths are shares of the font size, so a style fits every size.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Plain = new();

    /// <summary>Fills the letters.</summary>
    public Color Ink { get; init; } = Color.White;

    /// <summary>Thickens the letters by a stroke in their own colour.</summary>
    public float Weight { get; init; } = 0.03f;

    /// <summary>Width of the outline that shows around the letters; 0 for none.</summary>
    public float Outline { get; init; }

    public Color OutlineInk { get; init; } = Color.Black;

    /// <summary>How far the outline reaches further down, like the side of a solid letter.</summary>
    public float Depth { get; init; }
}

public enum TextAlign { Left, Centre, Right }
