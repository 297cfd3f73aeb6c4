using Lumo.Game.Data;
using Lumo.Game.Reminders;

namespace Lumo.Game.Tests.Backend;

/// <summary>The player leaves the game at different times of the day.</summary>
public class ReminderTests : WorldTest
{
    private const int Hour = 3600, Day = 24 * Hour;

    private readonly Device _device = new();

    public ReminderTests()
    {
        HalyardNativeTools.Instance = _device;
        InventoryHelper.Instance.SetInitialValues();
        LevelHelper.Instance.SaveOrUpdateLevel(30, 1000, 3);
        ChestHelper.Instance.UpdateLevelLumoChestId();
    }

    [Theory]
    [InlineData(12, 0, Day, 6 * Hour + 55 * 60)]
    [InlineData(18, 52, 0, 3 * 60)]
    [InlineData(23, 30, Day, 19 * Hour + 25 * 60)]
    [InlineData(2, 15, Day + 8 * Hour, 16 * Hour + 40 * 60)]
    public void Nobody_is_woken_and_the_bonus_comes_in_the_evening(int hour, int minute, int tomorrow, int bonus)
    {
        GoTo(hour, minute);
        Notifications.Prepare();
        Notifications.Prepare();
        Assert.Equal(tomorrow, Find(2));
        Assert.Equal(bonus, Find(13));
        Assert.Equal(_device.Reminders.Count, _device.Reminders.DistinctBy(static one => one.Id).Count());
        Assert.All(_device.Reminders, one => Assert.True(Time.Now.AddSeconds(one.Delay).Hour >= 10));
    }

    [Fact]
    public void Lives_are_announced_when_they_are_back()
    {
        for (var life = 0; life < 3; life++) LifeStatusHelper.Instance.UseLife();
        Notifications.Prepare();
        var left = LifeStatusHelper.Instance.CurrentLifeData().TimeLeft;
        Assert.Equal((0, left + 2 * 1800 + 10), (Find(0), Find(1)));
        for (var life = 0; life < 2; life++) LifeStatusHelper.Instance.UseLife();
        Step();
        Notifications.Prepare();
        Assert.Equal((left + 5, left + 4 * 1800 + 10), (Find(0), Find(1)));

        Step();
        ServerSwitches.HasReminders = false;
        Notifications.Prepare();
        Assert.Empty(_device.Reminders);
    }

    /// <summary>Seconds until a reminder, or 0.</summary>
    private int Find(int id) => _device.Reminders.Find(one => one.Id == id).Delay;

    private void GoTo(int hour, int minute)
    {
        var clock = (SteppedClock)World.Device;
        var target = new DateTime(2026, 1, 16, hour, minute, 0, DateTimeKind.Utc);
        clock.Pass(target - clock.UtcNow);
    }
}
