using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>Jelly and soap, which make more work than they seem to be.</summary>
public class SpreadingTests
{
    [Theory]
    [InlineData("a move elsewhere lets one spread", "rrgy/bgbg/gjbj", "02", 3)]
    [InlineData("a move beside one keeps all quiet", "gbgb/rrbg/gjbj", "01", 1)]
    [InlineData("then they go on", "gbgb/rrbg/gjbj/yygr", "02 00", 2)]
    [InlineData("so does a blast elsewhere", "Hgbr/bgry/gjbj", "02", 3)]
    [InlineData("a blast through one", "bgry/Vbgr/jbgj", "01", 1)]
    [InlineData("crates are too hard for them", "rrgy/bcbg/cjcg", "02", 1)]
    public void Jelly_spreads_after_turns_that_hit_none(string _, string board, string taps, int jellies)
    {
        using var game = Boards.Play(board, $"goal jelly {board.Count('j')}\ngoal redcube 99", tiles: "j=Jelly c=CrateLayer2");
        foreach (var tap in taps.Split(' ')) Assert.True(game.Tap(tap[0] - '0', tap[1] - '0'));
        Boards.Check(game);
        // each new one has to be collected too
        Assert.Equal((jellies, jellies), (game.Level.ItemCounts[(int)ItemType.Jelly], game.Level.GetGoalFromItemType(ItemType.Jelly)!.Count));
    }

    [Theory]
    [InlineData("all around", "ygyg/rrgy/ysyg/gygy", false, 9, 20)]
    [InlineData("a corner", "rrg/sgy", false, 4, 20)]
    [InlineData("neither into cages nor where there is a bubble", "rrg/sob/cgc", false, 4, 20)]
    [InlineData("a booster is paid for it", "rbg/sgy", true, 4, 500)]
    public void Soap_leaves_bubbles(string _, string board, bool byHammer, int bubbles, int score)
    {
        using var game = Boards.Play(board, "goal soap 2", tiles: "s=Soap c=b+frame o=y+bubble");
        var soap = game.Level.CurrentGrid.WalkOnExistings().Single(static cell => cell.CurrentItem is SoapItem);
        Assert.True(byHammer ? game.Use(BoosterKind.Hammer, soap.X, soap.Y) : game.Tap(0, soap.Y + 1));
        for (var i = 0; i < 60; i++) game.Step();
        Boards.Check(game);
        Assert.Equal(bubbles + board.Count('o'), game.Level.CurrentGrid.WalkOnExistings().Count(static cell => cell.HasBubble));
        Assert.Equal((bubbles, 1), (game.Level.GetGoalFromItemType(ItemType.Bubble)!.Count, game.Level.GetGoalFromItemType(ItemType.Soap)!.Count));
        Assert.Equal(score, game.Score);
    }

    [Fact]
    public void Soap_falls_until_as_much_is_there_as_the_goal_still_asks_for()
    {
        using var game = Boards.Play("sgg", "goal soap 2", fills: "soap", tiles: "s=Soap");
        Assert.True(game.Use(BoosterKind.Hammer, 0, 0));
        Boards.Check(game);
        Assert.Equal((1, 1), (game.Level.ItemCounts[(int)ItemType.Soap], game.Level.GetGoalFromItemType(ItemType.Soap)!.Count));
    }
}
