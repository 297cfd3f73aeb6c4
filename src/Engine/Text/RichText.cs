using System.Globalization;
using System.Text;

namespace Lumo.Engine;

/// <summary>
/// Splits marked-up text into pieces of one look. Known marks are size (90%, 14, +2, -0.6) and color (#CA2A39), each
/// closed by its own end mark; everything else in angle brackets is text.
/// </summary>
internal static class RichText
{
    /// <param name="Text">Without marks.</param>
    /// <param name="Size">Font size.</param>
    /// <param name="Ink">Colour of the letters, or null for the text's own.</param>
    public readonly record struct Piece(string Text, float Size, Color? Ink);

    public static List<Piece> Parse(string text, float size, bool marks)
    {
        var pieces = new List<Piece>();
        if (!marks || !text.Contains('<'))
        {
            pieces.Add(new Piece(text, size, null));
            return pieces;
        }

        var sizes = new Stack<float>([size]);
        var inks = new Stack<Color?>([null]);
        var plain = new StringBuilder();
        for (var i = 0; i < text.Length;)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end > 0 && IsMark(text.AsSpan(i + 1, end - i - 1), sizes, inks, Close))
            {
                i = end + 1;
                continue;
            }
            plain.Append(text[i++]);
        }
        Close();
        return pieces;

        void Close()
        {
            if (plain.Length > 0) pieces.Add(new Piece(plain.ToString(), sizes.Peek(), inks.Peek()));
            plain.Clear();
        }
    }

    /// <summary>Takes the mark into account if it is one; what came before it is closed with its old look.</summary>
    private static bool IsMark(ReadOnlySpan<char> mark, Stack<float> sizes, Stack<Color?> inks, Action close)
    {
        switch (mark)
        {
            case "/size":
                close();
                if (sizes.Count > 1) sizes.Pop();
                return true;
            case "/color":
                close();
                if (inks.Count > 1) inks.Pop();
                return true;
        }
        if (mark.StartsWith("size=") && SizeOf(mark[5..], sizes.Peek()) is { } size)
        {
            close();
            sizes.Push(size);
            return true;
        }
        if (mark.StartsWith("color=#") && ColorOf(mark[6..]) is { } ink)
        {
            close();
            inks.Push(ink);
            return true;
        }
        return false;
    }

    private static float? SizeOf(ReadOnlySpan<char> value, float now)
    {
        var share = value.EndsWith("%");
        if (!float.TryParse(share ? value[..^1] : value, NumberStyles.Float, null, out var number)) return null;
        if (share) return now * number / 100;
        return value[0] is '+' or '-' ? now + number : number;
    }

    private static Color? ColorOf(ReadOnlySpan<char> value)
    {
        try
        {
            return Color.Hex(value.ToString());
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
