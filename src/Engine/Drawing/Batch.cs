namespace Lumo.Engine;

/// <summary>Triangles in a row that a graphics card can draw in one go.</summary>
/// <param name="Texture">What they are cut from.</param>
/// <param name="Effect">Changes how the texture is coloured, or null.</param>
/// <param name="Cut">The part of the screen that they may cover, in shares of it from the lower left corner.</param>
/// <param name="First">Number of the first vertex.</param>
/// <param name="Count">How many vertices.</param>
public record struct Batch(Texture Texture, Effect? Effect, Area Cut, int First, int Count);
