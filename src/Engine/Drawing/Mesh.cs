using System.Numerics;

namespace Lumo.Engine;

/// <summary>Triangles in plain colours that run into each other.</summary>
public sealed class Mesh : Visual
{
    /// <summary>Several may share the same corners.</summary>
    public MeshCorner[] Corners { get; set; } = [];

    /// <summary>Numbers of corners, three for each triangle.</summary>
    public int[] Triangles { get; set; } = [];

    internal override void Paint(Canvas canvas) => canvas.Draw(Corners, Triangles, Object.Matrix, Color);
}

/// <param name="Place">In local units.</param>
/// <param name="Color">At this corner.</param>
public readonly record struct MeshCorner(Vector2 Place, Color Color);
