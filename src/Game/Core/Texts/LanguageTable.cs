using System.Xml;

namespace Lumo.Game.Core.Texts;

/// <summary>Every text of the game in every language, as the content build has gathered them.</summary>
internal sealed class LanguageTable
{
    private const string File = "language/Language.xml";

    private readonly List<Row> _rows = [];

    /// <summary>Reads the packaged table. Whatever is wrong with it, the game goes on with the texts that could be read.</summary>
    public static LanguageTable Read(World world)
    {
        var table = new LanguageTable();
        try
        {
            using var reader = XmlReader.Create(new MemoryStream(world.Files.Read(File)), new XmlReaderSettings { IgnoreComments = true });
            while (reader.Read())
                if (reader is { Depth: 1, NodeType: XmlNodeType.Element })
                    table._rows.Add(new Row(reader["id"], reader["English"], reader["ChineseSimplified"], reader["ChineseComplex"]));
        }
        catch (Exception e) when (e is ContentException or XmlException)
        {
            world.Report(e as ContentException ?? new ContentException(File, "is damaged", e));
        }
        return table;
    }

    /// <summary>All texts of one language by id.</summary>
    public Dictionary<string, string> In(ELanguageID language)
    {
        var texts = new Dictionary<string, string>(_rows.Count);
        foreach (var row in _rows)
            if (row.Id != null && row.In(language) is { } text) texts[row.Id] = text;
            else World.Current.Log($"缺少翻译 : {row.Id}");
        return texts;
    }

    private readonly record struct Row(string? Id, string? English, string? ChineseSimplified, string? ChineseComplex)
    {
        public string? In(ELanguageID language) => language switch
        {
            ELanguageID.ENGLISH => English,
            ELanguageID.CHINESE_SIMPLIFIED => ChineseSimplified,
            ELanguageID.CHINESE_COMPLEX => ChineseComplex,
            _ => null,
        };
    }
}
