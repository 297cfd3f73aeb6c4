using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>What hits do to items that take them one after the other.</summary>
public class LayeredItemTests
{
    /// <summary>Behind the moves of <see cref="Hits"/> stands what each leaves of the item: its layers, "x" when it has closed, "-" when it is gone.</summary>
    [Theory]
    [InlineData("Balloon", "balloon", "r", "-")]
    [InlineData("ColoredBallon2", "coloredballoon", "br", "1-")]
    [InlineData("BarrelItem", "", "ryb", "21-")]
    [InlineData("CoconutItem", "coconut", "r!r", "21-")]
    [InlineData("ColorCrateBlue1", "colorcrate", "rbH", "21-")]
    [InlineData("CrateLayer2", "crate", "rH!", "21-")]
    [InlineData("DiamondOpen", "diamond", ".rb", "x1-")]
    [InlineData("DiamondClose", "diamond", "H.H", "1x1")]
    [InlineData("DiamondClose", "diamond", "!", "-")]
    [InlineData("EasterEgg", "easteregg", "rbr", "11-")]
    [InlineData("EasterEgg", "easteregg", "HH", "1-")]
    [InlineData("FireworksItem", "", "rb", "1-")]
    [InlineData("GiftItem", "gift", "ry", "1-")]
    [InlineData("HanoiItem", "hanoi", "ry!H", "321-")]
    [InlineData("Honey", "honey", "ry", "1-")]
    [InlineData("Jelly", "jelly", "r", "-")]
    [InlineData("LightBulb", "lightbulb", "r!", "1-")]
    [InlineData("MetalCrate", "metalcrate", "rH", "1-")]
    [InlineData("MoleItem", "mole", "r..rb", "1221-")]
    [InlineData("Oyster", "oyster", "r.r!", "121-")]
    [InlineData("PenguinItem", "penguin", "ryH!", "321-")]
    [InlineData("Pinata", "pinata", "r!", "1-")]
    [InlineData("PotionRed", "potion", "bb", "1-")] // blue after the first move
    [InlineData("VaseRed", "vase", "brb", "21-")]
    [InlineData("WaterMelon", "watermelon", "r!H", "21-")]
    public void Wears_down(string tile, string goal, string moves, string expected)
    {
        using var game = Boards.Play("ggggg/igggg", goal == "" ? "goal redcube 99" : $"goal {goal} 2", fills: "red blue", tiles: $"i={tile}");
        var item = game.Level.CurrentGrid[0, 0].CurrentItem!;
        var left = "";
        foreach (var move in moves)
        {
            Assert.True(Hits.Make(game, move));
            left += item.ReCycled ? '-' : item.GetLayerCount() < 0 ? 'x' : (char)('0' + item.GetLayerCount());
            Boards.Check(game);
        }
        Assert.Equal(expected, left);
        if (goal != "") Assert.Equal(left[^1] == '-' ? 1 : 2, game.Level.Goals[0].Count);
    }

    [Theory]
    [InlineData("Honey", "1g/-g/-b")] // sticks where it was hit
    [InlineData("GiftItem", "og/og/1b")] // comes loose
    [InlineData("LightBulb", "og/og/1b")]
    [InlineData("CrateLayer1", "1g/-g/-b")]
    public void A_hit_can_change_whether_it_falls(string tile, string expected)
    {
        using var game = Boards.Play("ig/rg/rb", tiles: $"i={tile}");
        Assert.True(game.Tap(0, 0));
        Assert.Equal(expected, Boards.Rows(game));
        Boards.Check(game);
    }

    [Theory]
    [InlineData("CrateLayer1", 1)]
    [InlineData("MoleItem", 1)]
    [InlineData("CoconutItem", 0)]
    [InlineData("Oyster", 0)]
    public void Most_items_take_one_hit_in_a_frame(string tile, int left) => Act(tile, (level, item) =>
    {
        for (var hits = 0; hits < 2; hits++) level.CurrentGrid.ExplodeCell(item.CurrentCell);
        Assert.Equal(left == 0, item.ReCycled);
    });

    [Theory]
    [InlineData("BarrelItem")]
    [InlineData("CoconutItem")]
    [InlineData("CrateLayer2")]
    [InlineData("DiamondClose")]
    [InlineData("GiftItem")]
    [InlineData("HanoiItem")]
    [InlineData("Honey")]
    [InlineData("MoleItem")]
    [InlineData("Oyster")]
    [InlineData("PenguinItem")]
    [InlineData("VaseRed")]
    public void A_blaster_takes_all_layers_also_just_after_a_hit(string tile) => Act(tile, (level, item) =>
    {
        level.CurrentGrid.ExplodeCell(item.CurrentCell);
        item.ExplodeByBlasterItem();
        Assert.True(item.ReCycled);
    });

    [Fact]
    public void A_barrel_hides_what_its_group_says()
    {
        using var game = Boards.Play("ggggg/2gggg", "goal redcube 99\ngroup 2 barrel=r:0,b:1 : BarrelItem");
        foreach (var move in "ryb") Assert.True(Hits.Make(game, move));
        Assert.Equal('X', Boards.Rows(game).Split('/')[1][0]);
        Boards.Check(game);
    }

    [Fact]
    public void A_group_pays_for_what_it_breaks_but_not_for_what_it_only_damages()
    {
        using var game = Boards.Play("ccg/rrd/ggd", tiles: "c=Crate d=CrateLayer1");
        game.Tap(0, 1);
        Assert.Equal(2 * 10 + 2 * 500, game.Score);
    }

    private static void Act(string tile, Action<Level, Item> action)
    {
        using var game = Boards.Play("gg/ig", tiles: $"i={tile}");
        game.Act(level =>
        {
            action(level, level.CurrentGrid[0, 0].CurrentItem!);
            return true;
        });
        Boards.Check(game);
    }
}
