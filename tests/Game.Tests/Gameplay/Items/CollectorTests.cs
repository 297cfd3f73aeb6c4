using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>Blasters and walls, which take the cubes of a colour. Here it is red, and two are enough.</summary>
public class CollectorTests
{
    private const string Blaster = "c=BlasterRedUp+matchtype:1+capacity:2+direction:";
    private const string Wall = "+wall:w+matchtype:1+capacity:2";

    [Theory]
    [InlineData("up", Blaster + "1", "yb/gr/-r/cg", 1, 1, "oo/oo/ob/og", 40)]
    [InlineData("down", Blaster + "2", "-y/cr/gr/yb", 1, 1, "oo/oo/oy/ob", 40)]
    [InlineData("left", Blaster + "4", "brry/gyc-", 1, 1, "oooo/booy", 40)]
    [InlineData("right", Blaster + "7", "yrrb/c-gy", 1, 1, "oooo/yoob", 40)]
    [InlineData("through all layers", Blaster + "7 d=CrateLayer2", "yrrb/c-dg", 1, 1, "oooo/yoob", 20 + 500 + 10)]
    [InlineData("past toys", Blaster + "7 d=Duck1", "yrrbg/c-dyb/ybgyr", 1, 2, "ooooo/yoTbg/ybgyr", 20 + 2500 + 20)]
    [InlineData("past other blasters", Blaster + "7 d=BlasterRedUp+matchtype:2+capacity:2+direction:1", "yrr-b/c-gdy", 1, 1, "ooo#o/yooCb", 40)]
    [InlineData("when the gaps of the one before are filled", Blaster + "7+order:2 d=BlasterRedUp+matchtype:1+capacity:2+direction:1+order:1", "ybgy/c-by/rrg-/rrbd", 0, 0, "oooo/oogo/oogo/ybbo", 40 + 20 + 20)]
    [InlineData("with cubes that have become a rocket", Blaster + "7", "yrrrrr/c-gbyg", 3, 1, "oooooo/yooHoo", 50 + 40)]
    public void A_full_blaster_takes_its_lane(string way, string tiles, string board, int x, int y, string expected, int score)
    {
        using var game = Boards.Play(board, "goal duck 5", tiles: tiles);
        Assert.True(game.Tap(x, y));
        Assert.Equal($"{way}: {expected} {score}", $"{way}: {Boards.Rows(game)} {game.Score}");
        Boards.Check(game);
    }

    /// <summary>Two cubes go. Either collector would be full with them.</summary>
    [Theory]
    [InlineData("to the blaster whose turn it is", Blaster + "7+order:2 d=BlasterRedUp+matchtype:1+capacity:2+direction:7+order:1", "duck", "yooo/C#ob/--gy")]
    [InlineData("to a blaster before a wall", Blaster + "7 d=blue" + Wall, "duck", "oooo/yoob/Coyb")]
    [InlineData("to a goal before both", Blaster + "7 d=blue" + Wall, "redcube", "yoob/C#gy/C-yb")]
    public void Cubes_fly(string _, string tiles, string goal, string expected)
    {
        using var game = Boards.Play("yrrb/c-gy/d-yb", $"goal {goal} 5", tiles: tiles);
        Assert.True(game.Tap(1, 2));
        Assert.Equal(expected, Boards.Rows(game));
        Boards.Check(game);
    }

    [Theory]
    [InlineData("sets free what it hid", "d=Duck1" + Wall, "yr/dr/gb", "yo/To/gb")]
    [InlineData("leaves an empty place", "d=-" + Wall, "yr/dr/gb", "oo/yo/gb")]
    [InlineData("goes as a whole", "d=blue" + Wall, "ydr/ddr/gby", "ybo/bbo/gby")]
    [InlineData("leaves another wall alone", "d=blue" + Wall + " e=blue+wall:v+matchtype:2+capacity:2", "yer/ddr/gby", "yCo/bbo/gby")]
    public void A_full_wall(string _, string tiles, string board, string expected)
    {
        using var game = Boards.Play(board, "goal duck 5", tiles: tiles);
        Assert.True(game.Tap(board.IndexOf('/') - 1, 1));
        Assert.Equal(expected, Boards.Rows(game));
        Boards.Check(game);
    }

    [Fact]
    public void A_wall_that_the_last_move_has_filled_can_still_win_the_level()
    {
        using var game = Boards.Play("gr/dr", "goal duck 1", tiles: "d=Duck1" + Wall);
        game.Level.MaximumMovesAllowed = 1;
        Assert.True(game.Tap(1, 0));
        Assert.Equal(GameState.Won, game.State);
    }

    /// <summary>The player gives up while cubes fly, and doesn't wait.</summary>
    [Fact]
    public void A_blaster_that_still_fills_has_no_part_in_the_next_try()
    {
        using var game = Boards.Play("yb/gr/-r/cg", "goal duck 5", tiles: Blaster + "1");
        game.TapInPassing(1, 1, frames: 20);
        game.Retry();
        Assert.True(game.Tap(1, 1));
        Assert.Equal("oo/oo/ob/og", Boards.Rows(game));
        Boards.Check(game);
    }

    /// <summary>The moves that are left after a win become rockets, and whatever they set off still pays.</summary>
    [Fact]
    public void The_win_is_shown_when_the_last_blaster_has_gone_off()
    {
        const string Tiles = "c=BlasterRedUp+matchtype:1+capacity:4+direction:1 d=BlasterRedUp+matchtype:2+capacity:6+direction:1 e=BlasterRedUp+matchtype:3+capacity:9+direction:1";
        const string Board = "yy111111/11111111/11111111/11111111/11111111/1-1-1-11/1c1d1e11";
        for (var seed = 1ul; seed <= 20; seed++)
        {
            using var game = Boards.Play(Board, "moves 20\ngoal yellowcube 2", seed, tiles: Tiles);
            Assert.True(game.Tap(0, 6));
            Assert.True(game.Finish());
            Boards.Check(game);
        }
    }
}
