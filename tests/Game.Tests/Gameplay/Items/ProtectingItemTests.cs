using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>Cages and ivy, which take the hits for what they hold or cover.</summary>
public class ProtectingItemTests
{
    [Theory]
    [InlineData("a cage sets free what it held", "ggc", "00", "oog", "cage 1, ivy 2", 20)]
    [InlineData("ivy uncovers what is below", "ggi", "00", "oog", "cage 2, ivy 1", 520)]
    [InlineData("what is covered joins no group", "ggib/ybyb", "00", "ggib/ybyb", "cage 2, ivy 2", 0)]
    [InlineData("a rocket takes the cage alone", "Hgc", "00", "oog", "cage 1, ivy 2", 260)]
    [InlineData("another tap takes what has become free", "ggcg/ybyb", "01 21", "oooo/ybyb", "cage 1, ivy 2", 40)]
    [InlineData("ivy takes all hits of a group", "gl/gg", "00", "oo/o2", "cage 2, ivy 1", 530)]
    [InlineData("items fall behind ivy", "yb/gi/by/rr", "00", "oo/yb/gg/by", "cage 2, ivy 2", 20)]
    public void Take_the_first_hit(string _, string board, string taps, string expected, string goals, int score)
    {
        using var game = Boards.Play(board, "goal frame 2\ngoal ivy 2", tiles: "c=g+frame i=g+ivy l=LightBulb+ivy");
        foreach (var tap in taps.Split(' ')) game.Tap(tap[0] - '0', tap[1] - '0');
        Boards.Check(game);
        Assert.Equal(expected.Replace('i', 'g'), Boards.Rows(game));
        Assert.Equal(goals, $"cage {game.Level.GetGoalFromItemType(ItemType.Cage)!.Count}, ivy {game.Level.GetGoalFromItemType(ItemType.Ivy)!.Count}");
        Assert.Equal(score, game.Score);
    }

    [Fact]
    public void Of_two_rockets_the_second_is_for_what_they_protect() => Act((cage, cube, ivy, covered) =>
    {
        Assert.Equal((0, cage), (cage.GetFireworksPriority(), Select(cage)));
        Assert.Equal(cube, Select(cage));
        Assert.Equal((0, ivy), (ivy.GetFireworksPriority(), Select(ivy)));
        Assert.Equal(covered, Select(ivy));
        Assert.Equal((-1, -1), (cage.GetFireworksPriority(), ivy.GetFireworksPriority()));

        static Item? Select(Item item)
        {
            item.SelectedByFireworks();
            return item.GetFireworksTarget();
        }
    });

    [Fact]
    public void A_blaster_takes_a_cage_with_all_that_is_in_it() => Act(static (cage, cube, _, _) =>
    {
        cage.ExplodeByBlasterItem();
        Assert.True(cage.ReCycled && cube.ReCycled);
    });

    private static void Act(Action<Item, Item, Item, Item> action)
    {
        using var game = Boards.Play("gg/ci", tiles: "c=b+frame i=b+ivy");
        game.Act(level =>
        {
            var (cage, cell) = (level.CurrentGrid[0, 0].CurrentItem!, level.CurrentGrid[1, 0]);
            action(cage, cage.GetSubItem()!, cell.CellItem!, cell.CurrentItem!);
            return true;
        });
        Boards.Check(game);
    }
}
