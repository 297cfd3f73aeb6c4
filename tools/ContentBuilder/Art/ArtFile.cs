using System.Xml;
using System.Xml.Linq;

namespace Lumo.ContentBuilder;

/// <summary>One SVG file, with its elements found by id.</summary>
public sealed class ArtFile
{
    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly Dictionary<string, XElement> _byId = [];

    private ArtFile(string path, XElement root)
    {
        Path = path;
        Root = root;
        if (root.Name != Svg + "svg")
            throw new ContentFault(path, root, $"the file must start with <svg xmlns=\"{Svg}\">");
        foreach (var element in root.Descendants())
        {
            if (element.Name == Svg + "style")
                throw new ContentFault(path, element, "style sheets are not read; write the properties on the elements");
            if (element.Attribute("id") is { } id && !_byId.TryAdd(id.Value, element))
                throw new ContentFault(path, element, $"the id \"{id.Value}\" is given twice");
        }
    }

    public string Path { get; }
    public XElement Root { get; }

    /// <summary>The symbols that are pictures; those inside defs are private parts.</summary>
    public IEnumerable<XElement> Symbols => Root.Elements(Svg + "symbol");

    public XElement? Find(string id) => _byId.GetValueOrDefault(id);

    public static ArtFile Load(string path)
    {
        try
        {
            return new ArtFile(path, XDocument.Load(path, LoadOptions.SetLineInfo).Root!);
        }
        catch (XmlException fault)
        {
            throw new ContentFault(path, fault);
        }
        catch (IOException fault)
        {
            throw new ContentFault(path, fault.Message);
        }
    }
}
