using System.Runtime.InteropServices;

namespace Lumo.Engine;

/// <summary>One corner of a triangle, as the graphics card reads it.</summary>
/// <param name="Place">On the screen, from -1 in the lower left corner to 1.</param>
/// <param name="Texel">In the texture, 0 to 1 from its upper left corner.</param>
/// <param name="Share">In the picture's frame, 0 to 1 from its lower left corner, for effects.</param>
/// <param name="Ink">Multiplies the texture: a byte each for red, green, blue and alpha, colours multiplied by alpha.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector2 Place, Vector2 Texel, Vector2 Share, uint Ink);
