using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay;

public class FPSMeterTests : WorldTest
{
    private readonly FPSMeter _meter = new();

    public FPSMeterTests() => new SceneObject { _meter }.Enter();

    [Fact]
    public void It_counts_what_the_player_sees_and_nothing_while_the_player_is_away()
    {
        Assert.Equal((0, 0), (_meter.MinimumFps, _meter.AverageFps));
        Watch(seconds: 3, stepsForPicture: 1);
        Assert.Equal(0, _meter.SpikeCount);
        Watch(seconds: 3, stepsForPicture: 2);
        Assert.Equal((30, 60), (MathF.Round(_meter.MinimumFps), MathF.Round(_meter.MaximumFps)));
        Assert.InRange(_meter.AverageFps, 40, 50);
        var spikes = _meter.SpikeCount;
        Assert.InRange(spikes, 2, 3);

        World.Pause(true);
        ((SteppedClock)World.Device).Pass(TimeSpan.FromHours(1));
        World.Pause(false);
        Watch(seconds: 2, stepsForPicture: 1);
        Assert.Equal(spikes, _meter.SpikeCount);
    }

    private void Watch(int seconds, int stepsForPicture)
    {
        for (var step = 0; step < seconds * World.StepsPerSecond; step++)
        {
            Step();
            if (step % stepsForPicture == 0) World.Drawing.Pictures++;
        }
    }
}
