using Lumo.Game.Data;

namespace Lumo.Game.Reports;

/// <summary>Points on a player's way that tell whether the game is liked.</summary>
public static class Milestones
{
    private const string KeyInstallDate = "InstallDate", KeyDaysRetention = "DaysRetention";
    private const int HoursOfDay = 24;

    private static readonly WorldValue<bool> _didSendInitLogin = new();

    private static SimpleDbPropertyDao Properties => SimpleDbPropertyDao.Instance;

    private static double HoursSinceInstall =>
        (Time.UtcNow - DateTimeExtensions.FromUnixTimeMiliseconds(Properties.FindNumberByKey(KeyInstallDate))).TotalHours;

    /// <summary>The program has started. The first time is kept: the others are measured from it.</summary>
    public static void GameStarted()
    {
        if (Properties.FindValueByKey(KeyInstallDate) == null) Properties.UpdateOrCreateValueByKey(KeyInstallDate, DateTimeExtensions.NowInTotalSeconds() * 1000);
        Reach("LOGIN");
        if (UserIdHelper.Instance.UserId > 0) LoggedIn();
    }

    /// <summary>The player has an account, told once in each run.</summary>
    public static void LoggedIn()
    {
        if (_didSendInitLogin.Value) return;
        _didSendInitLogin.Value = true;
        Reach("INIT_LOGIN");
    }

    /// <summary>Tells of players who come back on the days after the first one.</summary>
    public static void LevelStarted()
    {
        if (EventSender.Listener == null) return;
        var marks = Properties.FindValueByKey(KeyDaysRetention) ?? "";
        switch ((int)(HoursSinceInstall / HoursOfDay), marks.Length)
        {
            case (1, 0):
                Reach("D1_RETENTION");
                Mark("1");
                break;
            case (2, 1):
                Mark("1");
                break;
            case (3, < 3):
                Reach("D3_RETENTION");
                if (marks.Length == 2) Reach("THREE_DAYS_RETENTION");
                Mark("111");
                break;
        }

        void Mark(string more) => Properties.UpdateOrCreateValueByKey(KeyDaysRetention, marks + more);
    }

    /// <summary>Tells of the first win of some levels, once for each player.</summary>
    public static void LevelWon(int levelNo)
    {
        if (levelNo is not (1 or 5 or 15 or 30 or 45) || EventSender.Listener == null) return;
        var level = levelNo.ToString();
        if (OnceDataHelper.Instance.IsCompleted("LevelCompleted_" + level)) return;
        Reach($"LEVEL_{level}_END");
        OnceDataHelper.Instance.CompleteKey("LevelCompleted_" + level);
    }

    /// <summary>Tells of players who come far in their first two days.</summary>
    public static void LevelEnded(int levelNo)
    {
        if (levelNo == 25 && HoursSinceInstall < 2 * HoursOfDay) Reach("D1_LEVEL25_END");
    }

    /// <summary>The player has asked the team for lives.</summary>
    public static void LifeAsked() => Reach("LIFE_ASK");

    public static void TeamJoined() => Reach("TEAM_JOIN");

    private static void Reach(string name) => EventSender.Listener?.Hear(new Report("Milestone", null, null, Report.Player, name, null, null));
}
