using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

public class TrustedClockTests : WorldTest
{
    private static readonly DateTime Noon = new(2026, 1, 15, 12, 0, 0, DateTimeKind.Utc);

    private SteppedClock Device => (SteppedClock)World.Device;

    // seconds by which the device's clock and the server's have moved since the last record; none without a server
    [Theory]
    [InlineData(-29, null, true)]
    [InlineData(-30, null, false)]
    [InlineData(99999, null, true)]
    [InlineData(0, -120, true)]
    [InlineData(0, -121, false)]
    [InlineData(1000, 101, true)]
    [InlineData(1000, 100, false)]
    [InlineData(0, 900, false)]
    public void Clocks_are_trusted_while_they_go_forwards_together(int device, int? server, bool trusted)
    {
        var before = new DoubleDate(Noon, server == null ? default : Noon);
        var after = new DoubleDate(Noon.AddSeconds(device), server is { } seconds ? Noon.AddSeconds(seconds) : default);
        Assert.Equal(trusted, DoubleDate.CompareWithDiff(before, after));
    }

    [Theory]
    [InlineData("0 1500000000", false, true)]
    [InlineData("1500000007 1500000000", true, true)]
    [InlineData("0 -62135596800", false, false)]
    public void Dates_are_stored_as_two_numbers(string text, bool online, bool offline)
    {
        var date = DoubleDate.Parse(text);
        Assert.Equal((online, offline, text), (date.IsOnlineDateSet, date.IsOfflineDateSet, date.AsString));
    }

    [Fact]
    public void A_text_that_is_no_date_counts_as_not_set() => Assert.True(DoubleDate.Parse("yesterday").IsNotSet);

    [Fact]
    public void The_servers_time_goes_on_with_the_device_and_never_back()
    {
        Assert.False(HalyardDateTime.Now.IsOnlineDateSet);
        HalyardDateTime.UpdateTime(Noon);
        Device.Pass(TimeSpan.FromMinutes(5));
        Assert.Equal(Noon.AddMinutes(5), HalyardDateTime.Now.OnlineDate);
        Device.SetDate(Device.UtcNow.AddHours(-1));
        Assert.Equal(Noon, HalyardDateTime.Now.OnlineDate);
        Assert.Equal(DoubleDate.ToUnixTime(Noon), HalyardDateTime.RecordedServerTime());
        HalyardDateTime.GoOffline();
        Assert.Equal((false, false), (HalyardDateTime.IsSet(), HalyardDateTime.Now.IsOnlineDateSet));
    }

    [Theory]
    [InlineData(0, 3600)]
    [InlineData(-600, 0)]
    [InlineData(1000, 0)]
    public void Unlimited_lives_end_when_the_device_was_set_against_the_server(int set, int left)
    {
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(DoubleDate.ToUnixTime(Noon) * 1000, null);
        LifeStatusHelper.Instance.AddUnlimitedLife(1);
        Device.SetDate(Device.UtcNow.AddSeconds(set));
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(DoubleDate.ToUnixTime(Noon) * 1000, null);
        Assert.Equal(left, LifeStatusHelper.Instance.GetUnlimitedLifeTime());
    }

    [Theory]
    [InlineData("2016-01-11 07:59", 0)]
    [InlineData("2016-01-11 08:00", 1)]
    [InlineData("2026-01-15 12:00", 523)]
    public void Weeks_begin_on_Monday_morning(string date, int week)
    {
        Device.SetDate(DateTime.Parse(date));
        Assert.Equal(week, HalyardDateTime.GetServerWeek());
    }

    [Fact]
    public void A_trick_is_pending_until_it_is_reported()
    {
        List<string> told = [];
        Assert.Equal([true, true, false, true], Enumerable.Range(0, 4).Select(_ => LifeHackHelper.PingFailed()));
        LevelHelper.Instance.SaveOrUpdateLevel(7, 1, 1);
        InventoryHelper.Instance.SetInitialValues();
        LifeHackHelper.Hacked(true);
        Assert.Equal((true, false), (LifeHackHelper.IsHacked, LifeHackHelper.NeedHackCheck));
        Device.Pass(TimeSpan.FromMinutes(5));
        Assert.True(LifeHackHelper.NeedHackCheck);
        LifeHackHelper.Restored();
        LifeStatusHelper.Instance.ResetLifeAfterHack();
        Assert.Equal(0, LifeStatusHelper.Instance.CurrentLifeData().LivesCount);
        for (var i = 0; i < 2; i++)
            LifeHackHelper.SendEvent((hack, restored) => told.Add($"{hack.Level} {hack.AmountOf(InventoryItemType.Coins)} {hack.AmountOf(InventoryItemType.Life)} {restored}"));
        Assert.Equal(["8 200 5 True"], told);
        Assert.False(LifeHackHelper.IsHacked);
    }
}
