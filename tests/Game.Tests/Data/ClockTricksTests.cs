using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

/// <summary>
/// What the device's clock does to lives and to the daily bonus, by itself and in the hands of a player. Time can
/// "pass", the clock can be "set" to another date (UTC) or "zone", and the player can "leave" the game or "look" at
/// the lives several times.
/// </summary>
public class ClockTricksTests : WorldTest
{
    private readonly SteppedClock _clock;

    public ClockTricksTests() : this(new SteppedClock()) { }

    private ClockTricksTests(SteppedClock clock) : base(new WorldOptions { Device = clock, Log = _ => { } }) => _clock = clock;

    private static LifeStatusHelper Lives => LifeStatusHelper.Instance;

    [Theory]
    [InlineData("2026-01-15 12:00", "pass 00:29:59", 2, 1, false)]
    [InlineData("2026-01-15 12:00", "pass 01:10:00", 4, 1200, false)]
    // forwards: nothing here knows better, so lives and bonus come
    [InlineData("2026-01-15 12:00", "set 2026-01-15 13:10", 4, 1200, false)]
    [InlineData("2026-01-15 12:00", "set 2099-01-15 12:00", 5, 1800, true)]
    // backwards: no life comes until the clock has caught up, or until it is clear that it won't soon
    [InlineData("2026-01-15 12:00", "set 2026-01-15 11:00", 2, 0, false)]
    [InlineData("2026-01-15 12:00", "set 2026-01-15 11:00, pass 01:20:00", 2, 600, false)]
    [InlineData("2026-01-15 12:00", "pass 00:10:00, leave, set 2026-01-15 09:00, look 3", 2, 0, false)]
    [InlineData("2026-01-15 12:00", "pass 00:10:00, leave, set 2026-01-15 09:00, look 4", 2, 1200, false)]
    [InlineData("2026-01-15 12:00", "pass 00:10:00, leave, set 2026-01-15 09:00, look 4, pass 00:20:00", 3, 1800, false)]
    // there and back again: what came stays, and the next life waits
    [InlineData("2026-01-15 12:00", "set 2026-01-15 13:00, look 1, set 2026-01-15 12:00", 4, 0, false)]
    // a journey changes the local date, not the lives
    [InlineData("2026-01-15 12:00", "zone 13, pass 00:10:00", 2, 1200, true)]
    [InlineData("2026-01-15 12:00", "zone -11, pass 00:10:00", 2, 1200, false)]
    // midnight, the turn of the year, leap days
    [InlineData("2026-01-15 23:59", "pass 00:02:00", 2, 1680, true)]
    [InlineData("2025-12-31 23:50", "pass 00:20:00", 2, 600, true)]
    [InlineData("2025-01-01 10:00", "pass 365.00:00:00", 5, 1800, true)]
    [InlineData("2028-02-28 23:50", "pass 00:20:00", 2, 600, true)]
    [InlineData("2028-02-29 10:00", "pass 366.00:00:00", 5, 1800, true)]
    public void Two_lives_and_a_bonus_just_taken(string begin, string happens, int lives, int timeLeft, bool bonus)
    {
        _clock.SetDate(Date(begin));
        InventoryHelper.Instance.SetInitialValues();
        LevelHelper.Instance.SaveOrUpdateLevel(25, 1, 1);
        Assert.True(DailyBonusHelper.Instance.IsDailyBonusAvailable());
        DailyBonusHelper.Instance.ClaimDailyBonusClicked(InventoryItemType.Hammer, 1);
        for (var life = 0; life < 3; life++) Lives.UseLife();

        Happen(happens);
        Assert.Equal(new LifeData(timeLeft, lives), Lives.CurrentLifeData());
        Assert.Equal(bonus, DailyBonusHelper.Instance.IsDailyBonusAvailable());
    }

    [Theory]
    [InlineData("pass 00:20:00", 2400)]
    [InlineData("set 2026-01-15 12:20", 2400)]
    [InlineData("pass 00:20:00, set 2026-01-15 10:00", 2402)]
    [InlineData("set 2026-01-15 13:00", 0)]
    public void An_hour_of_unlimited_lives_gets_no_longer(string happens, int left)
    {
        _clock.SetDate(Date("2026-01-15 12:00"));
        Lives.AddUnlimitedLife(1);
        Happen(happens);
        Assert.Equal(left, Lives.GetUnlimitedLifeTime());
    }

    [Fact]
    public void An_hour_that_is_bought_after_the_clock_went_back_is_worth_an_hour()
    {
        _clock.SetDate(Date("2026-01-15 12:00"));
        Lives.AddUnlimitedLife(1);
        Happen("set 2026-01-15 04:00, pass 03:00:00");
        Assert.Equal(0, Lives.GetUnlimitedLifeTime());
        Lives.AddUnlimitedLife(1);
        Assert.Equal(3600, Lives.GetUnlimitedLifeTime());
    }

    private void Happen(string steps)
    {
        foreach (var step in steps.Split(", "))
        {
            var (what, how) = (step.Split(' ')[0], step[(step.IndexOf(' ') + 1)..]);
            switch (what)
            {
                case "pass": _clock.Pass(TimeSpan.Parse(how)); break;
                case "set": _clock.SetDate(Date(how)); break;
                case "zone": _clock.SetZone(TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(int.Parse(how)), null, null)); break;
                case "leave": Lives.SaveBeforeFocus(); break;
                case "look":
                    for (var i = int.Parse(how); i > 0; i--) Lives.CurrentLifeData();
                    break;
            }
        }
    }

    private static DateTime Date(string text) => DateTime.Parse(text);
}
