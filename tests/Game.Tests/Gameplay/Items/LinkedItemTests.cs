namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>Stones and lit signs: pieces that touch are one thing.</summary>
public class LinkedItemTests
{
    [Theory]
    [InlineData("pieces wear down one by one", "Stone", "00 00 11", "54.gg/3.5..", 9, 0)]
    [InlineData("one worn piece takes the whole stone", "Stone", "00 00 00 00 00", "oo.gg/o.5..", 6, 1500)]
    [InlineData("a lamp goes out once", "Billboard", "00 00 01", "01.gg/0.1..", 7, 0)]
    [InlineData("the last lamp takes the whole sign", "Billboard", "00 01 11 20", "oo.gg/o.o..", 5, 0)]
    public void Go_together(string _, string tile, string hits, string expected, int goalLeft, int score)
    {
        using var game = Boards.Play("ii.gg/i.i..", $"goal {tile} 9", tiles: $"i={tile}");
        foreach (var hit in hits.Split(' '))
            game.Act(level => level.CurrentGrid.ExplodeCell(level.CurrentGrid[hit[0] - '0', hit[1] - '0']));
        Assert.Equal(expected, Boards.Rows(game));
        Boards.Check(game);
        Assert.Equal((goalLeft, score), (game.Level.Goals[0].Count, game.Score));
    }

    [Theory]
    [InlineData("Stone+wall:a+matchtype:1+capacity:2", "oC.rr", "oo.oo")]
    [InlineData("Stone+frame", "o1.rr", "o1.oo")]
    public void A_stone_takes_along_what_of_it_is_shut_in(string tile, string crumbled, string expected)
    {
        using var game = Boards.Play("iw.rr", "goal Stone 9", tiles: $"i=Stone w={tile}");
        for (var hit = 0; hit < 5; hit++) game.Act(static level => level.CurrentGrid.ExplodeCell(level.CurrentGrid[0, 0]));
        Assert.Equal((7, crumbled), (game.Level.Goals[0].Count, Boards.Rows(game)));
        Boards.Check(game);
        // the wall opens
        Assert.True(game.Tap(3, 0));
        Assert.Equal(expected, Boards.Rows(game));
        Boards.Check(game);
    }

    [Theory]
    [InlineData("Stone", 5, "--ii/====/yygg", "orange")]
    [InlineData("Billboard", 1, "--ii/====/yygg", "orange")]
    [InlineData("Stone", 5, "yygg", "stone")]
    [InlineData("Billboard", 1, "yygg", "billboard")]
    public void Pieces_that_come_in_from_above_go_alone(string tile, int hits, string board, string fills)
    {
        using var game = Boards.Play(board, $"goal {tile} 9", fills: fills, tiles: $"i={tile}");
        Assert.True(game.Tap(2, 0));
        for (; hits > 0; hits--) game.Act(static level => level.CurrentGrid.ExplodeCell(level.CurrentGrid[2, 0]));
        Assert.Equal((8, "yy"), (game.Level.Goals[0].Count, Boards.Rows(game)[..2]));
        Boards.Check(game);
    }
}
