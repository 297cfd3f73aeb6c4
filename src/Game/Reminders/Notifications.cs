using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Social;

namespace Lumo.Game.Reminders;

/// <summary>
/// Asks the device to remind the player of the game while it is away: when lives are back, when something can be opened, and
/// before something ends. Nobody is woken: nothing is said between midnight and ten in the morning.
/// </summary>
public static class Notifications
{
    private const int OneHour = 3600, OneDay = 24 * OneHour, FirstHour = 10, Soon = 60;

    /// <summary>So long the same chest is not spoken of again.</summary>
    private const int Pause = OneDay + Soon;

    /// <summary>The daily bonus waits from five to seven in the evening on.</summary>
    private const int BonusSecond = 18 * OneHour + 55 * 60;

    private static readonly WorldValue<int> _lastFrame = new(-1);

    private static DateTime Now => Time.Now;

    private static int HighestLevel => LevelHelper.Instance.GetHighestLevelUserWon();

    /// <summary>The player leaves. What was asked before is forgotten.</summary>
    public static void Prepare()
    {
        if (_lastFrame.Value == Time.Frame) return;
        _lastFrame.Value = Time.Frame;
        HalyardNativeTools.Instance.CancelNotifications();
        if (!ServerSwitches.HasReminders) return;
        RemindOfDays();
        RemindOfLives();
        SetAskLifeNotifications();
        if (HighestLevel >= SocialHelper.FirstLevel) RemindOfChests();
        var bonus = BonusSecond - (Now.Hour * OneHour + Now.Minute * 60);
        if (bonus < 1 || !DailyBonusHelper.Instance.IsDailyBonusAvailable()) bonus += OneDay;
        Remind(13, Term.NotifDailyBonus, bonus, title: Term.NotifDailyBonusTitle);
        RemindOfEvents();
    }

    private static void RemindOfDays()
    {
        foreach (var (id, days, term) in (ReadOnlySpan<(int, int, string)>)
                 [
                     (2, 1, Term.NotifDay1), (3, 2, Term.NotifDay2), (4, 3, Term.NotifDay3), (5, 7, Term.NotifDay7), (8, 14, Term.NotifDay7), (9, 28, Term.NotifDay7),
                 ])
        {
            // the daily bonus speaks at that time
            if (days > 1 || Now is not { Hour: 18, Minute: >= 50 }) RemindByDay(id, term, days * OneDay);
        }
    }

    private static void RemindOfLives()
    {
        var lives = LifeStatusHelper.Instance;
        if (lives.GetUnlimitedLifeTime() is > 0 and var unlimited)
        {
            if (unlimited >= 2 * OneHour + 6) RemindIfAwake(10, Term.NotifUnlimitedLives, unlimited - 2 * OneHour);
            return;
        }
        var (timeLeft, count) = lives.CurrentLifeData();
        if (count >= LifeStatusHelper.MaximumLifes) return;
        RemindIfAwake(1, Term.NotifAllLives, timeLeft + lives.CurrentFillDuration * (LifeStatusHelper.MaximumLifes - 1 - count) + 10);
        if (count == 0) RemindIfAwake(0, Term.NotifFirstLife, timeLeft + 5);
    }

    /// <summary>The team can be asked for lives again.</summary>
    public static void SetAskLifeNotifications()
    {
        if (HighestLevel < SocialHelper.FirstLevel || !FastPropertiesHelper.Instance.IsInSocialTeam) return;
        var wait = FastPropertiesHelper.Instance.GetAskLifeAvailableTime() - Now.TotalSeconds();
        if (wait > 0) RemindIfAwake(7, Term.NotifAskLife, wait);
    }

