using Lumo.Game.Data;
using Lumo.LevelWorkshop.Measuring;
using Lumo.LevelWorkshop.Play;
using Lumo.LevelWorkshop.Review;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>What helps those who make levels.</summary>
public sealed class WorkshopTests : IDisposable
{
    private readonly string _file = Path.GetTempFileName() + ".txt";

    [Fact]
    public void The_curve_breathes()
    {
        var shapes = new HashSet<string>();
        for (var episode = 1; episode <= Episodes.Count; episode++)
        {
            var (first, last) = Episodes.LevelsOf(episode);
            var wins = Enumerable.Range(first, last - first + 1).Select(LevelCurve.Current.WinsOf).ToList();
            Assert.All(wins, static share => Assert.InRange(share, 0.36, 0.99));
            // the hardest level comes near the end, and what follows lets the player win
            var hardest = wins.IndexOf(wins.Min());
            Assert.InRange(wins.Count - hardest, 2, 6);
            // in the first ones nearly every level is won
            if (episode > 2) Assert.True(wins[^1] > wins.Average());
            if (first > 350) Assert.True(shapes.Add(string.Join(' ', wins.Select(share => share > wins.Average()))));
        }
    }

    [Theory]
    [InlineData("yyyyyyyyy|yyyyrbgbr|rbgrbgrbg", "13 cubes of a colour that touch")]
    [InlineData("rrbgyrbgy|gybrgyrbg|Hrbgyrbgy", "MagicHat at 0,0 can be hit from only 2 cells")]
    [InlineData("rrbgyrbgy|gyFrgyrbg|brgbyrbgy", "nothing ever falls into 2,0")]
    [InlineData("rrbbyygg|ggyybbrr|rrbbyygg", "")]
    public void What_makes_a_board_dull_is_named(string rows, string advice)
    {
        var found = string.Join('\n', BoardAdvice.Of(LevelSource.Read("test", 99, Write(rows)), 99));
        if (advice.Length == 0) Assert.Empty(found);
        else Assert.Contains(advice, found);
    }

    [Fact]
    public void Paint_keeps_the_picture_and_parts_its_colours()
    {
        File.WriteAllText(_file, Write("yyyyyyyyy|yyyyryyyy|yyyy.yyyy"));
        PaintCommand.Run(_file, ["y=yo"]);
        var level = LevelSource.Read(_file, 99, File.ReadAllText(_file));
        Assert.Equal(TiledEditorId.SolidColor2, (TiledEditorId)level.CellAt(4, 1).TiledObject!.Id);
        Assert.Equal(TiledEditorId.None, (TiledEditorId)level.CellAt(4, 0).TiledObject!.Id);
        Assert.DoesNotContain(BoardAdvice.Of(level, 99), static advice => advice.Contains("touch"));
        Assert.Equal(3, level.CellList.Select(static cell => cell.TiledObject!.Id).Where(static id => id != 0).Distinct().Count());
    }

    [Fact]
    public void All_of_a_kind_can_be_the_goal()
    {
        var text = Write("yyrrCCbb|bbHCrgyy").Replace("redcube 1", "carrot 3\ngoal bubble all\ngoal crate all");
        Assert.Equal([3, 0, 3], LevelSource.Read("test", 99, text).GoalList.ConvertAll(static goal => goal.Count));
    }

    public void Dispose() => File.Delete(_file);

    /// <summary>A level of these rows, with a letter for each cube, hat, fish and crate.</summary>
    private static string Write(string rows) => $"""
        name Test
        moves 20
        stars 1 2 3
        goal redcube 1
        group 1 fills : yellow red blue green
        let H = MagicHat
        let F = Fish1
        let C = crate
        board
        {string.Join('\n', rows.Split('|').Select(static row => string.Join(' ', row.ToCharArray())))}
        """;
}
