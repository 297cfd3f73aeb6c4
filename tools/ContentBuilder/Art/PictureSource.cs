using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Lumo.Engine;
using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>A symbol of an art file as its author described it: what to draw, and how the game is to use it.</summary>
public sealed partial class PictureSource
{
    private const float UnitsPerWorldUnit = 200;
    private const float DefaultBleed = 60;

    /// <summary>A picture with more pixels has a file of its own: it fills the screen, and isn't needed for long.</summary>
    private const float MostSharedPixels = 1_000_000;

    private readonly SKPoint _pivot;

    public PictureSource(ArtFile file, XElement symbol, string folder, bool isQuiet = false)
    {
        File = file;
        Symbol = symbol;
        IsQuiet = isQuiet;
        Id = symbol.Attribute(isQuiet ? "data-quiet" : "id")?.Value ?? throw new ContentFault(file.Path, symbol, "a picture needs an id");
        Folder = PascalCase(folder);
        Member = PascalCase(Id);
        if (!Identifier().IsMatch(Member) || Member == Folder)
            throw new ContentFault(file.Path, symbol, $"the id \"{Id}\" gives no name for the game; use letters, digits and hyphens, and begin with a letter");

        var type = symbol.Attribute("data-file")?.Value;
        if (type is not (null or "webp")) throw Fault($"has data-file=\"{type}\"; only webp is known");
        var frame = Numbers("viewBox", 4) ?? throw Fault("needs a viewBox with four numbers");
        if (frame[2] <= 0 || frame[3] <= 0) throw Fault("has an empty viewBox");
        Frame = SKRect.Create(frame[0], frame[1], frame[2], frame[3]);

        Unit = Number("data-unit") ?? UnitsPerWorldUnit;
        Density = Number("data-scale") ?? 1;
        if (Unit <= 0 || Density <= 0) throw Fault("data-unit and data-scale must be above 0");
        _pivot = Numbers("data-pivot", 2) is { } pivot ? new SKPoint(pivot[0], pivot[1]) : new SKPoint(Frame.MidX, Frame.MidY);
        Slice = Numbers("data-slice", 4) is { } slice ? new SKRect(slice[0], slice[1], slice[2], slice[3]) : SKRect.Empty;

        // As everywhere in SVG, a symbol cuts off what leaves its frame unless it says otherwise.
        var bleed = symbol.Attribute("overflow")?.Value == "visible" ? Number("data-bleed") ?? DefaultBleed : 0;
        Canvas = SKRect.Inflate(Frame, bleed, bleed);
        HasOwnFile = type != null || Frame.Width * Frame.Height * Density * Density > MostSharedPixels;
    }

    public ArtFile File { get; }
    public XElement Symbol { get; }
    public string Id { get; }

    /// <summary>The first half of the name that the game knows it by, for example "Items".</summary>
    public string Folder { get; }

    /// <summary>The second half, for example "Crate3".</summary>
    public string Member { get; }

    public string Name => $"{Folder}/{Member}";

    /// <summary>Whether this is the quiet twin of the symbol's picture, to play a level on.</summary>
    public bool IsQuiet { get; }

    /// <summary>Whether it is too large to share a texture with others.</summary>
    public bool HasOwnFile { get; }

    /// <summary>The frame that the author drew in.</summary>
    public SKRect Frame { get; }

    /// <summary>The frame and the margin around it in which glows and shadows are kept.</summary>
    public SKRect Canvas { get; }

    /// <summary>Widths of the edges that keep their size when the picture is stretched.</summary>
    public SKRect Slice { get; }

    /// <summary>SVG units that are one world unit.</summary>
    public float Unit { get; }

    /// <summary>Pixels for one SVG unit.</summary>
    public float Density { get; }

    /// <summary>Describes the picture for the game, once its pixels have a place on a texture.</summary>
    /// <param name="source">That place.</param>
    /// <param name="area">The part of the drawing that the pixels are from.</param>
    public Picture Place(Texture texture, SKRectI source, SKRectI area)
    {
        var bounds = SKRect.Create(Canvas.Left + area.Left / Density, Canvas.Top + area.Top / Density, area.Width / Density, area.Height / Density);
        return new Picture
        {
            Name = Name,
            Texture = texture,
            Source = new Area(source.Left, source.Top, source.Width, source.Height),
            Bounds = InWorld(bounds),
            Frame = InWorld(Frame),
            Slice = Slice == SKRect.Empty ? default : SliceOf(bounds),
        };
    }

