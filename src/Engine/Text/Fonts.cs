using System.Globalization;
using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Lumo.Engine;

/// <summary>
/// Knows how characters are shown, and turns them into placed letters. What the game's own typeface lacks comes from the
/// nearest system font, or is a picture of the game.
/// </summary>
internal sealed class Fonts
{
    /// <summary>Size at which letters are measured; results are shares of it.</summary>
    private const float MeasuredSize = 100;

    /// <summary>A picture takes as much of its line as a wide letter.</summary>
    private const float PictureWidth = 1.2f;

    private const int MostKept = 4000;

    /// <summary>
    /// So often the system is asked for a typeface, which takes up to a millisecond: whoever sends thousands of strange characters
    /// could hold the game up. From then on it is asked a few times for 256 neighbours, and the others take a typeface that is known.
    /// </summary>
    private const int MostAsked = 1000, MostAskedForNeighbours = 8;

    /// <summary>Stands for a character that no font has.</summary>
    private const string Unknown = "•";

    /// <summary>Puts the character before it on a key.</summary>
    private const char Keycap = '\u20E3';

    /// <summary>Systems know the coloured ones by this name of a script.</summary>
    private const string EmojiLanguage = "und-Zsye";

    /// <summary>Packaged only with a game that is given to others; elsewhere the system has it.</summary>
    private const string OwnFile = "fonts/Quicksand-Bold.ttf";

    private static readonly string[] ColourTables = ["CBDT", "COLR", "sbix", "SVG "];

    private readonly ITextGuide? _guide;
    private readonly SKTypeface _main;
    private readonly Dictionary<string, Sign> _signs = [];
    private readonly Dictionary<SKTypeface, SKShaper> _shapers = [];
    private readonly Dictionary<(SKTypeface, string), Shape> _shapes = [];
    private readonly Dictionary<(int, string), (SKTypeface? Face, int Asked)> _neighbours = [];
    private readonly SKFont _measure;
    private SKFont? _ideographs;
    private string _language = "zh-CN";
    private int _asked;

    public Fonts(GameFiles files, ITextGuide? guide)
    {
        _guide = guide;
        _main = files.Has(OwnFile) ? SKTypeface.FromData(SKData.CreateCopy(files.Read(OwnFile))) : SKTypeface.FromFamilyName("Quicksand", SKFontStyle.Bold);
        _measure = new SKFont(_main, MeasuredSize) { LinearMetrics = true, Subpixel = true };
    }

    /// <summary>How a character is shown, with the marks that belong to it: by letters of a typeface, or by a picture.</summary>
    public readonly record struct Sign(SKTypeface Face, string Letters, Shape? Picture = null);

    /// <summary>
    /// Letters of one typeface with their places, for a font size of 1. Those of other typefaces than the game's own
    /// are dense already and must not be thickened; some bring their own colours. A picture has no letters.
    /// </summary>
    public sealed record Shape(SKTypeface Face, bool IsDense, bool IsColoured, ushort[] Letters, float[] Places, float Width)
    {
        public Picture? Picture { get; init; }
    }

    /// <summary>Length of the Chinese word at the start of a text.</summary>
    public int WordLength(ReadOnlySpan<char> text) => _guide?.WordLength(text) ?? 1;

    /// <param name="character">A character with the marks that belong to it, such as an emoji and its colour of skin.</param>
    public Sign SignOf(ReadOnlySpan<char> character)
    {
        if (_guide != null && _guide.Language != _language)
        {
            _language = _guide.Language;
            _ideographs = null;
            _signs.Clear();
        }
        var signs = _signs.GetAlternateLookup<ReadOnlySpan<char>>();
        if (signs.TryGetValue(character, out var sign)) return sign;
        if (_signs.Count >= MostKept) _signs.Clear();
        return signs[character] = Find(character.ToString());
    }

