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
    public static bool FeatureFlagLifeHack
    {
        get => Now.Wanted;
        set => Now.Wanted = value;
    }

    /// <summary>A trick was found and has not been dealt with yet.</summary>
    public static bool IsHacked => Now.Hack != null;

    /// <summary>The backend's state has replaced the one that was won by the trick.</summary>
    public static bool IsRestored
    {
        get => Now.Restored;
        set => Now.Restored = value;
    }

    /// <summary>Nothing of the player should be sent until the check is through.</summary>
    public static bool WaitHackCheck =>
        FeatureFlagLifeHack && HalyardDateTime.RecordedServerTime() != 0 && (IsHacked || !Now.PongReceived);

    public static bool NeedHackCheck => IsHacked && Time.Running - Now.HackedAt >= HackCheckInterval * 60;

    private static State Now => _state.Value;

    public static void PingSent() => Now.PongReceived = false;

    /// <summary>True when another attempt is worth while.</summary>
    public static bool PingFailed()
    {
        Now.PongReceived = false;
        if (++Now.FailedPings < MaxPingTryCount) return true;
        Now.FailedPings = 0;
        return false;
    }

    /// <summary>The result of a check.</summary>
    public static void Hacked(bool hacked)
    {
        Now.FailedPings = 0;
        if (!hacked)
        {
            Reset();
            return;
        }
        Now.Restored = false;
        Now.HackedAt = Time.Running;
        var league = ChampionsLeagueHelper.Instance;
        Now.Hack = new LifeHackData(
            LevelHelper.Instance.GetHighestLevelUserWon() + 1,
            league.IsInChampionsLeague ? league.LevelNo : 0,
            InventoryDao.Instance.FindAll());
    }

    public static void Restored() => Now.Restored = true;

    public static void Reset()
    {
        Now.Hack = null;
        Now.PongReceived = true;
        Now.Restored = false;
    }

    /// <summary>Reports the trick. With that it is dealt with.</summary>
    public static void SendEvent()
    {
        if (Now.Hack is { } hack) Neighbours.Services.SendLifeHackEvent(hack, IsRestored);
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

/// <summary>What the player had when a trick with the clock was found.</summary>
/// <param name="Level">The next level to play.</param>
/// <param name="Stage">The stage of the league, 0 outside it.</param>
/// <param name="Inventory">Everything owned.</param>
public sealed record LifeHackData(int Level, int Stage, IReadOnlyList<InventoryItemEntity> Inventory);
