using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Lumo.ContentBuilder;

/// <summary>
/// Writes one picture as an SVG document of its own, with only those shared parts that it refers to.
/// The renderer keeps blurred shapes by filter id and outline, and would show two equal outlines in the colours
/// of the first. So each use of a filter gets a copy of its own here, and so does each use of a part that has filters.
/// </summary>
public sealed partial class PictureDocument
{
    private static readonly XNamespace Svg = ArtFile.Svg;
    private static readonly XNamespace Xlink = "http://www.w3.org/1999/xlink";

    /// <summary>Elements that show only where something refers to them.</summary>
    private static readonly HashSet<string> Definitions =
        ["defs", "symbol", "filter", "linearGradient", "radialGradient", "clipPath", "mask", "pattern", "marker", "metadata", "title", "desc"];

    /// <summary>Attributes of a symbol or of the file that say where it stands, not how its content looks.</summary>
    private static readonly HashSet<string> Placement =
        ["id", "viewBox", "overflow", "x", "y", "width", "height", "preserveAspectRatio", "version", "class"];

    private readonly SharedArt _shared;
    private readonly bool _isQuiet;
    private readonly XElement _definitions = new(Svg + "defs");
    private readonly Dictionary<XElement, string> _written = [];
    private readonly Dictionary<XElement, bool> _hasFilter = [];
    private readonly Stack<XElement> _open = [];
    private int _lastId;

    private PictureDocument(SharedArt shared, bool isQuiet)
    {
        _shared = shared;
        _isQuiet = isQuiet;
    }

    /// <summary>The document's text. It is the same whenever the picture is, so it serves as its fingerprint too.</summary>
    public static string Write(PictureSource picture, SharedArt shared)
    {
        var document = new PictureDocument(shared, picture.IsQuiet);
        var content = new XElement(Svg + "g", document.Copy(picture.File, picture.Symbol).Nodes());
        foreach (var holder in new[] { picture.Symbol, picture.File.Root })
            foreach (var attribute in holder.Attributes().Where(IsLook))
                if (content.Attribute(attribute.Name) == null)
                    content.Add(document.Copy(picture.File, holder, attribute));

        var canvas = picture.Canvas;
        return new XElement(Svg + "svg",
            new XAttribute("width", canvas.Width), new XAttribute("height", canvas.Height),
            new XAttribute("viewBox", $"{canvas.Left} {canvas.Top} {canvas.Width} {canvas.Height}"),
            document._definitions, content).ToString(SaveOptions.DisableFormatting);
    }

    private static bool IsLook(XAttribute attribute) =>
        IsPlain(attribute) && !Placement.Contains(attribute.Name.LocalName) && !attribute.Name.LocalName.StartsWith("data-", StringComparison.Ordinal);

    /// <summary>Marked as too lively to stand behind a board.</summary>
    private static bool IsLoud(XElement element) => element.Attribute("class")?.Value.Split(' ').Contains("loud") == true;

    private static bool IsPlain(XAttribute attribute) => !attribute.IsNamespaceDeclaration && attribute.Name.Namespace == XNamespace.None;

    /// <summary>Copies an element without ids and definitions: whatever it refers to is written among the document's own.</summary>
    private XElement Copy(ArtFile file, XElement element)
    {
        var copy = new XElement(element.Name);
        foreach (var attribute in element.Attributes())
            if (attribute.Name == Xlink + "href" || (IsPlain(attribute) && attribute.Name != "id"))
                copy.Add(Copy(file, element, attribute));
        foreach (var node in element.Nodes())
        {
            if (node is XText text) copy.Add(new XText(text));
            if (node is XElement child && child.Name.Namespace == Svg && !Definitions.Contains(child.Name.LocalName) && !(_isQuiet && IsLoud(child)))
                copy.Add(Copy(file, child));
        }
        return copy;
    }

    private XAttribute Copy(ArtFile file, XElement element, XAttribute attribute)
    {
        if (attribute.Name.LocalName != "href")
        {
            if (attribute.Value.StartsWith('#') && !HexColor().IsMatch(attribute.Value))
                throw new ContentFault(file.Path, element, $"\"{attribute.Value}\" is no colour");
            return new XAttribute(attribute.Name, Link().Replace(attribute.Value, link => $"url(#{Refer(file, element, link.Groups[1].Value)})"));
        }
        if (attribute.Value.StartsWith('#'))
            return new XAttribute("href", "#" + Refer(file, element, attribute.Value[1..]));
        if (attribute.Value.StartsWith("data:", StringComparison.Ordinal))
            return new XAttribute("href", attribute.Value);
        throw new ContentFault(file.Path, element, $"\"{attribute.Value}\" points outside; refer to shared parts as \"#id\"");
    }

    /// <summary>Writes what an id means among the definitions, and returns its id there.</summary>
    private string Refer(ArtFile file, XElement from, string id)
    {
        var (home, target) = Find(file, from, id);
        if (_written.TryGetValue(target, out var written)) return written;
        if (_open.Contains(target)) throw new ContentFault(file.Path, from, $"\"{id}\" refers to itself");

        _open.Push(target);
        var copy = Copy(home, target);
        _open.Pop();

        var newId = "i" + ++_lastId;
        copy.SetAttributeValue("id", newId);
        _definitions.Add(copy);
        if (!HasFilter(home, target)) _written.Add(target, newId);
        return newId;
    }

    private (ArtFile File, XElement Element) Find(ArtFile file, XElement from, string id) =>
        _shared.Find(id, file) ?? throw new ContentFault(file.Path, from, $"nothing has the id \"{id}\"");

    private bool HasFilter(ArtFile file, XElement element)
    {
        if (element.Name == Svg + "filter") return true;
        if (_hasFilter.TryGetValue(element, out var known)) return known;
        return _hasFilter[element] = element.DescendantsAndSelf().Any(part => part.Attributes().Any(attribute => Targets(attribute)
            .Any(id => Find(file, part, id) is var (home, target) && HasFilter(home, target))));
    }

    private static IEnumerable<string> Targets(XAttribute attribute) => attribute.Name.LocalName == "href"
        ? attribute.Value.StartsWith('#') ? [attribute.Value[1..]] : []
        : Link().Matches(attribute.Value).Select(link => link.Groups[1].Value);

    [GeneratedRegex("""url\(\s*['"]?#([^'")]+?)['"]?\s*\)""")]
    private static partial Regex Link();

    [GeneratedRegex("^#([0-9A-Fa-f]{3}){1,2}$")]
    private static partial Regex HexColor();
}
