using System.Xml;
using System.Xml.Linq;

namespace Lumo.ContentBuilder;

/// <summary>Something wrong in a content file, said in one line that tells its author where to look. Build tools know the form.</summary>
public sealed class ContentFault : Exception
{
    public ContentFault(string file, string what) : base($"{Shorten(file)}: error: {what}") { }

    public ContentFault(string file, int line, string what) : base($"{Shorten(file)}({line}): error: {what}") { }

    public ContentFault(string file, XObject place, string what) : this(file, ((IXmlLineInfo)place).LineNumber, what) { }

    public ContentFault(string file, XmlException fault) : this(file, fault.LineNumber, "not well-formed XML: " + fault.Message) { }

    private static string Shorten(string file)
    {
        var relative = Path.GetRelativePath(Environment.CurrentDirectory, file);
        return relative.StartsWith("..", StringComparison.Ordinal) ? file : relative;
    }
}
