using System.Globalization;
using System.Text;

namespace Lumo.Engine;

/// <summary>What stays together in one line: a word with its marks, a blank, or a Chinese word.</summary>
internal sealed class Word
{
    public List<TextLayout.Run> Parts { get; } = [];
    public float Width { get; set; }
    public bool IsBlank { get; set; }

    /// <summary>A line that ends here ends well.</summary>
    public bool Pauses { get; set; }

    /// <summary>No word, but a line break that the writer wants.</summary>
    public bool Breaks { get; init; }
}

/// <summary>Cuts a text where a line may end.</summary>
internal sealed class WordCutter(Fonts fonts, Text text)
{
    /// <summary>With the marks that belong to it: a family may have nineteen, and more would run over what stands beside it.</summary>
    private const int LongestCharacter = 20;

    private readonly List<Word> _words = [];
    private readonly StringBuilder _letters = new();
    private Word _word = new();
    private RichText.Piece _piece;
    private Fonts.Sign _sign;
    private int _before = ' ', _held;

    private float LetterSize => _piece.Size * TextLayout.UnitsPerPoint;

    public List<Word> Cut(string words, float size)
    {
        if (text is { Marks: false, Wraps: false }) words = words.Replace('\n', ' ');
        foreach (var piece in RichText.Parse(words, size, text.Marks))
        {
            _piece = piece;
            for (int i = 0, length; i < piece.Text.Length; i += length)
            {
                var rest = piece.Text.AsSpan(i);
                length = LengthOfFirst(rest);
                if (rest[0] != '\r') Add(rest[..Math.Min(length, LongestCharacter)], rest);
            }
            Shape();
        }
        End();
        return _words;
    }

    /// <summary>Length of the first character with the marks that belong to it.</summary>
    private static int LengthOfFirst(ReadOnlySpan<char> rest) =>
        rest[0] < 0x300 && (rest.Length == 1 || rest[1] < 0x300) ? 1 : StringInfo.GetNextTextElementLength(rest);

    private void Add(ReadOnlySpan<char> character, ReadOnlySpan<char> rest)
    {
        Rune.DecodeFromUtf16(character, out var rune, out _);
        if (rune.Value == '\n')
        {
            End();
            _words.Add(new Word { Breaks = true });
            _before = ' ';
            return;
        }
        if (_held > 0)
        {
            _held--;
        }
        else
        {
            if (Letter.MayPart(_before, rune.Value) || IsTooWide()) End();
            // "Well done! 👍" pauses once, after the emoji
            if (Letter.IsEmoji(rune.Value) && _word.Parts.Count == 0 && _letters.Length == 0 && _words.FindLast(static word => !word.IsBlank) is { } last)
                last.Pauses = false;
            if (text.HasEvenLines && Letter.IsIdeograph(rune.Value)) _held = fonts.WordLength(rest) - 1;
        }
        _before = rune.Value;
        _word.IsBlank = Letter.IsBlank(rune.Value);
        _word.Pauses = Letter.IsPause(rune.Value);

        var sign = fonts.SignOf(character);
        if (sign.Picture != null || !ReferenceEquals(sign.Face, _sign.Face)) Shape();
        _sign = sign;
        if (sign.Picture != null) Put(sign.Picture);
        else _letters.Append(sign.Letters);
    }

    /// <summary>A word that no line can hold is broken, unless the letters may become smaller; only very long ones are measured.</summary>
    private bool IsTooWide() => text is { Wraps: true, Fits: false }
        && _word.Width + _letters.Length * LetterSize > text.Box!.Value.X - LetterSize
        && _word.Width + fonts.ShapeOf(_sign.Face, _letters.ToString()).Width * LetterSize > text.Box.Value.X - LetterSize;

    private void End()
    {
        Shape();
        if (_word.Parts.Count == 0) return;
        _words.Add(_word);
        _word = new Word();
    }

    private void Shape()
    {
        if (_letters.Length == 0) return;
        Put(fonts.ShapeOf(_sign.Face, _letters.ToString()));
        _letters.Clear();
    }

    private void Put(Fonts.Shape shape)
    {
        var run = new TextLayout.Run(shape, default, LetterSize, _piece.Ink, 0);
        _word.Parts.Add(run);
        _word.Width += run.Width;
    }
}
