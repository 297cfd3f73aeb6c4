using System.Diagnostics.CodeAnalysis;

namespace Lumo.Game.Data;

/// <summary>
/// What the lower floors of the game ask of those above them. Each neighbour takes its place here when it comes into being.
/// Until then, and where a computer has no such service, the answers of the interfaces themselves are the true ones.
/// </summary>
public static class Neighbours
{
    private static readonly Nobody None = new();
    private static readonly WorldValue<IBackend> _backend = new(None);
    private static readonly WorldValue<IPublisher> _publisher = new(None);
    private static readonly WorldValue<IAdvertisements> _advertisements = new(None);
    private static readonly WorldValue<IPayment> _payment = new(None);
    private static readonly WorldValue<IFriends> _friends = new(None);
    private static readonly WorldValue<IMap> _map = new(None);
    private static readonly WorldValue<ITeams> _teams = new(None);
    private static readonly WorldValue<IEventRegistry> _events = new(None);

    public static ref IBackend Backend => ref _backend.Value;

    public static ref IPublisher Publisher => ref _publisher.Value;

    public static ref IAdvertisements Advertisements => ref _advertisements.Value;

    public static ref IPayment Payment => ref _payment.Value;

    public static ref IFriends Friends => ref _friends.Value;

    /// <summary>The map puts itself here when it wakes and null when it ends.</summary>
    [AllowNull]
    public static IMap Map
    {
        get => _map.Value;
        set => _map.Value = value ?? None;
    }

    /// <summary>They come and go with the map.</summary>
    [AllowNull]
    public static ITeams Teams
    {
        get => _teams.Value;
        set => _teams.Value = value ?? None;
    }

    public static ref IEventRegistry Events => ref _events.Value;

    private sealed class Nobody : IBackend, IPublisher, IAdvertisements, IPayment, IFriends, IMap, ITeams, IEventRegistry;
}
