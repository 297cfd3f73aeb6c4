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

    public static IAdvertisements Advertisements
    {
        get => _advertisements.Value;
        set => _advertisements.Value = value;
    }

    public static IPayment Payment
    {
        get => _payment.Value;
        set => _payment.Value = value;
    }

    public static IFriends Friends
    {
        get => _friends.Value;
        set => _friends.Value = value;
    }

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

    public static IEventRegistry Events
    {
        get => _events.Value;
        set => _events.Value = value;
    }

    private sealed class Nobody : IBackend, IPublisher, IAdvertisements, IPayment, IFriends, IMap, ITeams, IEventRegistry;
}
