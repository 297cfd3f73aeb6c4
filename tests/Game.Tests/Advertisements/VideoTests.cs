using Lumo.Game.Advertisements;
using Lumo.Game.Data;

namespace Lumo.Game.Tests.Advertisements;

/// <summary>Videos that bring the player something, with a provider that can do anything.</summary>
public class VideoTests : WorldTest
{
    private readonly SteppedClock _clock;
    private readonly Provider _provider = new();
    private readonly List<bool> _answers = [];

    public VideoTests() : this(new SteppedClock()) { }

    private VideoTests(SteppedClock clock) : base(new WorldOptions { Device = clock, Log = _ => { } })
    {
        _clock = clock;
        Neighbours.Advertisements = new ADControl(_provider);
        UserSettings.Instance.SetMusicEnabled(true);
        UserSettings.Instance.CreateAudio(new AudioLibrary(_ => null));
    }

    private static int Left => Neighbours.Advertisements.GetWatchVideoRemanentTime(WatchVideoType.FirstFreeRevive);

    [Theory]
    [InlineData(AdPlayResultCode.Success, true, 2)]
    [InlineData(AdPlayResultCode.SkippedForVip, false, 3)]
    [InlineData(AdPlayResultCode.CoolDown, false, 3)]
    [InlineData(AdPlayResultCode.Limit, false, 0)]
    [InlineData(AdPlayResultCode.Skipped, false, 3)]
    [InlineData(AdPlayResultCode.Unknown, false, 3)]
    public void Taps_and_music_wait_for_the_end_and_only_the_first_answer_counts(AdPlayResultCode result, bool isWatched, int left)
    {
        Watch();
        Watch();
        Assert.Equal([false], _answers);
        Assert.Equal((-4, true, false, true), (_provider.Position, IsBlocked, AudioManager.MusicEnabled, UserSettings.Instance.IsMusicEnabled()));
        // providers have threads of their own
        Elsewhere(() => _provider.Ended!(result));
        Step();
        _provider.Ended!(AdPlayResultCode.Success);
        Assert.Equal([false, isWatched], _answers);
        Assert.Equal((left, false, true), (Left, IsBlocked, AudioManager.MusicEnabled));
    }

    [Fact]
    public void A_provider_that_fails_or_never_answers_holds_nobody_up()
    {
        _provider.IsBroken = true;
        Watch();
        Neighbours.Advertisements.ShowAD(AdMoment.Loss);
        Assert.Equal(2, TakeFailures().Count);
        _provider.IsBroken = false;
        Watch();
        Step();
        _clock.Pass(TimeSpan.FromMinutes(3));
        Step(2);
        _provider.Ended!(AdPlayResultCode.Success);
        Assert.Equal([false, false], _answers);
        Assert.Equal((3, false, true), (Left, IsBlocked, AudioManager.MusicEnabled));
    }

    [Fact]
    public void Each_day_has_its_videos_and_a_request_beyond_them_is_answered()
    {
        for (var video = 0; video < 4; video++)
        {
            _provider.Ended = null;
            Watch();
            _provider.Ended?.Invoke(AdPlayResultCode.Success);
        }
        Assert.Equal([true, true, true, false], _answers);
        Assert.Equal((0, false), (Left, IsBlocked));
        // a new start of the program brings no more of them
        Neighbours.Advertisements = new ADControl(_provider);
        Assert.Equal(0, Left);
        _clock.Pass(TimeSpan.FromDays(1));
        Assert.Equal(3, Left);
    }

    [Fact]
    public void A_banner_takes_its_room_until_a_video_comes()
    {
        Neighbours.Advertisements.ShowBanner();
        Assert.Equal(0.5f, CameraHelper.Banner, 3);
        Watch();
        Assert.Equal(0, CameraHelper.Banner);
    }

    private static bool IsBlocked => InputRules.All.Any(static rule => rule.BlocksAll);

    private void Watch() => Neighbours.Advertisements.ShowWatchVideo(WatchVideoType.FirstFreeRevive, new(_answers.Add));

    private sealed class Provider : IPush
    {
        public int Position { get; private set; }
        public Action<AdPlayResultCode>? Ended { get; set; }
        public bool IsBroken { get; set; }

        public void ShowAdAndVideo(int position, Answer<AdPlayResultCode> ended)
        {
            if (IsBroken) throw new InvalidOperationException("No film in the box.");
            (Position, Ended) = (position, ended.Give);
        }

        public void ShowBanner(int position, Answer<bool> shown) => shown.Give(true);
        public void HideBanner() { }
        public int GetBannerHeight() => 64;
    }
}
