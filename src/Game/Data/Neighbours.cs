using System.Diagnostics.CodeAnalysis;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Data;

/// <summary>
/// What the player's data asks of the rest of the game. Each neighbour takes its place here when it comes into being.
/// Until then, and where a computer has no such service, the answers of the interfaces themselves are the true ones.
/// </summary>
public static class Neighbours
{
    private static readonly Nobody None = new();
    private static readonly WorldValue<IBackend> _backend = new(None);
    private static readonly WorldValue<IPublisher> _publisher = new(None);
    private static readonly WorldValue<IMap> _map = new(None);
    private static readonly WorldValue<IEventRegistry> _events = new(None);
    private static readonly WorldValue<IServices> _services = new(None);
    private static readonly WorldValue<bool> _playsOnlineLevel = new();

    public static IBackend Backend
    {
        get => _backend.Value;
        set => _backend.Value = value;
    }

    public static IPublisher Publisher
    {
        get => _publisher.Value;
        set => _publisher.Value = value;
    }

    /// <summary>The map puts itself here when it wakes and null when it ends.</summary>
    [AllowNull]
    public static IMap Map
    {
        get => _map.Value;
        set => _map.Value = value ?? None;
    }

    public static IEventRegistry Events
    {
        get => _events.Value;
        set => _events.Value = value;
    }

    public static IServices Services
    {
        get => _services.Value;
        set => _services.Value = value;
    }

    /// <summary>True while a downloaded level of the test scene is played, which is no business of the league.</summary>
    public static bool PlaysOnlineLevel
    {
        get => _playsOnlineLevel.Value;
        set => _playsOnlineLevel.Value = value;
    }

    private sealed class Nobody : IBackend, IPublisher, IMap, IEventRegistry, IServices;
}

/// <summary>The client of the backend.</summary>
public interface IBackend
{
    /// <summary>Sends the inventory. The callback comes once, whether it arrived or not.</summary>
    void SyncInventory(Action ended) => ended();

    /// <summary>Reports the daily bonus that the player has just taken.</summary>
    void ClaimDailyBonus() { }
}

/// <summary>The player's account, the advertisements and the texts of the edition.</summary>
public interface IPublisher
{
    string UserId => "";
    string NickName => "";

    /// <summary>How often the player can still watch something for a donated life today.</summary>
    int LifeVideosLeft => 0;

    /// <summary>A text in the player's language.</summary>
    string GetText(string key) => key;
}

/// <summary>The map and its pages.</summary>
public interface IMap
{
    /// <summary>Puts a life into the inbox on the lives page.</summary>
    void AddLifeToInbox(string from, string messageId, long fromId, int type) { }

    void ShowDailyBonus() { }

    void ShowLeagueRank(int rank) { }

    /// <summary>Looks again whether the league belongs on the map.</summary>
    void ShowOrHideLeague() { }

    /// <summary>Plays the animations that are due, as when the player comes back to the game.</summary>
    void RestartAnimations() { }
}

/// <summary>The managers of the timed events.</summary>
public interface IEventRegistry
{
    /// <summary>Gives an event that the player takes part in to the manager of its kind.</summary>
    void ProcessData(EventEntity data) { }

    /// <summary>The player plays for the crowns: until the level is won they count as lost.</summary>
    void LevelStarted() { }

    /// <summary>The level could not be played to its end, so the crowns are as they were.</summary>
    void RestoreCrownStage() { }

    /// <summary>The special items that the crowns put onto the board of each level.</summary>
    IReadOnlyList<ItemType> CrownItems => [];
}

/// <summary>Analytics, and the copy of the player's identity in the cloud.</summary>
public interface IServices
{
    void SendLifeHackEvent(LifeHackData hack, bool restored) { }

    /// <summary>Another player takes over.</summary>
    void ForgetUser() { }

    /// <summary>All progress is wiped, and whatever they keep of it goes as well.</summary>
    void WipeAll() { }
}
