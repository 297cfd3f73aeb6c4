using ITimer = Lumo.Game.Core.Texts.ITimer;

namespace Lumo.Game.Tests.Data;

public class CountdownTests : WorldTest
{
    [Fact]
    public void Countdowns_tick_together_and_may_leave_while_they_do()
    {
        var log = new List<string>();
        var first = new Countdown("first", log);
        var last = new Countdown("last", log) { TicksLeft = 1 };
        foreach (var timer in new[] { first, last, first }) TimerHelper.Instance.RegisterTimer(timer);
        Seconds(2.5);
        Assert.Equal(["last", "first", "first"], log);
        TimerHelper.Instance.DeregisterTimer(first);
        Seconds(1);
        TimerHelper.Instance.RegisterTimer(first);
        Seconds(1.1);
        Assert.Equal(4, log.Count);
    }

    [Fact]
    public void One_that_fails_does_not_stop_the_others()
    {
        var log = new List<string>();
        TimerHelper.Instance.RegisterTimer(new Countdown("steady", log));
        TimerHelper.Instance.RegisterTimer(new Countdown("broken", null!));
        Seconds(2.5);
        Assert.Equal(["steady", "steady"], log);
        Assert.Equal(2, TakeFailures().Count);
    }

    private sealed class Countdown(string name, List<string> log) : ITimer
    {
        public int TicksLeft { get; set; } = 9;

        public void DecreaseTimeLeft()
        {
            log.Add(name);
            if (--TicksLeft == 0) TimerHelper.Instance.DeregisterTimer(this);
        }
    }
}
