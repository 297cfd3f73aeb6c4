using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;
using static Lumo.Game.Tests.Gameplay.Boards;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>What boosters do on a board.</summary>
public class BoosterTests
{
    [Theory]
    [InlineData("Hammer", "yyb/rgy/gbr", 1, 1, "yob/ryy/gbr")]
    [InlineData("Anvil", "yyb/rgy/gbr", 1, 0, "yob/roy/gor")]
    [InlineData("BoxingGlove", "yyb/rgy/gbr", 2, 1, "ooo/yyb/gbr")]
    [InlineData("BoxingGlove", "yyb/r.y/gbb", 2, 1, "oyo/y.b/gbb")] // passes over holes
    [InlineData("Anvil", "yyby/rVyg/gbrb", 1, 2, "yoby/royg/gorb")] // a rocket on the way goes off too
    [InlineData("BoxingGlove", "yyby/rVyg/gbrb", 0, 1, "oooo/yoby/gorb")]
    [InlineData("Hammer", "yyb/rVy/gbr", 1, 1, null)] // special items are no targets
    [InlineData("Anvil", "yyb/rVy/gbr", 1, 1, null)]
    [InlineData("Hammer", "yyb/r.y/gbr", 1, 1, null)]
    [InlineData("Hammer", "yyb/rgy/gbr", 3, 1, null)]
    public void A_booster_clears_its_cells_and_costs_no_move(string name, string board, int x, int y, string? after)
    {
        using var game = Play(board);
        Assert.Equal(after != null, game.Use(Named(name), x, y));
        Assert.Equal(after ?? board, Rows(game));
        Assert.Equal((99, after == null ? 0 : 1), (game.Level.MovesLeft, game.Level.TurnNo));
        Check(game);
        // whatever happened, the game goes on
        Assert.True(game.TapAs(new Bot(1)));
    }

    [Theory]
    [InlineData("yyb/rgy/gbr", true)]
    [InlineData("y.y/.V./r.V", false)] // no two cubes touch
    public void The_dice_moves_every_cube_where_that_is_possible(string board, bool works)
    {
        using var game = Play(board);
        var before = game.Level.CurrentGrid.WalkOnExistings().Select(cell => cell.CurrentItem).ToList();
        Assert.Equal(works, game.UseDice());
        var after = game.Level.CurrentGrid.WalkOnExistings().Select(cell => cell.CurrentItem).ToList();
        Assert.Equal(works ? 0 : before.Count, before.Zip(after).Count(pair => ReferenceEquals(pair.First, pair.Second)));
        Assert.Equal(string.Concat(board.Order()), string.Concat(Rows(game).Order()));
        Check(game);
    }

    /// <summary>Or else its dark sheets and its panel would cover all that follows.</summary>
    [Fact]
    public void A_booster_that_is_ready_is_put_away_when_fireworks_win_the_level()
    {
        using var game = Play("gybc/ygbg/frrV", "goal crate 1", tiles: "f=FireworksItem c=Crate");
        Assert.True(game.Use(BoosterKind.Hammer, 0, 0));
        game.TapInPassing(1, 0, frames: 60);
        var boosters = game.Level.CurrentLevelBuilder.Boosters;
        game.TapInPassing(3, 0, frames: 1, BoosterKind.Anvil);
        Assert.Equal((GameState.Playing, BoosterState.InAnvil), (game.State, boosters.CurrentState));
        game.Rest();
        Assert.Equal((GameState.Won, BoosterState.InGamePlay), (game.State, boosters.CurrentState));
    }

    [Fact]
    public void A_booster_can_win_the_level()
    {
        foreach (var booster in (BoosterKind[])[BoosterKind.Hammer, BoosterKind.Anvil, BoosterKind.BoxingGlove])
        {
            using var game = Play("yyb/yry/gby", "goal redcube 1");
            Assert.True(game.Use(booster, 1, 1));
            Assert.Equal((GameState.Won, true), (game.State, game.Finish()));
            Check(game);
        }
    }

    [Fact]
    public void Games_with_boosters_stay_whole_and_go_the_same_way_whoever_looks()
    {
        Parallel.For(1, 13, seed => Assert.Equal(Run((ulong)seed, watched: false), Run((ulong)seed, watched: true)));

        static string Run(ulong seed, bool watched)
        {
            using var game = Play("11111.111/1.1111111/1111X1111/111...111/1H1111V11/111111111/1111.1111/111111111/111111111", "goal bluecube 900", seed, watched);
            var chance = new Randomness(seed);
            var story = "";
            for (var i = 0; i < 20; i++)
            {
                var booster = chance.Pick(BoosterKind.OfTheBar);
                story += booster == BoosterKind.Dice ? game.UseDice() : game.Use(booster, chance.Range(0, 9), chance.Range(0, 9));
                story += game.Tap(chance.Range(0, 9), chance.Range(0, 9));
                Check(game);
                story += Rows(game) + game.Score + " " + game.Frames + "\n";
            }
            return story;
        }
    }

    private static BoosterKind Named(string name) => BoosterKind.OfTheBar.Single(kind => kind.Item.ToString() == name);
}
