using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Lumo.Engine;

/// <summary>Words broken into lines and placed around the pivot, in world units.</summary>
internal sealed class TextLayout
{
    /// <summary>Ten points of font size are one world unit.</summary>
    public const float UnitsPerPoint = 0.1f;

    /// <summary>Height of capital letters; lines are centred by them, because that is what the eye sees.</summary>
    private const float CapitalHeight = 0.7f;

    private const float LineHeight = 1.25f;

    private readonly List<Run> _runs = [];
    private readonly List<(Vector2 Start, float Advance)> _lines = [];

    /// <param name="Shape">The letters.</param>
    /// <param name="At">Start of their base line, y upwards.</param>
    /// <param name="Size">Font size in world units.</param>
    /// <param name="Spacing">Added between letters, in world units.</param>
    /// <param name="Ink">Colour of the letters, or null for the style's.</param>
    /// <param name="First">Number of the first letter in the whole text.</param>
    public readonly record struct Run(Fonts.Shape Shape, Vector2 At, float Size, float Spacing, Color? Ink, int First);

    public IReadOnlyList<Run> Runs => _runs;

    /// <summary>Where the base line of each line starts, and how far its words and blanks reach.</summary>
    public IReadOnlyList<(Vector2 Start, float Advance)> Lines => _lines;

    /// <summary>Font size of the text.</summary>
    public float Size { get; private init; }

    /// <summary>Width of the widest line.</summary>
    public float Width { get; private set; }

    /// <summary>From the top of the first line's capitals to the last base line.</summary>
    public float Height { get; private set; }

    /// <summary>Arranges words in the way of a text: its alignment, box and spacing.</summary>
    public static TextLayout Of(Fonts fonts, Text text, string words, float size)
    {
        var layout = new TextLayout { Size = size };
        var lines = new List<Line> { new() };
        foreach (var word in Words(fonts, text, words, size))
        {
            var line = lines[^1];
            if (word.Breaks)
            {
                lines.Add(new Line());
                continue;
            }
            if (text.Wraps && !word.IsSpace && line.Words.Count > 0 && line.Advance + word.Width > text.Box!.Value.X + 0.0001f)
            {
                line = new Line();
                lines.Add(line);
            }
            if (word.IsSpace && text.Wraps && line.Words.Count == 0 && lines.Count > 1) continue;
            line.Words.Add(word);
            line.Advance += word.Width;
            if (!word.IsSpace) line.Width = line.Advance;
        }
        if (text.MostLines > 0 && lines.Count > text.MostLines) lines.RemoveRange(text.MostLines, lines.Count - text.MostLines);
        layout.Place(lines, text, size);
        return layout;
    }

    private void Place(List<Line> lines, Text text, float size)
    {
        Width = lines.Max(static line => line.Width);
        var fontSize = size * UnitsPerPoint;
        var step = fontSize * LineHeight * text.LineSpacing;
        Height = (lines.Count - 1) * step + fontSize * CapitalHeight;
        var y = Height / 2 - fontSize * CapitalHeight;
        var letters = 0;
        foreach (var line in lines)
        {
            var box = text.Box?.X ?? 0;
            var x = text.Align switch
            {
                TextAlign.Left => -box / 2,
                TextAlign.Right => box / 2 - line.Width,
                _ => -line.Width / 2,
            };
            _lines.Add((new Vector2(x, y), line.Advance));
            foreach (var word in line.Words)
                foreach (var part in word.Parts)
                {
                    _runs.Add(part with { At = new Vector2(x, y), First = letters });
                    letters += part.Shape.Letters.Length;
                    x += WidthOf(part);
                }
            y -= step;
        }
    }

    /// <summary>Cuts the text where a line may end: at blanks, at line breaks and beside Chinese characters.</summary>
    private static IEnumerable<Word> Words(Fonts fonts, Text text, string words, float size)
    {
        var word = new Word();
        var letters = new StringBuilder();
        foreach (var piece in RichText.Parse(words, size, text.Marks))
        {
            SKTypeface? face = null;
            foreach (var rune in piece.Text.EnumerateRunes())
            {
                if (rune.Value == '\r') continue;
                var breaks = rune.Value == '\n';
                var space = rune.Value is ' ' or '\t';
                var ideograph = IsIdeograph(rune.Value);
                if (breaks || space || ideograph || word.EndsHere)
                {
                    Flush();
                    // marks that close a sentence or bracket stay with what they close
                    if (word.Parts.Count > 0 && !(word.EndsHere && IsClosing(rune.Value)))
                    {
                        yield return word;
                        word = new Word();
                    }
                }
                if (breaks)
                {
                    yield return new Word { Breaks = true };
                    continue;
                }
                if (IsTooWide())
                {
                    Flush();
                    yield return word;
                    word = new Word();
                }
                var next = fonts.FaceFor(rune.Value);
                if (face != null && !ReferenceEquals(face, next)) Flush();
                face = next;
                letters.Append(rune.ToString());
                word.IsSpace = space;
                word.EndsHere = space || ideograph;
            }
            Flush();

            // a word that no line can hold is broken, unless the letters may become smaller; only very long ones are measured
            bool IsTooWide() => text is { Wraps: true, Fits: false }
                && letters.Length * piece.Size * UnitsPerPoint > text.Box!.Value.X
                && WidthOf(Shape()) > text.Box.Value.X - piece.Size * UnitsPerPoint;

            Run Shape()
            {
                var points = piece.Size * UnitsPerPoint;
                return new Run(fonts.ShapeOf(face!, letters.ToString()), default, points, text.LetterSpacing / 100 * points, piece.Ink, 0);
            }

            void Flush()
            {
                if (letters.Length == 0) return;
                var part = Shape();
                word.Parts.Add(part);
                word.Width += WidthOf(part);
                letters.Clear();
            }
        }
        if (word.Parts.Count > 0) yield return word;
    }

    private static float WidthOf(in Run run) => run.Shape.Width * run.Size + run.Spacing * run.Shape.Letters.Length;

    private static bool IsIdeograph(int character) => character is >= 0x2E80 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0x20000;

    private static bool IsClosing(int character) => character is '!' or '.' or ',' or '?' or ':' or ';' or ')'
        or 0x3001 or 0x3002 or 0x300B or 0x300D or 0xFF01 or 0xFF09 or 0xFF0C or 0xFF1A or 0xFF1B or 0xFF1F;

    private sealed class Word
    {
        public List<Run> Parts { get; } = [];
        public float Width { get; set; }
        public bool IsSpace { get; set; }
        public bool EndsHere { get; set; }
        public bool Breaks { get; init; }
    }

    private sealed class Line
    {
        public List<Word> Words { get; } = [];

        /// <summary>With blanks at its end.</summary>
        public float Advance { get; set; }

        public float Width { get; set; }
    }
}