    /// <summary>One of the things that can be opened, in an order that chance turns round.</summary>
    private static void RemindOfChests()
    {
        (string Key, Func<bool> Tell)[] kinds =
        [
            ("InboxNotificationKey", static () => LifeStatusHelper.Instance.CurrentLifeData().LivesCount == 0 && InboxDAO.Instance.GetCount() > 0
                && RemindIfAwake(10, Term.NotifInboxLife, Soon)),
            ("StarNotificationKey", static () => InventoryHelper.Instance.GetItemAmount(InventoryItemType.Stars) >= ChestHelper.StarChestCollectCount
                && RemindByDay(12, Term.NotifStarChest, Soon)),
            ("LumoNotificationKey", static () => !ChampionsLeagueHelper.Instance.IsInChampionsLeague && ChestHelper.Instance.UserHasLumoChest()
                && RemindByDay(11, Term.NotifLumoChest, Soon)),
        ];
        if (Chance.Looks.Value >= 0.5f) Array.Reverse(kinds);
        var (properties, now) = (SimpleDbPropertyDao.Instance, Now.TotalSeconds());
        foreach (var (key, tell) in kinds)
        {
            // one far ahead comes from a clock that was turned back
            if (properties.FindNumberByKey(key) is var until && until >= now && until <= now + OneDay || !tell()) continue;
            properties.UpdateOrCreateValueByKey(key, now + Pause);
            return;
        }
    }

    private static void RemindOfEvents()
    {
        var events = GeneralEventManager.Instance;
        if (events.TeamChest is { Duration: > 0, DisplayState: TeamChestState.Open } chest)
            RemindBeforeEnd(14, Term.NotifTeamChest1H, Term.NotifTeamChest1HTitle, chest.Duration, OneHour);
        if (events.StarTournament is { Duration: > 0, Status: StarTournamentStatus.Joined } stars)
        {
            RemindBeforeEnd(15, Term.NotifStarTournament1H, Term.NotifStarTournament1HTitle, stars.Duration, OneHour);
            RemindBeforeEnd(16, Term.NotifStarTournamentEnd, Term.NotifStarTournamentEndTitle, stars.Duration);
        }
        if (ChampionsLeagueHelper.Instance is { IsInChampionsLeague: true, Duration: > 0 } league)
        {
            RemindBeforeEnd(17, Term.NotifChampionsLeague2D, Term.NotifChampionsLeague2DTitle, league.Duration, 2 * OneDay);
            RemindBeforeEnd(18, Term.NotifChampionsLeagueEnd, Term.NotifChampionsLeagueEndTitle, league.Duration);
        }
        if (events.TeamTournament is { Duration: > 0, Status: TeamTournamentStatus.Joined } teams)
        {
            RemindBeforeEnd(19, Term.NotifTeamTournament24H, Term.NotifTeamTournament24HTitle, teams.Duration, OneDay);
            RemindBeforeEnd(20, Term.NotifTeamTournament1H, Term.NotifTeamTournament1HTitle, teams.Duration, OneHour);
            RemindBeforeEnd(21, Term.NotifTeamTournamentEnd, Term.NotifTeamTournamentEndTitle, teams.Duration);
        }
    }

    /// <param name="duration">Seconds until the end.</param>
    /// <param name="before">Seconds before the end; 0 tells of the end itself.</param>
    private static void RemindBeforeEnd(int id, string term, string title, long duration, int before = 0)
    {
        var delay = duration + 5 - before;
        if (delay <= 0) return;
        // in the morning the last hour is over
        if (before == OneHour) RemindIfAwake(id, term, delay, title);
        else RemindByDay(id, term, delay, title);
    }

    /// <summary>Leaves it out at night.</summary>
    private static bool RemindIfAwake(int id, string term, long delay, string? title = null)
    {
        if (Now.AddSeconds(delay).Hour < FirstHour) return false;
        Remind(id, term, delay, title);
        return true;
    }

    /// <summary>Waits for the morning.</summary>
    private static bool RemindByDay(int id, string term, long delay, string? title = null)
    {
        var hour = Now.AddSeconds(delay).Hour;
        Remind(id, term, delay + Math.Max(0, FirstHour - hour) * OneHour, title);
        return true;
    }

    private static void Remind(int id, string term, long delay, string? title = null) => HalyardNativeTools.Instance.CreateLocalNotification(
        id, (int)delay, Localization.Get(term), title == null ? "" : Localization.Get(title), useSound: false, useVibration: false);
}
