namespace Lumo.Engine;

/// <summary>One small picture on its way. Its place is the effect's own, or the world's for a recipe that trails.</summary>
public struct Particle
{
    public Picture Picture;
    public Vector2 Position;

    /// <summary>Height in units; the width follows from the picture.</summary>
    public float Size;

    /// <summary>In degrees against the clock.</summary>
    public float Angle;

    public Color Color;

    internal Vector2 Speed;
    internal float Spin, Age, Life, BornSize;
    internal Color BornColor;

    /// <summary>Counts all particles of its cloud.</summary>
    internal int Number;

    /// <summary>Place in what was painted last.</summary>
    internal int Piece;
}
