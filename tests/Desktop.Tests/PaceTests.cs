namespace Lumo.Desktop.Tests;

public class PaceTests
{
    /// <summary>The clock is read up to 0.3 ms too early or too late, as it happens where other programs run.</summary>
    [Theory]
    [InlineData(59.94, 1)]
    [InlineData(60, 1)]
    [InlineData(75, 0.8)]
    [InlineData(120, 0.5)]
    [InlineData(144, 0.4167)]
    [InlineData(165, 0.3636)]
    public void Each_picture_shows_the_game_as_much_further_as_the_last_one(double rate, double way)
    {
        const int seconds = 120;
        var (pace, chance) = (new Pace(), new Random(5));
        var (read, steps, shown, ways) = (0.0, 0, 0.0, new List<double>());
        for (var picture = 1; picture <= seconds * rate; picture++)
        {
            var now = picture / rate + (chance.NextDouble() - 0.5) * 0.0006;
            steps += pace.StepsAfter(now - read);
            read = now;
            ways.Add(steps + pace.Progress - shown);
            shown = steps + pace.Progress;
        }
        var jitter = way < 1 ? 0.04 : 0;
        // it needs a moment to know its screen
        Assert.All(ways.Skip((int)rate), passed => Assert.Equal(way, passed, jitter + 0.001));
        Assert.Equal(seconds * 60, steps, seconds * 60 * 0.002);
    }

    [Fact]
    public void After_a_halt_the_game_goes_on_where_it_was()
    {
        var pace = new Pace();
        Assert.Equal(6, pace.StepsAfter(20));
        Assert.Equal(1, pace.StepsAfter(1 / 60.0));
    }
}
