using System.Text;
using System.Xml.Linq;

namespace Lumo.ContentBuilder.Tests;

public class TextTableTests : Workshop
{
    [Fact]
    public void Files_by_topic_become_one_sorted_table()
    {
        Write("texts/map.xml", """<texts><text id="Map" English="Map&#10;of {0}" ChineseSimplified="{0}地图" ChineseComplex="{0}地圖"/></texts>""");
        Write("texts/play.xml", """<texts><text ChineseSimplified="关 " ChineseComplex="關 " English="Level " id="Level"/></texts>""");
        var table = TextTable.Read(At("texts"));

        var file = Encoding.UTF8.GetString(table.Job.Make());
        Assert.StartsWith("<texts>", file);
        var rows = XElement.Parse(file).Elements().Select(row => string.Join('|', row.Attributes().Select(attribute => $"{attribute.Name}={attribute.Value}")));
        Assert.Equal(
            ["id=Level|English=Level |ChineseSimplified=关 |ChineseComplex=關 ", "id=Map|English=Map\nof {0}|ChineseSimplified={0}地图|ChineseComplex={0}地圖"], rows);
        Assert.Contains("public const string Level = \"Level\";", table.Code);
    }

    [Theory]
    [InlineData("""<text id="A" English="a" ChineseSimplified="a"/>""", "\"A\" has no ChineseComplex")]
    [InlineData("""<text id="A" English="a" ChineseSimplified=" " ChineseComplex="a"/>""", "\"A\" has no ChineseSimplified")]
    [InlineData("""<text id="A" English="{0}" ChineseSimplified="{0}" ChineseComplex="{1}"/>""", "{0} in English but {1} in ChineseComplex")]
    [InlineData("""<text id="Twice" English="a" ChineseSimplified="a" ChineseComplex="a"/>""", "\"Twice\" stands in first.xml already")]
    [InlineData("""<text id="A" English="a" ChineseSimplified="a" ChineseComplex="a" German="a"/>""", "unknown attribute German")]
    [InlineData("""<text id="A b" English="a" ChineseSimplified="a" ChineseComplex="a"/>""", "letters, digits")]
    [InlineData("<text>", "not well-formed")]
    public void A_fault_names_its_file_and_line(string row, string complaint)
    {
        Write("texts/first.xml", """<texts><text id="Twice" English="a" ChineseSimplified="a" ChineseComplex="a"/></texts>""");
        Write("texts/second.xml", $"<texts>\n{row}\n</texts>");
        var faults = Assert.Throws<AggregateException>(() => TextTable.Read(At("texts")));
        var message = Assert.Single(faults.InnerExceptions).Message;
        Assert.Matches(@"second\.xml\([23]\): error: ", message);
        Assert.Contains(complaint, message);
    }
}
