using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>Obstacles on two by two cells.</summary>
public class LargeItemTests
{
    /// <summary>Behind the moves of <see cref="Hits"/> stands what each leaves of the item, "-" when it is gone, and of its goal at the end.</summary>
    [Theory]
    [InlineData("GiantPinata", "giantpinata 3", "rH!H", "321-", 2)] // the rocket flies through two cells
    [InlineData("CanToss", "can 12", "rH!rr", "7542-", 3)] // each cell counts
    [InlineData("CanToss", "can 3", "rr!", "766", 0)] // nobody wants more
    [InlineData("Soda4", "soda 9", "rpgbH", "3321-", 5)]
    [InlineData("Soda5", "soda 9", "rrpgb!", "44321-", 4)]
    [InlineData("ColoredSodaRed", "soda 9", "brrH!", "4321-", 5)]
    public void Wears_down(string tile, string goal, string moves, string expected, int goalLeft)
    {
        using var game = Play(tile, goal);
        var item = (LayeredItem)game.Level.CurrentGrid[0, 0].CurrentItem!;
        var left = "";
        foreach (var move in moves)
        {
            Assert.True(Hits.Make(game, move, width: 2));
            left += item.ReCycled ? '-' : (char)('0' + item.LayerCount);
            Boards.Check(game);
        }
        Assert.Equal(expected, left);
        Assert.Equal(goalLeft, game.Level.Goals[0].Count);
        // all four cells are free again
        if (item.ReCycled) Assert.DoesNotContain('#', Boards.Rows(game));
    }

    [Theory]
    [InlineData("GiantPinata", "giantpinata 9", 8)]
    [InlineData("CanToss", "can 20", 11)]
    [InlineData("Soda5", "soda 20", 15)]
    [InlineData("ColoredSodaBlue", "soda 20", 16)]
    public void A_blaster_takes_it_whole_and_pays_for_the_first_of_many(string tile, string goal, int goalLeft)
    {
        using var game = Play(tile, goal);
        game.Act(level =>
        {
            var part = level.CurrentGrid[1, 1].CurrentItem!;
            level.CurrentGrid.ExplodeCell(part.CurrentCell);
            var (left, before) = ((LayeredItem)level.CurrentGrid[0, 0].CurrentItem!, ScoreManager.Score);
            var more = left is StockItem ? left.LayerCount - 1 : 0;
            part.ExplodeByBlasterItem();
            Assert.Equal(more * left.GetScore(), ScoreManager.Score - before);
            return true;
        });
        Assert.DoesNotContain('#', Boards.Rows(game));
        Assert.Equal(goalLeft, game.Level.Goals[0].Count);
        Boards.Check(game);
    }

    [Theory]
    [InlineData("CanToss", "can 9", 250)]
    [InlineData("Soda4", "soda 9", 1000)]
    [InlineData("GiantPinata", "giantpinata 9", 0)]
    public void A_hammer_earns_what_it_gets_out(string tile, string goal, int score)
    {
        using var game = Play(tile, goal);
        Assert.True(game.Use(BoosterKind.Hammer, 1, 1));
        Assert.Equal(score, game.Score);
    }

    /// <summary>However little of the stall it reaches.</summary>
    [Theory]
    [InlineData(2, 2, 7)]
    [InlineData(2, 1, 7)]
    [InlineData(3, 0, 9)]
    public void A_bomb_takes_two_cans_at_least(int x, int y, int left)
    {
        using var game = Boards.Play("yrbgy/gbryr/--bgy/i-gyr", "goal can 20", tiles: "i=CanToss");
        var stall = (CanTossItem)game.Level.CurrentGrid[0, 0].CurrentItem!;
        game.Act(level =>
        {
            var cell = level.CurrentGrid[x, y];
            cell.CurrentItem!.RemoveSelf();
            ItemFactory.Place(level.Factory.CreateSpecialItemWithoutCell(ItemType.Bomb, default, cell.GetFrozenPosition())!, cell);
            return true;
        });
        Assert.True(game.Tap(x, y));
        Assert.Equal(left, stall.LayerCount);
        Boards.Check(game);
    }

    private static LevelGame Play(string tile, string goal) =>
        Boards.Play("--gggg/i-gggg", $"goal {goal}\ngoal redcube 99", fills: "red blue", tiles: $"i={tile}");
}
