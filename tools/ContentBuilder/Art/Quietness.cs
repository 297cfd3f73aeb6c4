using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Makes a place step back behind the board that is played on it: softer, paler in colour and as if dusk were falling.</summary>
public static class Quietness
{
    /// <summary>To be raised whenever the look changes.</summary>
    public const int Version = 2;

    private const float Blur = 3.5f;
    private const float Colour = 0.9f;
    private const float Light = 0.74f;

    /// <summary>Light of the evening that lies over everything. Plain black instead would make colours muddy.</summary>
    private static readonly float[] Dusk = [0.05f, 0.052f, 0.124f];

    /// <summary>Share of each colour in how bright a pixel looks.</summary>
    private static readonly float[] Luminance = [0.213f, 0.715f, 0.072f];

    public static SKBitmap Of(SKBitmap loud)
    {
        var quiet = new SKBitmap(loud.Info);
        using var canvas = new SKCanvas(quiet);
        canvas.Clear();
        using var colours = SKColorFilter.CreateColorMatrix(ColourMatrix(Colour, Light, Dusk));
        using var soft = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp, null, SKRect.Create(loud.Width, loud.Height));
        using var paint = new SKPaint { ColorFilter = colours, ImageFilter = soft };
        canvas.DrawBitmap(loud, 0, 0, SKSamplingOptions.Default, paint);
        return quiet;
    }

    /// <summary>Takes away colour and light, down to 0, and adds a light of its own.</summary>
    public static float[] ColourMatrix(float colour, float light, ReadOnlySpan<float> added)
    {
        var matrix = new float[20];
        for (var to = 0; to < 3; to++)
        {
            for (var from = 0; from < 3; from++)
                matrix[to * 5 + from] = light * ((1 - colour) * Luminance[from] + (to == from ? colour : 0));
            matrix[to * 5 + 4] = added[to];
        }
        matrix[18] = 1;
        return matrix;
    }
}
