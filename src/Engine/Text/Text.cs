namespace Lumo.Engine;

/// <summary>
/// Words in the world. The object's place is the middle of the text or, without a box and aligned to a side, the
/// middle of that side. The letters are painted when the words change and kept until they change again.
/// </summary>
public sealed class Text(string words = "") : Visual
{
    /// <summary>A new size on the screen has to stay for so many pictures before the letters are painted anew.</summary>
    private const int CalmPictures = 3;

    /// <summary>Nobody reads words at this scale: they are about to grow.</summary>
    private const float Tiny = 0.25f;

    /// <summary>Pixels in one local unit for letters on their way, as in a small window: finer ones cost a large window its pace.</summary>
    private const float MostWhileMoving = 120;

    /// <summary>Characters of other players that are tried for a box, more than the game lets them type.</summary>
    private const int MostWritten = 300;

    /// <summary>Height of a picture between letters, as a share of the font size.</summary>
    private const float PictureHeight = 1.1f;

    /// <summary>Share of a letter's height below the base line.</summary>
    private const float LowerPart = 0.22f;

    private TextLayout? _layout;
    private Picture? _picture;
    private Matrix3x2 _place;
    private float _density, _wanted;
    private int _calm;
    private bool _fresh, _moves;

    public string Words { get; set => Change(ref field, value); } = words;

    /// <summary>Font size: 10 is one world unit.</summary>
    public float Size { get; set => Change(ref field, value); } = 4;

    public TextStyle Style { get; set => Change(ref field, value); } = TextStyle.Plain;

    public TextAlign Align { get; set => Change(ref field, value); } = TextAlign.Centre;

    /// <summary>The room that the words have, around the object's place; null for as much as they need.</summary>
    public Vector2? Box { get; set => Change(ref field, value); }

    /// <summary>Breaks lines that are wider than the box; centred ones become about equally long.</summary>
    public bool Wraps { get => field && Box != null; set => Change(ref field, value); }

    /// <summary>Makes the letters smaller when the words don't fit into the box; <see cref="Size"/> is the largest.</summary>
    public bool Fits { get => field && Box != null; set => Change(ref field, value); }

    /// <summary>Lines beyond these are left out; 0 for all.</summary>
    public int MostLines { get; set => Change(ref field, value); }

    /// <summary>
    /// Whether marks for size and colour count. Off for what other players have written: that also stays in one line where
    /// lines don't wrap, and is cut where it doesn't fit.
    /// </summary>
    public bool Marks { get; set => Change(ref field, value); } = true;

    /// <summary>Moves and turns single letters, for curved and waving text; see <see cref="Repaint"/>.</summary>
    public Func<GlyphPlace, GlyphPose>? Warp { get; set => Change(ref field, value); }

    /// <summary>Somebody is typing it: lines are filled one after the other, so that what stands there doesn't move.</summary>
    public bool IsTyped { get; set => Change(ref field, value); }

    /// <summary>Lines that are filled may cut a Chinese word in two, as in any book; even ones don't.</summary>
    internal bool HasEvenLines => Wraps && Align == TextAlign.Centre && !IsTyped;

    /// <summary>Width that the words take, in local units.</summary>
    public float WordsWidth => Layout.Width;

    public int LineCount => Layout.Lines.Count;

    /// <summary>The place on the base line after so many characters of plain text.</summary>
    public Vector2 EndOf(int characters)
    {
        var (line, reach) = Reach(characters);
        return Layout.Lines[line].Start + new Vector2(reach, 0);
    }

    /// <summary>How many characters of plain text stand before a place, to the nearest gap between two.</summary>
    /// <param name="place">In local units.</param>
    public int CharactersBefore(Vector2 place)
    {
        var lines = Layout.Lines;
        var line = 0;
        while (line < lines.Count - 1 && place.Y < lines[line].Start.Y - LowerPart * LetterHeight) line++;
        var wanted = (line, place.X - lines[line].Start.X);
        var (least, most) = (0, Words.Length);
        while (least < most)
        {
            var middle = (least + most) / 2;
            if (Reach(middle).CompareTo(wanted) < 0) least = middle + 1;
            else most = middle;
        }
        // the gap on its left may be nearer, or the only one in this line
        if (least > 0 && Reach(least - 1) is var before && before.Line == line
            && (Reach(least) is var after && (after.Line > line || wanted.Item2 - before.Reach < after.Reach - wanted.Item2))) least--;
        return least;
    }

