using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

public class LifeTests : WorldTest
{
    private readonly SteppedClock _clock;
    private readonly Videos _videos = new();

    public LifeTests() : this(new SteppedClock()) { }

    private LifeTests(SteppedClock clock) : base(new WorldOptions { Device = clock, Log = _ => { } })
    {
        _clock = clock;
        Neighbours.Advertisements = _videos;
        InventoryHelper.Instance.SetInitialValues();
        Lives.CurrentLifeData();
    }

    private static LifeStatusHelper Lives => LifeStatusHelper.Instance;

    [Theory]
    [InlineData(2, 100, 2, 1700, 0)]
    [InlineData(2, 1799, 2, 1, 0)]
    [InlineData(2, 1800, 3, 1800, 1)]
    [InlineData(3, 3700, 5, 1700, 2)]
    [InlineData(4, 5 * 1800 + 60, 5, 1740, 5)]
    [InlineData(5, 5000, 5, 1800, 0)]
    public void Lives_come_back_by_half_hours(int before, int seconds, int after, int timeLeft, int earned)
    {
        Spend(5 - before);
        Pass(seconds);
        Assert.Equal(new LifeData(timeLeft, after), Lives.CurrentLifeData());
        Assert.Equal(earned, OnceDataHelper.Instance.FindValue("life_in"));
    }

    [Fact]
    public void A_level_costs_a_life_until_there_is_none()
    {
        Pass(1000);
        Spend(5);
        Assert.False(Lives.UseLife());
        // as after a new start of the program
        Lives.ReInit();
        Assert.Equal(new LifeData(1800, 0), Lives.CurrentLifeData());
        Lives.IncreaseLife(syncNow: true);
        Assert.Equal(1, InventoryHelper.Instance.GetItemAmount(InventoryItemType.Life));
        Lives.Refill();
        Lives.IncreaseLife(syncNow: true);
        Assert.Equal(5, Lives.GetNumberOfLives());
    }

    [Fact]
    public void Unlimited_lives_end_in_time_and_can_be_bought_again()
    {
        Spend(3);
        for (var purchase = 0; purchase < 2; purchase++)
        {
            Lives.AddUnlimitedLife(2);
            Assert.Equal(7200, Lives.GetUnlimitedLifeTime());
            Assert.Equal(7202, InventoryHelper.Instance.GetItemAmount(InventoryItemType.UnlimitedLife));
            Spend(1);
            Assert.Equal(5, Lives.GetNumberOfLives());
            Pass(7200);
            Assert.Equal(0, Lives.GetUnlimitedLifeTime());
            Spend(1);
            Assert.Equal(4, Lives.GetNumberOfLives());
        }
        Lives.AddUnlimitedLife(1);
        Pass(600);
        Lives.AddUnlimitedLife(1);
        Assert.Equal(6600, Lives.GetUnlimitedLifeTime());
        Lives.UpdateUnlimitedLifeFromBackend(0, nonSynced: false);
        Assert.Equal(0, Lives.GetUnlimitedLifeTime());
    }

    [Theory]
    [InlineData(3, 2, 600, 2, 2, 5)]
    [InlineData(3, 2, 100, 2, 0, 0)]
    [InlineData(4, 6, 600, 9, 0, 0)]
    [InlineData(4, 3, 600, 9, 3, 5)]
    [InlineData(3, 2, 600, 0, 0, 5)]
    public void Lives_are_donated_while_there_is_room_and_something_to_watch(int lives, int inInbox, int seconds, int videos, int donated, int periods)
    {
        Spend(5 - lives);
        for (var i = 0; i < inInbox; i++) InboxDAO.Instance.AddEntry("Mirelle", i.ToString(), 1, 0);
        _videos.LifeVideosLeft = videos;
        Pass(seconds);
        Lives.CurrentLifeData();
        Assert.Equal(inInbox + donated, InboxDAO.Instance.GetCount());
        Assert.Equal(periods, OnceDataHelper.Instance.FindValue("lifedonate_in"));
    }

    [Fact]
    public void A_life_that_is_donated_right_after_others_arrives_too()
    {
        Spend(5);
        _videos.LifeVideosLeft = 2;
        foreach (var seconds in new[] { 359, 1 })
        {
            Pass(seconds);
            Lives.CurrentLifeData();
        }
        Assert.Equal(3, InboxDAO.Instance.GetCount());
    }

    [Theory]
    [InlineData(0, 3700, 2, true)]
    [InlineData(0, 3700, 3, false)]
    [InlineData(0, 100, 0, true)]
    [InlineData(1500, 100, 1, true)]
    public void The_server_counts_how_many_lives_can_have_come_back(int passedBefore, int seconds, int earned, bool possible)
    {
        Spend(5);
        Pass(passedBefore);
        var server = DateTime.UnixEpoch.AddDays(20000);
        Tell(server);
        _clock.SetDate(_clock.UtcNow.AddSeconds(earned * 1800));
        Assert.Equal(earned, Lives.CurrentLifeData().LivesCount);
        Assert.Equal(possible, Lives.CheckEarnedLifeCountIsValid(Milliseconds(server.AddSeconds(seconds))));
        Tell(server.AddSeconds(seconds));
        Assert.True(Lives.CheckEarnedLifeCountIsValid(Milliseconds(server.AddSeconds(seconds))));

        static void Tell(DateTime time) => HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(Milliseconds(time), null);
        static long Milliseconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;
    }

    private static void Spend(int lives)
    {
        for (var i = 0; i < lives; i++) Assert.True(Lives.UseLife());
    }

    private void Pass(int seconds) => _clock.Pass(TimeSpan.FromSeconds(seconds));

    private sealed class Videos : IAdvertisements
    {
        public int LifeVideosLeft { get; set; }

        public int GetWatchVideoRemanentTime(WatchVideoType type) => type == WatchVideoType.LifeDonate ? LifeVideosLeft : 0;
    }
}
