using System.Text;

namespace Lumo.ContentBuilder.Tests;

public class TableTests : Workshop
{
    [Fact]
    public void A_table_reaches_the_game_as_it_was_written()
    {
        Write("tables/DailyPresent.json", """[{ "id": "1", "items": "Coins*50#Dice*1" }]""");
        var job = Assert.Single(TableBuild.Jobs(At("tables")));
        Assert.Equal("CFG/DailyPresent.json", job.Output);
        Assert.Equal(File.ReadAllText(At("tables/DailyPresent.json")), Encoding.UTF8.GetString(job.Make()));
    }

    [Theory]
    [InlineData("DailyPresent", """{ "id": 1 }""", "an array of rows")]
    [InlineData("DailyPresent", """[{ "id": 1, "items": "Dice*1" }, { "id": 2, "items": "Dices*1" }]""", "row 2: \"Dices*1\"")]
    [InlineData("DailyPresent", """[{ "id": 1, "items": "Dice*1" }, { "id": 1, "items": "Dice*1" }]""", "row 2: the id 1")]
    [InlineData("DailyPresent", """[{ "id": "first", "items": "Dice*1" }]""", "row 1: \"first\" is no value for \"id\"")]
    [InlineData("DailyPresent", """[{ "id": 1, "item": "Dice*1" }]""", "row 1: there is no column \"item\"")]
    [InlineData("DailyPresent", "[\n{ \"id\": 1 \"items\": 2 }]", "line 2")]
    [InlineData("UDataSoundProp", """[{ "id": 1, "name": "map9", "scene": "Map" }]""", "no song \"map9\"")]
    [InlineData("DailyPresents", "[]", "no table \"DailyPresents\"")]
    public void A_fault_names_its_file_and_row(string name, string text, string complaint)
    {
        Write($"tables/{name}.json", text);
        var message = Assert.Throws<ContentFault>(() => TableBuild.Jobs(At("tables")).ToList()).Message;
        Assert.Contains($"{name}.json: error: ", message);
        Assert.Contains(complaint, message);
    }
}