    /// <summary>The areas that characters of plain text fill, one in each line.</summary>
    public IEnumerable<Area> AreasOf(int from, int to)
    {
        var (first, last) = (Reach(from), Reach(to));
        for (var line = first.Line; line <= last.Line; line++)
        {
            var (start, advance) = Layout.Lines[line];
            var left = line == first.Line ? first.Reach : 0;
            var right = line == last.Line ? last.Reach : advance;
            yield return new Area(start.X + left, start.Y - LowerPart * LetterHeight, right - left, LetterHeight);
        }
    }

    /// <summary>The font size in which the words fit.</summary>
    public float ShownSize => Layout.Size;

    private TextLayout Layout => _layout ??= Arrange();

    /// <summary>From the lowest to the highest letter, in local units.</summary>
    private float LetterHeight => ShownSize * TextLayout.UnitsPerPoint * 1.25f;

    /// <summary>Paints the letters again although the words are the same, because <see cref="Warp"/> moves them elsewhere now.</summary>
    public void Repaint() => (_fresh, _moves) = (false, true);

    /// <summary>
    /// The painted words for a number of screen pixels in one local unit. While that number changes, as in a pop-up
    /// that swells, the last picture serves; it is painted anew when the size has come to rest.
    /// </summary>
    public Picture? Render(float density)
    {
        density = MathF.Max(1, density);
        _calm = MathF.Abs(density - _wanted) < 0.01f * density ? _calm + 1 : 0;
        _wanted = density;
        var sharp = MathF.Abs(density - _density) < 0.01f * density;
        if (_fresh && (sharp || _calm < CalmPictures)) return _picture;
        _density = _moves ? MathF.Min(density, MostWhileMoving) : density;
        _picture = Words.Length == 0 ? null : TextPainter.Paint(Layout, Style, Warp, _density);
        (_fresh, _moves) = (true, false);
        return _picture;
    }

    internal override void Paint(Canvas canvas)
    {
        if (Color.A <= 0) return;
        var place = Object.Matrix;
        var height = new Vector2(place.M21, place.M22).Length();
        // what grows out of nothing is painted for its full size; stretched from a few pixels it would be a blur
        var picture = Render(canvas.Density * (height < Tiny ? 1 : height));
        foreach (var run in Layout.Pictures) PaintPicture(canvas, run);
        if (picture == null) return;
        // between two pixels letters blur; only at rest, because words that jump from pixel to pixel seem to tremble
        var rests = place == _place;
        _place = place;
        if (rests && place is { M12: 0, M21: 0 }) place = canvas.Align(place, new Vector2(picture.Bounds.X, picture.Bounds.Y));
        canvas.Draw(picture, place, Color.ToInk());
    }

    /// <summary>A picture is as high as a line and stands with its middle on that of the capitals.</summary>
    private void PaintPicture(Canvas canvas, in TextLayout.Run run)
    {
        var picture = run.Shape.Picture!;
        var scale = run.Size * PictureHeight / picture.Size.Y;
        var middle = run.At + new Vector2(run.Width, run.Size * TextLayout.CapitalHeight) / 2;
        canvas.Draw(picture, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(middle) * Object.Matrix, Color.ToInk());
    }

    /// <summary>In which line the words so far end, and how far from its start.</summary>
    private (int Line, float Reach) Reach(int characters)
    {
        // the words before the place break into lines as they do in the whole text
        var before = TextLayout.Of(World.Current.Fonts, this, Words[..characters], ShownSize).Lines;
        return (Math.Min(before.Count, Layout.Lines.Count) - 1, before[^1].Advance);
    }

    private TextLayout Arrange()
    {
        var fonts = World.Current.Fonts;
        if (!Fits) return TextLayout.Of(fonts, this, Words, Size);
        // other players can write without end, which must neither take time nor cover what stands around the box
        var isCut = !Marks && !IsTyped;
        var (words, size) = (isCut ? TextField.Cut(Words, MostWritten) : Words, Size);
        while (true)
        {
            var layout = TextLayout.Of(fonts, this, words, size);
            if (layout.Width <= Box!.Value.X && layout.Height <= Box.Value.Y) return layout;
            if (size > Size * 0.3f) size *= 0.94f;
            else if (isCut && words.Length > 1) words = TextField.Cut(words, words.Length * 9 / 10);
            else return layout;
        }
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _layout = null;
        _fresh = false;
    }
}

/// <param name="Number">Of the letter in the whole text, from 0.</param>
/// <param name="At">Where it stands, in local units.</param>
public readonly record struct GlyphPlace(int Number, Vector2 At);

/// <param name="Offset">Moves the letter, in local units.</param>
/// <param name="Angle">Turns it about the left end of its base line, against the clock.</param>
/// <param name="Scale">Makes it larger or smaller.</param>
public readonly record struct GlyphPose(Vector2 Offset, float Angle = 0, float Scale = 1);
