using System.Globalization;

namespace Lumo.Engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public Color(Vector4 four) : this(four.X, four.Y, four.Z, four.W) { }

    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);

    public Vector4 Four => new(R, G, B, A);

    /// <summary>From numbers of 0 to 255, as pictures tell them.</summary>
    public static Color Bytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>From "#CA2A39" or "#CA2A39FF".</summary>
    public static Color Hex(string text)
    {
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, null, out var value))
            throw new FormatException($"\"{text}\" is no colour.");
        if (digits.Length == 6) value = value << 8 | 0xFF;
        return Bytes((int)(value >> 24), (int)(value >> 16 & 0xFF), (int)(value >> 8 & 0xFF), (int)(value & 0xFF));
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// As <see cref="Vertex"/> holds it. With no alpha left, a colour covers nothing and only adds its light: so things
    /// that glow are drawn in the same batch as all others.
    /// </summary>
    internal uint ToInk(bool glows = false)
    {
        var four = Vector4.Clamp(Four, Vector4.Zero, Vector4.One);
        four = four * new Vector4(four.W, four.W, four.W, 1) * 255 + new Vector4(0.5f);
        var light = (uint)four.X | (uint)four.Y << 8 | (uint)four.Z << 16;
        return glows ? light : light | (uint)four.W << 24;
    }

    public static Color operator *(Color a, Color b) => new(a.Four * b.Four);
}
