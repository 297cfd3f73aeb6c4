using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Lumo.ContentBuilder;

/// <summary>All texts of the game in all its languages, gathered from the files that writers keep by topic.</summary>
public sealed partial class TextTable
{
    private static readonly string[] Languages = ["English", "ChineseSimplified", "ChineseComplex"];

    private readonly SortedDictionary<string, (string File, XElement Row)> _rows = new(StringComparer.Ordinal);
    private readonly List<ContentFault> _faults = [];

    private TextTable() { }

    /// <summary>The file that the game reads.</summary>
    public Job Job
    {
        get
        {
            var rows = _rows.Values.Select(text => new XElement("text",
                new XAttribute("id", text.Row.Attribute("id")!.Value), Languages.Select(language => text.Row.Attribute(language))));
            // The game takes the first node for the root, so no declaration stands before it.
            var xml = new XElement("texts", rows).ToString();
            return new Job("language/Language.xml", xml, () => Encoding.UTF8.GetBytes(xml));
        }
    }

    /// <summary>The C# file that names every text, so that a missing one fails to compile.</summary>
    public string Code
    {
        get
        {
            var code = GeneratedCode.Begin("Term", "The id of every text in content/texts.");
            foreach (var (id, text) in _rows)
                code.Append($"    /// <summary>{new XText(text.Row.Attribute("English")!.Value.ReplaceLineEndings(" "))}</summary>\n    public const string {id} = \"{id}\";\n");
            return code.Append("}\n").ToString();
        }
    }

    /// <summary>Reads all files of a folder. All faults are reported together, so that a writer can mend them in one go.</summary>
    public static TextTable Read(string folder)
    {
        var table = new TextTable();
        if (Directory.Exists(folder))
            foreach (var file in Directory.GetFiles(folder, "*.xml").Order(StringComparer.Ordinal))
                table.ReadFile(file);
        return table._faults.Count == 0 ? table : throw new AggregateException(table._faults);
    }

    private void ReadFile(string file)
    {
        try
        {
            foreach (var row in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
                if (Complaint(row) is { } complaint) _faults.Add(new ContentFault(file, row, complaint));
                else _rows.Add(row.Attribute("id")!.Value, (file, row));
        }
        catch (XmlException fault)
        {
            _faults.Add(new ContentFault(file, fault));
        }
    }

    /// <summary>What is wrong with a row, or null.</summary>
    private string? Complaint(XElement row)
    {
        var id = row.Attribute("id")?.Value ?? "";
        if (!Identifier().IsMatch(id)) return $"the id \"{id}\" must consist of letters, digits and underscores";
        if (_rows.TryGetValue(id, out var twin)) return $"the text \"{id}\" stands in {Path.GetFileName(twin.File)} already";
        if (row.Attributes().FirstOrDefault(attribute => attribute.Name != "id" && !Languages.Contains(attribute.Name.ToString())) is { } stranger)
            return $"the text \"{id}\" has an unknown attribute {stranger.Name}";
        foreach (var language in Languages)
            if (string.IsNullOrWhiteSpace(row.Attribute(language)?.Value)) return $"the text \"{id}\" has no {language}";
        foreach (var language in Languages[1..])
            if (Placeholders(row, language) != Placeholders(row, Languages[0]))
                return $"the text \"{id}\" has the places {Placeholders(row, Languages[0])} in English but {Placeholders(row, language)} in {language}";
        return null;
    }

    /// <summary>The places that the game fills in, such as "{0} {1}", or "(none)".</summary>
    private static string Placeholders(XElement row, string language)
    {
        var places = Placeholder().Matches(row.Attribute(language)!.Value).Select(place => place.Value).Distinct().Order(StringComparer.Ordinal);
        return string.Join(' ', places.DefaultIfEmpty("(none)"));
    }

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex("^[A-Za-z_][A-Za-z0-9_]*$")]
    private static partial Regex Identifier();
}
