using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Advertisements;

/// <summary>What the game knows of advertisements: how many videos a day may bring something, and what a player reads when one didn't.</summary>
public sealed class ADControl(IPush push) : IAdvertisements
{
    private const string KeyDay = "ADControl_DataTime", KeyHasServerTime = "BeServerHasWatchTime";
    private const int BannerPosition = 100;

    /// <summary>Pixels.</summary>
    private const int UsualBanner = 75, TallestBanner = 150;

    private static readonly IReadOnlyDictionary<WatchVideoType, string> Keys =
        Enum.GetValues<WatchVideoType>().ToDictionary(static type => type, static type => $"ADControlSaving_{type}_Time");

    private readonly WatchVideoConfig[] _configs = [.. UDataManager.All<WatchVideoConfig>()];

    /// <summary>The day whose videos are counted.</summary>
    private DateTime _today;

    public bool HasVideos => true;

    private static Preferences Preferences => World.Current.Preferences;

    /// <summary>False from the provider's own limit until the next day.</summary>
    private static bool BeServerHasWatchTime
    {
        get => Preferences.GetInt(KeyHasServerTime, 1) == 1;
        set => Preferences.Set(KeyHasServerTime, value ? 1 : 0);
    }

    public int GetWatchVideoRemanentTime(WatchVideoType type)
    {
        CheckNewDay();
        return BeServerHasWatchTime ? GetWatchVideoConfig(type)?.LeftAfter(Preferences.GetInt(Keys[type])) ?? 0 : 0;
    }

    public void ShowWatchVideo(WatchVideoType type, Answer<bool> ended)
    {
        if (RunningVideo.IsThere) ended.Give(false);
        else if (GetWatchVideoRemanentTime(type) < 1) Answer(AdPlayResultCode.Limit);
        else
        {
            EventSender.Listener?.Hear(PublisherLogs.Video(type));
            CameraHelper.BannerHeight = 0;
            RunningVideo.Begin(answer =>
            {
                push.HideBanner();
                push.ShowAdAndVideo(-(int)type, answer);
            }, result =>
            {
                BeServerHasWatchTime = result != AdPlayResultCode.Limit;
                Answer(result);
            });
        }

        void Answer(AdPlayResultCode result)
        {
            if (result == AdPlayResultCode.Success) Count(type);
            else if (ReminderOf(result) is { } reminder) TipsPanel.Create(Localization.Get(reminder));
            ended.Give(result == AdPlayResultCode.Success);
        }
    }

    // dialogs and the map ask for these while they are built: a provider that fails must not take them along

    public void ShowAD(AdMoment moment) => World.Current.Guard(() => push.ShowAdAndVideo((int)moment, new(static _ => { })), push);

    public void ShowBanner() => World.Current.Guard(() => push.ShowBanner(BannerPosition, new(isShown =>
    {
        var height = push.GetBannerHeight();
        CameraHelper.BannerHeight = !isShown ? 0 : height < 1 ? UsualBanner : Math.Min(height, TallestBanner);
    })), push);

    /// <summary>Asks for another game to tell of, and fetches its picture.</summary>
    /// <param name="showAction">Told once. There may be no game, and a game may have no picture.</param>
    public void GetGamePromotionData(int posId, Action<GameShowData?, Picture?> showAction)
    {
        if (GameShowData.Parse(push.GetGamePromotionData(posId), push.CallPushEvent) is [var promotion, ..]) Routine.InWorld(Show());
        else showAction(null, null);

        IEnumerator<Wait> Show()
        {
            Picture? icon = null;
            if (promotion.Icon.Length > 0)
                yield return Wait.For(DownloadManager.Instance.Fetch($"promotion_{promotion.Id}", promotion.Icon, path =>
                {
                    if (path != null && PictureFile.Read(File.ReadAllBytes(path)) is { } texture) icon = Picture.Whole(promotion.Title, texture);
                }));
            showAction(promotion, icon);
            push.SendGamePromotionLog(posId, promotion.Id);
        }
    }

    public static void ClickGamePromotionAD(GameShowData data, int id) => data.ClickEvt(id);

    private WatchVideoConfig? GetWatchVideoConfig(WatchVideoType type) => Array.Find(_configs, config => config.WatchType == $"{type}");

    private void Count(WatchVideoType type)
    {
        Preferences.Set(Keys[type], Preferences.GetInt(Keys[type]) + 1);
        if (GetWatchVideoConfig(type) is { Coins: > 0 } config) Reward.Give(InventoryItemType.Coins, config.Coins, coinsFly: false);
    }

    private static string? ReminderOf(AdPlayResultCode result) => result switch
    {
        AdPlayResultCode.SkippedForVip => null,
        AdPlayResultCode.Limit => Term.VideoWatchTimeEnough,
        AdPlayResultCode.Skipped => Term.VideoWatchSkip,
        _ => Term.VideoWatchFail,
    };

    private void CheckNewDay()
    {
        var now = World.Current.Device.Now;
        if (now.Date == _today) return;
        _today = now.Date;
        if (Preferences.GetText(KeyDay).Split(' ')[0] == now.ToString("d")) return;
        Preferences.Set(KeyDay, now.ToString());
        foreach (var key in Keys.Values) Preferences.Delete(key);
        BeServerHasWatchTime = true;
    }
}
