using SkiaSharp;

namespace Lumo.ContentBuilder.Sounds.Paper;

/// <summary>Draws the shapes of written music. Everything is measured in the distance between two lines of a staff.</summary>
public sealed class Ink(SKCanvas canvas) : IDisposable
{
    private const string
        TrebleClef = "M.35 .45C-.35 .5 -.45 -.5 .3 -.6C1.1 -.6 1.25 .95 .2 1C-1.15 1 -1.3 -.5 -.6 -1.35C.1 -2.2 .85 -2.7 .85 -3.7C.85 -4.6 .45 -4.9 .2 -4.4C-.1 -3.9 -.1 -3.2 .05 -2.4L.6 1.9C.7 2.6 .1 2.9 -.3 2.6C-.6 2.35 -.4 1.95 -.1 2.05",
        BassClef = "M-.75 .1C-.9 -1.15 1.2 -1.4 1.15 .25C1.1 1.5 0 2.2 -.95 2.7",
        QuarterRest = "M-.3 -1.4L.35 -.55C-.1 -.2 -.1 .1 .4 .7C-.2 .4 -.6 .9 .05 1.45",
        Sharp = "M-.2 -1.2V1.35M.2 -1.35V1.2M-.5 -.3L.5 -.6M-.5 .6L.5 .3",
        Flat = "M-.3 -1.8V.6C.1 .4 .5 .1 .4 -.3C.25 -.65 -.1 -.5 -.3 -.2",
        Natural = "M-.25 -1.4V.65L.25 .45M.25 1.4V-.65L-.25 -.45";

    private readonly SKPaint _fill = new() { IsAntialias = true, Color = SKColors.Black };
    private readonly SKPaint _line = new() { IsAntialias = true, Color = SKColors.Black, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
    private readonly SKTypeface _plain = SKTypeface.FromFamilyName(null), _bold = SKTypeface.FromFamilyName(null, SKFontStyle.Bold);

    public void Line(float x1, float y1, float x2, float y2, float width)
    {
        _line.StrokeWidth = width;
        canvas.DrawLine(x1, y1, x2, y2, _line);
    }

    public void Words(string text, float x, float y, float size, bool bold = false)
    {
        using var font = new SKFont(bold ? _bold : _plain, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, _fill);
    }

    /// <summary>A clef on its line: of G, or of F two octaves lower. High parts have a small 8 above.</summary>
    public void Clef(float x, float y, bool bass, bool high)
    {
        Stroke(bass ? BassClef : TrebleClef, x, y, 0.22f);
        if (bass)
        {
            Dot(x - 0.55f, y, 0.28f);
            Dot(x + 1.6f, y - 0.5f, 0.16f);
            Dot(x + 1.6f, y + 0.5f, 0.16f);
        }
        if (high) Words("8", x, y - 5.1f, 1.6f);
    }

    public void Accidental(float x, float y, int change) => Stroke(change switch { 1 => Sharp, -1 => Flat, _ => Natural }, x, y, 0.16f);

    public void Head(float x, float y, int length, bool drum)
    {
        if (drum)
        {
            Line(x - 0.4f, y - 0.4f, x + 0.4f, y + 0.4f, 0.16f);
            Line(x - 0.4f, y + 0.4f, x + 0.4f, y - 0.4f, 0.16f);
            return;
        }
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(-20);
        _line.StrokeWidth = 0.2f;
        if (length >= Sign.Half) canvas.DrawOval(0, 0, 0.55f, 0.34f, _line);
        else canvas.DrawOval(0, 0, 0.64f, 0.44f, _fill);
        canvas.Restore();
    }

    /// <summary>A rest around the middle line.</summary>
    public void Rest(float x, float y, Sign sign, bool wholeBar)
    {
        if (wholeBar || sign.Length >= Sign.Half)
        {
            var top = wholeBar || sign.Length >= Sign.Whole ? y - 1 : y - 0.5f;
            canvas.DrawRect(x - 0.6f, top, 1.2f, 0.5f, _fill);
        }
        else if (sign.Flags == 0) Stroke(QuarterRest, x, y, 0.26f);
        else
        {
            Line(x + 0.4f, y - 0.7f, x - 0.1f, y + sign.Flags, 0.14f);
            for (var i = 0; i < sign.Flags; i++)
            {
                Dot(x - 0.35f - i * 0.2f, y - 0.6f + i, 0.22f);
                Line(x - 0.35f - i * 0.2f, y - 0.45f + i, x + 0.38f - i * 0.25f, y - 0.65f + i, 0.14f);
            }
        }
        if (sign.IsDotted && !wholeBar) Dot(x + 1, y - 0.5f, 0.17f);
    }

    public void Dot(float x, float y, float size) => canvas.DrawCircle(x, y, size, _fill);

    public void Flag(float x, float y, bool up) => Stroke(up ? "M0 0C.1 .9 1.1 1 .7 2.3" : "M0 0C.1 -.9 1.1 -1 .7 -2.3", x, y, 0.2f);

    public void Tie(float from, float to, float y, bool above) =>
        Stroke(FormattableString.Invariant($"M0 0Q{(to - from) / 2} {(above ? -0.9 : 0.9)} {to - from} 0"), from, y, 0.14f);

    public void Dispose()
    {
        _fill.Dispose();
        _line.Dispose();
    }

    private void Stroke(string shape, float x, float y, float width)
    {
        using var path = SKPath.ParseSvgPathData(shape);
        path.Transform(SKMatrix.CreateTranslation(x, y));
        _line.StrokeWidth = width;
        canvas.DrawPath(path, _line);
    }
}
