namespace Lumo.Game.Data;

/// <summary>
/// What is known of tricks with the lives' clock. When the backend asks for it, each of its answers is used to check
/// whether more lives came back than time has passed.
/// </summary>
public static class LifeHackHelper
{
    /// <summary>Minutes after which a trick that is still pending is checked again.</summary>
    private const int HackCheckInterval = 5;

    private const int MaxPingTryCount = 3;

    private static readonly WorldValue<State> _state = new(() => new State());

    /// <summary>The backend wants the check.</summary>
    public static ref bool FeatureFlagLifeHack => ref Current.Wanted;

    /// <summary>A trick was found and has not been dealt with yet.</summary>
    public static bool IsHacked => Current.Hack != null;

    /// <summary>The backend's state has replaced the one that was won by the trick.</summary>
    public static bool IsRestored => Current.Restored;

    /// <summary>Nothing of the player should be sent until the check is through.</summary>
    public static bool WaitHackCheck =>
        FeatureFlagLifeHack && HalyardDateTime.RecordedServerTime() != 0 && (IsHacked || !Current.PongReceived);

    public static bool NeedHackCheck => IsHacked && Time.Running - Current.HackedAt >= HackCheckInterval * 60;

    private static State Current => _state.Value;

    public static void PingSent() => Current.PongReceived = false;

    /// <summary>True when another attempt is worth while.</summary>
    public static bool PingFailed()
    {
        Current.PongReceived = false;
        if (++Current.FailedPings < MaxPingTryCount) return true;
        Current.FailedPings = 0;
        return false;
    }

    /// <summary>The result of a check.</summary>
    public static void Hacked(bool hacked)
    {
        Current.FailedPings = 0;
        if (!hacked)
        {
            Reset();
            return;
        }
        Current.Restored = false;
        Current.HackedAt = Time.Running;
        var league = ChampionsLeagueHelper.Instance;
        Current.Hack = new LifeHackData(
            LevelHelper.Instance.NextLevel,
            league.IsInChampionsLeague ? league.LevelNo : 0,
            InventoryDao.Instance.FindAll());
    }

    public static void Restored() => Current.Restored = true;

    [ForgetsPlayer]
    public static void Reset()
    {
        Current.Hack = null;
        Current.PongReceived = true;
        Current.Restored = false;
    }

    /// <summary>The trick is dealt with.</summary>
    /// <param name="report">Tells those who balance the game what the player had, and whether the backend's state has replaced it.</param>
    public static void SendEvent(Action<LifeHackData, bool> report)
    {
        if (Current.Hack is { } hack) report(hack, IsRestored);
        Reset();
    }

    private sealed class State
    {
        public bool Wanted, Restored, PongReceived;
        public LifeHackData? Hack;
        public int FailedPings;
        public float HackedAt;
    }
}
