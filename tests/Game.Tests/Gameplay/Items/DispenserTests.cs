using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>Items that send something out at every hit, as long as a goal asks for it.</summary>
public class DispenserTests
{
    /// <summary>Behind the moves of <see cref="Hits"/> stands how much has been sent after each.</summary>
    [Theory]
    [InlineData("MagicHat", "carrot", "r!H", "122", true)]
    [InlineData("BirdHouse", "bird", "rH", "12", false)]
    [InlineData("Fish1", "bubble", "rHr", "122", true)]
    [InlineData("BalloonGenerator2", "balloon", "!!!", "122", true)]
    [InlineData("MagicHat", "bird", "r", "0", true)]
    [InlineData("Fish2", "bird", "r", "0", true)]
    public void Send_what_is_needed(string tile, string goal, string moves, string expected, bool stays)
    {
        using var game = Boards.Play("ggggg/igggg", $"goal {goal} 2\ngoal redcube 99", fills: "red blue", tiles: $"i={tile}");
        var item = game.Level.CurrentGrid[0, 0].CurrentItem!;
        var sent = "";
        foreach (var move in moves)
        {
            Assert.True(Hits.Make(game, move));
            sent += CountSent(game.Level);
            Boards.Check(game);
        }
        Assert.Equal(expected, sent);
        Assert.Equal(stays, !item.ReCycled);
    }

    /// <summary>Balloons and bubbles are sent before they are collected; only balloons count as items.</summary>
    private static int CountSent(Level level) =>
        level.CurrentGrid.BubbleCount + level.ItemCounts[(int)ItemType.Balloon]
        + level.Goals.Where(static goal => !goal.Type.IsCube() && goal.Type != ItemType.Bubble).Sum(static goal => goal.TotalCount - goal.Count);

    [Theory]
    [InlineData("MagicHat", "carrot")]
    [InlineData("BalloonGenerator1", "balloon")]
    public void Rockets_to_one_of_a_kind_count_for_all(string tile, string goal)
    {
        using var game = Boards.Play("ggg/igi", $"goal {goal} 2", tiles: $"i={tile}");
        game.Act(level =>
        {
            var (first, second) = (level.CurrentGrid[0, 0].CurrentItem!, level.CurrentGrid[2, 0].CurrentItem!);
            Assert.Equal((0, -1, -1), (first.SelectedByFireworks(), second.SelectedByFireworks(), first.GetFireworksPriority()));
            first.HitByFireworks();
            Assert.Equal(0, second.GetFireworksPriority());
            return true;
        });
    }

    /// <summary>Below the fish nothing can fall in again.</summary>
    [Fact]
    public void A_level_with_soap_and_fish_can_be_won()
    {
        using var game = Boards.Play("ggggg/fgggg/sgggg", "goal soap 1\ngoal bubble 2", fills: "red blue yellow", tiles: "f=Fish1 s=Soap");
        var bot = new Bot(1);
        for (var i = 0; i < 60 && game.State == GameState.Playing; i++) Assert.True(game.TapAs(bot));
        Assert.Equal(GameState.Won, game.State);
    }
}
