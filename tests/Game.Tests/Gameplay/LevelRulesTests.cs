using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay;

public class LevelRulesTests
{
    private const string Good = """
        moves 20
        stars 100 200 300
        goal crate 2
        goal redcube 5
        group 1 fills : yellow red blue
        group 2 : crate crate
        board
        1 1 1 1
        1 - - 1
        1 r r 2
        1 r r 2
        """;

    [Theory]
    [InlineData("", "", "")]
    [InlineData("1 1 1 1\n1 - - 1\n1 r r 2\n1 r r 2", "1 1 1 1 1 1 1 1 1 1", "the board is 10 cells wide")]
    [InlineData("1 1 1 1\n1 - - 1", "= = = =\n= = = =\n= = = =", "has the unknown tile 10")]
    [InlineData("1 r r 2", "= 1 1 1", "0 cells high")]
    [InlineData("1 r r 2\n1 r r 2", "1 1 r 1\n1 1 Soda4 1", "Soda at 2,0 has no room: cell 3,0 is not empty")]
    [InlineData("1 1 1 1\n1 - - 1", "1 - - 1\n1 GiantDuck - 1", "")]
    [InlineData("1 1 1 1\n1 - - 1", "1 - GiantDuck -\n1 GiantDuck - -", "GiantDuck at 2,3 has no room: the board ends there")]
    [InlineData("1 - - 1", "1 BlasterRedRight+direction:7+matchtype:1+capacity:5 1 1", "Voverez at 1,2 has no room")]
    [InlineData("1 - - 1", "1 BlasterRedRight+direction:3+matchtype:5 - 1", "the blaster at 1,2 aims nowhere|the blaster at 1,2 has no colour")]
    [InlineData("1 - - 1", "1 -+wall:a+order:1+matchtype:1 -+wall:b+order:1+matchtype:1 1", "two blasters or walls of a colour have the same order")]
    [InlineData("1 1 1 1\n1 - - 1", "1 - - 1\n1 Soda4+frame:1 - 1", "no cage or wall holds what stands at 1,2")]
    [InlineData("1 - - 1", "1 -+wall:a+capacity:x r+wall:a 1", "cell 1,2: |the wall at 2,2 has no colour")]
    [InlineData("1 - - 1", "3 Bubble wallred 1", "cell 0,2 draws from group 3, which is missing|cell 1,2 has the unknown tile 61|cell 2,2 has the unknown tile 222")]
    [InlineData("group 2 : crate crate", "group 12 : crate", "\"group12\" is no name of a group")]
    [InlineData("group 2 :", "group 2 when=duck<x barrel=r:1 : GiantDuck", "group2 holds GiantDuck, which needs more than one cell|is no condition")]
    [InlineData("moves 20", "moves 0", "there are no moves")]
    [InlineData("moves 20\nstars 100 200 300\n", "", "")]
    [InlineData("stars 100 200 300", "stars 100 300 200", "scores for the stars")]
    [InlineData("goal redcube 5", "goal crate 5\ngoal nonsense 1", "a goal is there twice")]
    [InlineData("goal redcube 5", "goal nonsense 5", "")]
    [InlineData("goal redcube 5", "goal soap 1\ngoal duck 1\ngoal vase 1", "there are 5 goals")]
    public void A_level_that_can_not_be_played_is_found_out(string part, string instead, string faults) =>
        Compare(faults, LevelRules.FindFaults(Level(part, instead)));

    [Theory]
    [InlineData("", "", "")]
    [InlineData("crate 2", "crate 3", "the goal \"crategoal\" asks for 3, but there are only 2")]
    [InlineData("crate 2", "nonsense 9", "nobody knows the goal \"nonsensegoal\"")]
    [InlineData("crate 2", "carrot 9", "the goal \"carrotgoal\" asks for 9, but there are only 0")]
    [InlineData("crate 2", "duck all", "the goal \"duckgoal\" asks for nothing")]
    [InlineData("crate 2", "bubble 2", "the goal \"bubblegoal\" asks for 2")]
    [InlineData("yellow red blue", "yellow blue", "the goal \"redcubegoal\" asks for 5, but there are only 4")]
    [InlineData("fills", "fills columns=0,1,2", "nothing falls into column 3 for certain")]
    [InlineData("1 - - 1", "1 VaseGreen .+bubble 1", "no green cubes come for what stands at 1,2|the bubble at 2,2 lies in a hole")]
    [InlineData("1 1 1 1\n1 - - 1", "1 - - 1\n1 ColoredSodaPurple - 1", "no purple cubes come for what stands at 1,2")]
    [InlineData("1 1 1 1\n1 - - 1", "1 Duck1 1 1\n1 MagicHat 1 1", "Duck at 1,3 can never fall past MagicHat at 1,2")]
    public void A_level_that_can_not_be_won_is_found_out(string part, string instead, string faults) =>
        Compare(faults, LevelReview.FindFaults(Level(part, instead)));

    /// <summary>Whatever a damaged file still tells is refused or can be played; nothing hangs and nothing fails.</summary>
    [Fact]
    public void Damaged_levels_do_no_harm()
    {
        var whole = new LevelDataMetaSerializer().Write(Level("", ""));
        var played = 0;
        for (var seed = 0ul; seed < 300; seed++)
        {
            var chance = new Randomness(seed);
            var damaged = whole.ToArray();
            for (var n = chance.Range(1, 4); n > 0; n--) damaged[chance.Range(4, damaged.Length)] = (byte)chance.Range(0, 256);
            try
            {
                using var game = new LevelGame(new LevelDataMetaSerializer().Read(damaged)!, 1, seed);
                var bot = new Bot(seed);
                while (game.State == GameState.Playing && game.Level.MovesUserPerformed < 5 && game.TapAs(bot)) { }
                Assert.Empty(game.Failures);
                played++;
            }
            catch (Exception e) when (e is DamagedMessageException or LevelFault) { }
        }
        Assert.InRange(played, 20, 280);
    }

    private static LevelMetaData Level(string part, string instead) =>
        LevelSource.Read("test", 1, part.Length == 0 ? Good : Good.Replace(part, instead, StringComparison.Ordinal));

    private static void Compare(string expected, IEnumerable<string> found)
    {
        var faults = string.Join('\n', found);
        if (expected.Length == 0) Assert.Empty(faults);
        else Assert.All(expected.Split('|'), part => Assert.Contains(part, faults));
    }
}
