using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>Taps on cubes, and what follows by itself.</summary>
public class BoardTests
{
    [Theory]
    [InlineData("two go, what is above falls, the rest comes from above", "yb/rr/gy", 0, 1, true, "oo/yb/gy")]
    [InlineData("a group goes around corners, but not across", "ryb/rry/ybr", 0, 1, true, "oob/oyy/ybr")]
    [InlineData("a lone cube is no move", "yy/rb", 0, 0, false, "yy/rb")]
    [InlineData("neither is an empty cell", "yy/r-", 1, 0, false, "yy/r-")]
    [InlineData("nor a hole", "yy/r.", 1, 0, false, "yy/r.")]
    [InlineData("items fall across holes and don't slide", "yb/.g/rr", 0, 0, true, "oo/.b/yg")]
    [InlineData("what waits above comes first", "gb/gg/==/yb/rr", 0, 0, true, "gg/yb")]
    public void Taps(string _, string board, int x, int y, bool isMove, string after)
    {
        using var game = Boards.Play(board);
        Assert.Equal(isMove, game.Tap(x, y));
        Assert.Equal(after, Boards.Rows(game));
        Boards.Check(game);
    }

    [Fact]
    public void A_goal_counts_when_its_items_arrive_and_stops_at_zero()
    {
        using var game = Boards.Play("yyr/ryy/byb", "goal yellowcube 4\ngoal redcube 9");
        Assert.True(game.Tap(0, 2));
        Assert.Equal([0, 9], game.Level.Goals.Select(goal => goal.Count));
        Assert.Equal((0, 0), (game.Level.Goals[0].Flights, game.Busy));
    }

    [Theory]
    [InlineData("a group", "ggg/rrr/yyy/bbb", "goal redcube 3", 0, 2)]
    [InlineData("two ducks that have come down together", "ggg/DDb/rrb", "goal duck 2", 0, 0)]
    public void No_move_is_spent_while_the_last_ones_set_off_to_their_goal(string _, string board, string goal, int x, int y)
    {
        using var game = Boards.Play(board, goal, tiles: "D=Duck1");
        game.TapInPassing(x, y, frames: 25);
        game.TapInPassing(2, 0, frames: 150);
        Assert.Equal((true, 1), (game.Level.LevelWon, game.Level.MovesUserPerformed));
    }

    [Fact]
    public void Random_games_stay_whole_and_go_the_same_way_also_side_by_side()
    {
        const string board = "1111.1111/111111111/1.1111111/111...111/111111111/111111111/1111.1111/111111111/111111111";
        var first = Run(1);
        Assert.NotEqual(first, Run(2));
        var again = new string[8];
        Parallel.For(0, again.Length, i => again[i] = Run(1));
        Assert.All(again, other => Assert.Equal(first, other));

        static string Run(int seed)
        {
            using var game = Boards.Play(board, "goal bluecube 30", (ulong)seed);
            var chance = new Randomness((ulong)seed);
            var story = "";
            for (var i = 0; i < 60; i++)
            {
                game.Tap(chance.Range(0, 9), chance.Range(0, 9));
                Boards.Check(game);
                story += Boards.Rows(game) + game.Score + "\n";
            }
            return story;
        }
    }

    [Theory]
    [InlineData("four are too few", "rrrr/ygyg/gygy", 0)]
    [InlineData("all five of a group show it", "rrrrr/ygygy/gygyg", 5)]
    [InlineData("also around corners", "rry/yrr/yyr", 5)]
    public void Cubes_show_what_they_would_leave(string _, string board, int marked)
    {
        using var game = Boards.Play(board);
        Assert.Equal(marked, game.Level.CurrentGrid.WalkOnExistings().Count(cell => cell.CurrentItem is SolidColorItem { IsHinted: true }));
    }

    [Theory]
    [InlineData("ryr/yry/ryr", true)]
    [InlineData("ryr/y.y/ryr", true)]
    [InlineData("ry./.gb", false)] // each colour once
    [InlineData("r.r/.y./r.r", false)] // none touch
    [InlineData("ry./.Xb", true)] // a bomb can be tapped
    [InlineData("ry./.xb", false)] // but not under ivy
    public void A_stuck_board_is_shuffled_or_lost_at_once(string board, bool hasWayOut)
    {
        using var game = Boards.Play(board, tiles: "x=Bomb+ivy");
        Assert.Equal(hasWayOut ? GameState.Playing : GameState.Lost, game.State);
        Assert.Equal(string.Concat(board.Replace("x", "X", StringComparison.Ordinal).Order()), string.Concat(Boards.Rows(game).Order()));
        Boards.Check(game);
        if (hasWayOut) Assert.True(game.TapAs(new Bot(1)));
    }

    [Theory]
    [InlineData("soap is about to burst", "om/gr/sr", 1, "")]
    [InlineData("a column is about to fill", "rb/ry/gp", 0, "group 2 fills interval=1 when=balloon>0 : balloon")]
    public void Nothing_is_lost_while(string _, string board, int x, string group)
    {
        using var game = Boards.Play(board, "goal pinata 1\n" + group, tiles: "m=MetalCrate s=Soap");
        Assert.True(game.Tap(x, 1));
        Assert.Equal(GameState.Playing, game.State);
    }

    [Fact]
    public void A_fresh_board_has_a_pair_where_colours_are_left_to_chance()
    {
        for (var seed = 1ul; seed <= 20; seed++)
        {
            using var game = Boards.Play("1.1/.1./1.1/..1", seed: seed, fills: "y r b g p o");
            var rows = Boards.Rows(game).Split('/');
            Assert.Equal(rows[2][2], rows[3][2]);
        }
    }

    [Fact]
    public void Who_runs_out_of_moves_may_go_on()
    {
        using var game = Boards.Play("yyy/rrr/yyy", "moves 1\ngoal redcube 99");
        Assert.True(game.Tap(0, 0));
        Assert.Equal(GameState.Offer, game.State);
        Assert.False(game.Tap(0, 0));
        Assert.True(game.Continue());
        Assert.Equal((GameState.Playing, 5), (game.State, game.Level.MovesLeft));
        for (var i = 0; i < 5; i++) Assert.True(game.TapAs(new Bot(1)));
        Assert.True(game.Decline());
        Assert.Equal((GameState.Lost, 2), (game.State, game.Level.EgoDialogIndex));
        Boards.Check(game);
    }

    [Fact]
    public void Moves_that_are_left_after_a_win_become_rockets_and_points()
    {
        using var game = Boards.Play("yybgb/bgrbg/gbXgb", "moves 6\ngoal yellowcube 2");
        Assert.True(game.Tap(0, 2));
        Assert.Equal((GameState.Won, 5, 20), (game.State, game.Level.MovesLeft, game.Score));
        Assert.True(game.Finish());
        Assert.Equal((0, 5), (game.Level.MovesLeft, game.Level.MovesLeftBeforeWin));
        Assert.True(game.Score > 20 + 5 * (2000 + 250) + 500, $"only {game.Score} points");
        Boards.Check(game);
    }
}
