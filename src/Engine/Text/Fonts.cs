using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Lumo.Engine;

/// <summary>
/// Finds typefaces and turns characters into placed letters. Characters that the game's own typeface lacks come from
/// the nearest system font, Chinese ones in their simplified forms.
/// </summary>
internal sealed class Fonts
{
    /// <summary>Size at which letters are measured; results are shares of it.</summary>
    private const float MeasuredSize = 100;

    private const int MostShapes = 4000;

    private readonly SKTypeface _main = SKTypeface.FromFamilyName("Quicksand", SKFontStyle.Bold);
    private readonly Dictionary<int, SKTypeface> _others = [];
    private readonly Dictionary<SKTypeface, SKShaper> _shapers = [];
    private readonly Dictionary<(SKTypeface, string), Shape> _shapes = [];
    private readonly SKFont _measure;

    public Fonts() => _measure = new SKFont(_main, MeasuredSize) { LinearMetrics = true, Subpixel = true };

    /// <summary>
    /// Letters of one typeface with their places, for a font size of 1. Those of other typefaces than the game's own
    /// are dense already and must not be thickened.
    /// </summary>
    public sealed record Shape(SKTypeface Face, bool IsDense, ushort[] Letters, float[] Places, float Width);

    /// <summary>The typeface that can show a character.</summary>
    public SKTypeface FaceFor(int character)
    {
        if (character < 0x80 || _measure.ContainsGlyph(character)) return _main;
        if (_others.TryGetValue(character, out var face)) return face;
        face = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, ["zh-CN"], character) ?? _main;
        // one object for one font, so that neighbouring characters fall into one run
        face = _shapers.Keys.FirstOrDefault(known => known.FamilyName == face.FamilyName && known.FontWeight == face.FontWeight) ?? face;
        return _others[character] = face;
    }

    public Shape ShapeOf(SKTypeface face, string text)
    {
        if (_shapes.TryGetValue((face, text), out var shape)) return shape;
        if (!_shapers.TryGetValue(face, out var shaper)) _shapers[face] = shaper = new SKShaper(face);
        _measure.Typeface = face;
        var result = shaper.Shape(text, _measure);
        _measure.Typeface = _main;
        shape = new Shape(
            face,
            !ReferenceEquals(face, _main),
            Array.ConvertAll(result.Codepoints, static letter => (ushort)letter),
            Array.ConvertAll(result.Points, static point => point.X / MeasuredSize),
            result.Width / MeasuredSize);
        if (_shapes.Count >= MostShapes) _shapes.Clear();
        return _shapes[(face, text)] = shape;
    }
}
