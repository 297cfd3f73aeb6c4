namespace Lumo.Game.Core.Display;

/// <summary>Bends a line of text along a curve: each letter stands at the curve's height and leans with its slope.</summary>
/// <param name="vertexCurve">Heights from the text's left end, 0, to its right end, 1; two heaps when none is given.</param>
public class TextCurver(Text text, Curve? vertexCurve = null) : Component
{
    private readonly Curve _vertexCurve = vertexCurve ?? new(new(0, 0), new(0.25f, 2), new(0.5f, 0), new(0.75f, 2), new(1, 0));

    /// <summary>One heap, for headlines.</summary>
    public static Curve Bow { get; } = new(new(0, 0, Out: 3), new(0.5f, 0.75f), new(1, 0, In: -3));

    /// <summary>Multiplies the curve's heights.</summary>
    public float CurveScale { get; init; } = 1;

    protected Text Text => text;

    protected override void OnWake() => text.Warp = Bend;

    protected virtual GlyphPose Bend(GlyphPlace letter)
    {
        const float step = 0.01f;
        var width = MathF.Max(text.WordsWidth, 0.001f);
        var place = letter.At.X / width + 0.5f;
        var height = _vertexCurve.At(place) * CurveScale;
        var rise = _vertexCurve.At(place + step) * CurveScale - height;
        return new GlyphPose(new Vector2(0, height), MathF.Atan2(rise, width * step) * (180 / MathF.PI));
    }
}
