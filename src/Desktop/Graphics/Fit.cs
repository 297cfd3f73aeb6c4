using System.Numerics;

namespace Lumo.Desktop;

/// <summary>
/// Where the game's picture lies in the window. The game adapts to shapes between a long phone and a tablet;
/// in a window beyond that it keeps the nearest such shape, in the middle.
/// </summary>
/// <param name="X">Pixels left of it.</param>
/// <param name="Y">Pixels above it.</param>
internal readonly record struct Fit(int X, int Y, int Width, int Height)
{
    private const float Narrowest = 9f / 21;
    private const float Widest = 3f / 4;

    public static Fit Into(int width, int height)
    {
        var own = Math.Clamp(width, (int)MathF.Ceiling(height * Narrowest), Math.Max(1, (int)(height * Widest)));
        if (own <= width) return new Fit((width - own) / 2, 0, own, height);
        var lower = Math.Max(1, (int)(width / Narrowest));
        return new Fit(0, (height - lower) / 2, width, lower);
    }

    public bool Fills(Vector2 window) => Width == (int)window.X && Height == (int)window.Y;

    /// <summary>From a place in the window, in pixels from its upper left corner, to the game's screen, which counts from the lower left.</summary>
    public Vector2 ToGame(Vector2 window) => new(window.X - X, Y + Height - window.Y);
}