    /// <summary>From SVG units to world units around the pivot, y upwards.</summary>
    private Area InWorld(SKRect area) =>
        new((area.Left - _pivot.X) / Unit, (_pivot.Y - area.Bottom) / Unit, area.Width / Unit, area.Height / Unit);

    /// <summary>The author measured from the frame's sides; where margins were cut off or a glow stands out, the bounds have others.</summary>
    private Edges SliceOf(SKRect bounds) => new(
        Math.Max(0, Frame.Left + Slice.Left - bounds.Left) / Unit, Math.Max(0, Frame.Top + Slice.Top - bounds.Top) / Unit,
        Math.Max(0, bounds.Right - Frame.Right + Slice.Right) / Unit, Math.Max(0, bounds.Bottom - Frame.Bottom + Slice.Bottom) / Unit);

    /// <summary>"new-map-007" becomes "NewMap007".</summary>
    public static string PascalCase(string words)
    {
        var name = new StringBuilder();
        foreach (var word in words.Split('-', StringSplitOptions.RemoveEmptyEntries))
            name.Append(char.ToUpperInvariant(word[0])).Append(word, 1, word.Length - 1);
        return name.ToString();
    }

    /// <summary>All pictures of a file.</summary>
    public static IEnumerable<PictureSource> Of(ArtFile file)
    {
        var folder = Path.GetFileName(Path.GetDirectoryName(file.Path))!;
        foreach (var symbol in file.Symbols)
        {
            yield return new PictureSource(file, symbol, folder);
            if (symbol.Attribute("data-quiet") != null) yield return new PictureSource(file, symbol, folder, isQuiet: true);
        }
    }

    /// <summary>The pictures of all files below the art folder, in an order that does not depend on the machine.</summary>
    public static IReadOnlyList<PictureSource> ReadAll(string artFolder)
    {
        if (!Directory.Exists(artFolder)) return [];
        var files = Directory.GetFiles(artFolder, "*.svg", SearchOption.AllDirectories)
            .Where(path => !SharedArt.Folders.Contains(Path.GetFileName(Path.GetDirectoryName(path)))).Order(StringComparer.Ordinal).ToList();
        if (files.Find(path => Path.GetDirectoryName(Path.GetDirectoryName(path)) != artFolder) is { } stray)
            throw new ContentFault(stray, $"pictures belong into a folder of {Path.GetFileName(artFolder)}/, not above or below");
        var pictures = SideBySide.Map(files, path => Of(ArtFile.Load(path)).ToList()).SelectMany(list => list).ToList();
        foreach (var twins in pictures.GroupBy(picture => picture.Name).Where(group => group.Count() > 1))
            throw new ContentFault(twins.Last().File.Path, twins.Last().Symbol,
                $"the picture {twins.Key} exists already in {Path.GetFileName(twins.First().File.Path)}");
        return pictures;
    }

    private ContentFault Fault(string what) => new(File.Path, Symbol, $"the picture \"{Id}\" {what}");

    private float? Number(string attribute) => Numbers(attribute, 1)?[0];

    /// <summary>Numbers of an attribute. What begins with data- may stand on the file's root instead, for all its pictures.</summary>
    private float[]? Numbers(string attribute, int count)
    {
        var text = Symbol.Attribute(attribute)?.Value;
        if (attribute.StartsWith("data-", StringComparison.Ordinal)) text ??= File.Root.Attribute(attribute)?.Value;
        if (text == null) return null;
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], out numbers[i]) || !float.IsFinite(numbers[i]))
                throw Fault($"has {attribute}=\"{text}\", which is not a number");
        return numbers.Length == count ? numbers : throw Fault($"has {attribute}=\"{text}\", where {count} numbers belong");
    }

    [GeneratedRegex("^[A-Za-z][A-Za-z0-9_]*$")]
    private static partial Regex Identifier();
}
