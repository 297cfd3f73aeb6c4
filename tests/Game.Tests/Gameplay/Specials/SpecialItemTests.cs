using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay.Specials;

public class SpecialItemTests
{
    [Theory]
    [InlineData(4, "-")]
    [InlineData(5, "HV")]
    [InlineData(6, "HV")]
    [InlineData(7, "X")]
    [InlineData(8, "X")]
    [InlineData(9, "R")]
    public void Many_cubes_leave_a_special_item_where_they_were_tapped(int cubes, string left)
    {
        using var game = Boards.Play(new string('r', cubes).PadRight(9, 'y') + "/gbgbgbgbg", "goal redcube 9");
        game.Tap(3, 1);
        var tapped = Boards.Rows(game)[3];
        if (left == "-") Assert.Equal('o', tapped);
        else Assert.Contains(tapped, left);
        Assert.Equal((9 - cubes, 10 * cubes), (game.Level.Goals[0].Count, game.Score));
        Boards.Check(game);
    }

    /// <summary>What has gone is told by how many new cubes have come into each column. Each board has a pair, or it would be shuffled.</summary>
    [Theory]
    [InlineData("horizontal rocket", "yrbgg/gbHyr/yrygb", 2, 1, "11111", 250 + 40)]
    [InlineData("vertical rocket", "yrbgg/gbVyr/yrygb", 2, 1, "00300", 250 + 20)]
    [InlineData("rocket with nowhere to go", "y/y/H", 0, 0, "1", 250)]
    [InlineData("bomb", "yrbgrr/gbryry/yrXgbg/gybryr", 2, 1, "033300", 500 + 80)]
    [InlineData("bomb in a corner", "yrbb/gbry/Xryg", 0, 0, "2200", 500 + 30)]
    [InlineData("disco ball", "yrbgg/gbRyr/yrygb", 2, 1, "02101", 1000 + 30)]
    [InlineData("disco ball of a colour that is not there", "yyg/gPg/ygy", 1, 1, "010", 1000)]
    [InlineData("a rocket sets off a bomb", "yrbgyy/HbryXr/yrygbg", 0, 1, "111333", 250 + 40 + 500 + 60)]
    [InlineData("a bomb sets off another one later, which also hits what has fallen in by then",
        "ygybyy/yXryrb/ryXrgy/gyrgby", 1, 2, "344300", 2 * 500 + 120 + 30)]
    [InlineData("two rockets", "yrbgg/gbHVr/yrygb/ygbyr", 2, 2, "11411", 2 * 250 + 500 + 60)]
    [InlineData("a rocket and a bomb", "yrbgyrr/gbyrgyb/yrHXbgr/gybryrb/ybrgybr", 2, 2, "3555333", 750 + 750 + 250)]
    [InlineData("two bombs", "yrbgyrbb/gbyrgybr/yrbgyrbg/yrXXbgry/gybryrby/ybrgybrg/yrbgyrbg/gbyrgybr", 2, 4, "77777700", 1000 + 1000 + 400)]
    [InlineData("two disco balls take special items without a blast", "yrbgyrr/gbyrgXb/yrRGbgr", 2, 0, "3333333", 2000 + 8000 + 180)]
    [InlineData("a disco ball and a rocket pay three times", "yggggg/gbRHgy/yrygbg", 2, 1, "031100", 3 * 1250 + 2 * 1250 + 250 + 20)]
    [InlineData("a disco ball and a bomb", "ygggggy/gbyXRyg/yrygbgg/gbygygb/bygygyg", 4, 3, "3331100", 3 * 1500 + 2 * 1500 + 500 + 80)]
    public void Blasts(string _, string board, int x, int y, string goneByColumn, int score)
    {
        using var game = Boards.Play(board);
        Assert.True(game.Tap(x, y));
        Assert.Equal(goneByColumn, NewCubes(game));
        Assert.Equal(score, game.Score);
        Boards.Check(game);
    }

    [Fact]
    public void Games_full_of_special_items_stay_whole_and_go_the_same_way_whoever_looks()
    {
        const int games = 24;
        Parallel.For(1, games + 1, seed => Assert.Equal(Run((ulong)seed, watched: false), Run((ulong)seed, watched: true)));

        static string Run(ulong seed, bool watched)
        {
            const string board = "1H11.11V1/1111X1111/1.11X1111/11R...1G1/1111V1111/1X11HR111/1111.1111/1G11H1X11/Y11111111";
            using var game = Boards.Play(board, "goal bluecube 900", seed, watched, "y*12 r*12 b*12 bomb*2 DiscoBallColor1 DiscoBallColor2");
            var chance = new Randomness(seed);
            var story = "";
            for (var i = 0; i < 25; i++)
            {
                var grid = game.Level.CurrentGrid;
                var specials = grid.WalkOnExistings().Where(cell => cell.CurrentItem is SpecialItem).ToList();
                var cell = specials.Count > 0 && chance.Value < 0.7f ? chance.Pick(specials) : grid[chance.Range(0, 9), chance.Range(0, 9)];
                game.Tap(cell.X, cell.Y);
                Boards.Check(game);
                story += Boards.Rows(game) + game.Score + " " + game.Frames + "\n";
            }
            return story;
        }
    }

    private static string NewCubes(LevelWorkshop.Games.LevelGame game)
    {
        var rows = Boards.Rows(game).Split('/');
        return string.Concat(Enumerable.Range(0, rows[0].Length).Select(x => rows.Count(row => row[x] == 'o')));
    }
}
