namespace Lumo.Engine;

/// <summary>Words broken into lines and placed around the pivot, in world units.</summary>
internal sealed class TextLayout
{
    /// <summary>Ten points of font size are one world unit.</summary>
    public const float UnitsPerPoint = 0.1f;

    /// <summary>Height of capital letters; lines are centred by them, because that is what the eye sees.</summary>
    public const float CapitalHeight = 0.7f;

    private const float LineHeight = 1.25f;

    private readonly List<Run> _runs = [];
    private readonly List<(Vector2 Start, float Advance)> _lines = [];

    /// <param name="Shape">The letters.</param>
    /// <param name="At">Start of their base line, y upwards.</param>
    /// <param name="Size">Font size in world units.</param>
    /// <param name="Ink">Colour of the letters, or null for the style's.</param>
    /// <param name="First">Number of the first letter in the whole text.</param>
    public readonly record struct Run(Fonts.Shape Shape, Vector2 At, float Size, Color? Ink, int First)
    {
        public float Width => Shape.Width * Size;
    }

    public IReadOnlyList<Run> Runs => _runs;

    /// <summary>Pictures that stand between the letters, each as a run without letters.</summary>
    public IReadOnlyList<Run> Pictures { get; private set; } = [];

    /// <summary>Where the base line of each line starts, and how far its words and blanks reach.</summary>
    public IReadOnlyList<(Vector2 Start, float Advance)> Lines => _lines;

    /// <summary>Font size of the text.</summary>
    public float Size { get; private init; }

    /// <summary>Width of the widest line.</summary>
    public float Width { get; private set; }

    /// <summary>From the top of the first line's capitals to the last base line.</summary>
    public float Height { get; private set; }

    /// <summary>Arranges words in the way of a text: its alignment and box.</summary>
    public static TextLayout Of(Fonts fonts, Text text, string words, float size)
    {
        var layout = new TextLayout { Size = size };
        var cut = new WordCutter(fonts, text).Cut(words, size);
        var width = text.Wraps ? text.Box!.Value.X : float.PositiveInfinity;
        var lines = LineBreaker.Break(cut, width, text.Fits, text.HasEvenLines);
        if (text.MostLines > 0 && lines.Count > text.MostLines) lines.RemoveRange(text.MostLines, lines.Count - text.MostLines);
        layout.Place(lines, text, size);
        return layout;
    }

    private void Place(List<Line> lines, Text text, float size)
    {
        Width = lines.Max(static line => line.Width);
        var fontSize = size * UnitsPerPoint;
        var step = fontSize * LineHeight;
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
            var last = line.Words.FindLastIndex(static word => !word.IsBlank);
            foreach (var (index, word) in line.Words.Index())
                foreach (var part in word.Parts)
                {
                    // blanks at the end show nothing, but hundreds of them would make the picture as wide as many screens
                    if (index <= last) _runs.Add(part with { At = new Vector2(x, y), First = letters });
                    letters += part.Shape.Letters.Length;
                    x += part.Width;
                }
            y -= step;
        }
        if (_runs.Exists(static run => run.Shape.Picture != null)) Pictures = _runs.FindAll(static run => run.Shape.Picture != null);
    }
}