    public Shape ShapeOf(SKTypeface face, string text)
    {
        if (_shapes.TryGetValue((face, text), out var shape)) return shape;
        _measure.Typeface = face;
        var result = ShaperOf(face).Shape(text, _measure);
        _measure.Typeface = _main;
        var letters = new List<ushort>(result.Codepoints.Length);
        var places = new List<float>(letters.Capacity);
        var missing = 0f;
        for (var i = 0; i < result.Codepoints.Length; i++)
        {
            var place = result.Points[i].X;
            // a mark that the typeface lacks would be a crossed box
            if (result.Codepoints[i] == 0)
            {
                missing += (i + 1 < result.Points.Length ? result.Points[i + 1].X : result.Width) - place;
                continue;
            }
            letters.Add((ushort)result.Codepoints[i]);
            places.Add((place - missing) / MeasuredSize);
        }
        shape = new Shape(face, !ReferenceEquals(face, _main), IsColoured(face), [.. letters], [.. places], (result.Width - missing) / MeasuredSize);
        if (_shapes.Count >= MostKept) _shapes.Clear();
        return _shapes[(face, text)] = shape;
    }

    private Sign Find(string character)
    {
        if (_guide?.PictureOf(character) is { } picture)
            return new Sign(_main, "", new Shape(_main, false, false, [], [], PictureWidth) { Picture = picture });
        var first = character.EnumerateRunes().First();
        // some fonts have odd signs for characters that say how to write others
        if (Rune.IsControl(first)) return new Sign(_main, first.Value == '\t' ? " " : "");
        if (character.EndsWith(Keycap) && AskSystem(Keycap, EmojiLanguage) is { } keys) return new Sign(keys, $"{first}{Keycap}");
        if (FaceFor(first.Value) is { } face) return new Sign(face, character);
        // an emoji with another colour of skin is still that emoji; marks alone show nothing
        if (character.Length > first.Utf16SequenceLength) return SignOf(first.ToString());
        return new Sign(_main, Rune.GetUnicodeCategory(first) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark ? "" : Unknown);
    }

    /// <summary>The typeface that can show a character, or null.</summary>
    private SKTypeface? FaceFor(int character)
    {
        if (_measure.ContainsGlyph(character)) return _main;
        var isIdeograph = Letter.IsIdeograph(character);
        // to ask the system takes a thousand times longer
        if (isIdeograph && _ideographs?.ContainsGlyph(character) == true) return _ideographs.Typeface;
        // a sign such as a star can be missing among the coloured ones
        var face = (Letter.IsEmoji(character) ? AskSystem(character, EmojiLanguage) : null) ?? AskSystem(character, _language);
        if (isIdeograph && face != null) _ideographs = new SKFont(face);
        return face;
    }

    private SKTypeface? AskSystem(int character, string language)
    {
        if (_asked < MostAsked)
        {
            _asked++;
            return Match(character, language);
        }
        var neighbours = (character / 256, language);
        var (near, asked) = _neighbours.GetValueOrDefault(neighbours);
        var isStrange = Rune.GetUnicodeCategory(new Rune(character)) is UnicodeCategory.OtherNotAssigned or UnicodeCategory.PrivateUse;
        // the typeface of the neighbours first, so that a word doesn't mix two
        if ((asked > 0 || isStrange) && _shapers.Keys.Prepend(near).FirstOrDefault(Suits) is { } known) return known;
        if (isStrange || asked == MostAskedForNeighbours) return null;
        var face = Match(character, language);
        _neighbours[neighbours] = (face ?? near, asked + 1);
        return face;

        bool Suits(SKTypeface? known) => known != null && (language != EmojiLanguage || IsColoured(known)) && Has(known, character);
    }

    private SKTypeface? Match(int character, string language)
    {
        if (SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [language], character) is not { } face) return null;
        // one object for one font, so that neighbouring characters fall into one run
        face = _shapers.Keys.FirstOrDefault(known => known.FamilyName == face.FamilyName && known.FontWeight == face.FontWeight) ?? face;
        ShaperOf(face);
        return face;
    }

    private static bool Has(SKTypeface face, int character)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(character);
    }

    private static bool IsColoured(SKTypeface face)
    {
        return ColourTables.Any(table => face.GetTableSize(Tag(table)) > 0);

        static uint Tag(string name) => (uint)(name[0] << 24 | name[1] << 16 | name[2] << 8 | name[3]);
    }

    private SKShaper ShaperOf(SKTypeface face) => _shapers.TryGetValue(face, out var shaper) ? shaper : _shapers[face] = new SKShaper(face);
}
