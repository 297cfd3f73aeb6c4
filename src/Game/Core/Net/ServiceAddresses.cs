using System.Text.Json;

namespace Lumo.Game.Core.Net;

/// <summary>
/// Where the services behind the game are: what "services.json" says in the folder of the player's data. An empty address
/// means that there is no such service, and whoever needs it says so at once.
/// </summary>
public sealed record ServiceAddresses
{
    private const string FileName = "services.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true };
    private static readonly WorldValue<ServiceAddresses> _current = new(static () => Read(World.Current));

    public static ref ServiceAddresses Current => ref _current.Value;

    /// <summary>Keeps the player's progress and runs events and leaderboards.</summary>
    public string Backend { get; init; } = "";

    /// <summary>Where teams live and chat. There are several such places, and the id of a team tells which one is its own.</summary>
    public IReadOnlyList<string> Teams { get; init; } = [];

    /// <summary>Stands for all of them when the backend wants it so. The id of the team or of the player comes after it.</summary>
    public string TeamsDoor { get; init; } = "";

    /// <summary>Tells whether somebody works on them at the moment.</summary>
    public string TeamsStatus { get; init; } = "";

    /// <summary>Says which variants of the game a player gets. It is asked only with a key.</summary>
    public string Variants { get; init; } = "";

    public string VariantsKey { get; init; } = "";

    /// <summary>Ranks all players by their levels, and decides about their names.</summary>
    public string Publisher { get; init; } = "";

    /// <summary>What the publisher calls this game, and the way on which players get it.</summary>
    public string PublisherApp { get; init; } = "";
    public string PublisherChannel { get; init; } = "";

    /// <summary>The country of the player's account, such as "TH". Some shops have other prices in each.</summary>
    public string PublisherCountry { get; init; } = "";

    /// <summary>The page where players get new versions of the game and rate it.</summary>
    public string Store { get; init; } = "";

    /// <summary>Where those who help look up players. It stands in what a help desk is told of them.</summary>
    public string SupportConsole { get; init; } = "";

    /// <summary>Mail address of the people who look into reports of players.</summary>
    public string Reports { get; init; } = "";

    /// <summary>A site of somebody else. It is asked for a sign of life when the backend or the teams fail and somebody listens to that.</summary>
    public string OtherSite { get; init; } = "";

    /// <summary>Whether there is a network that could lead to an address. One on this machine needs none.</summary>
    public static bool CanReach(string address) =>
        address.Length > 0 && !HttpConnections.Instance.IsCut && (Uri.TryCreate(address, UriKind.Absolute, out var place) && place.IsLoopback || NetworkWatch.IsUp);

    /// <summary>An address that the game may speak to.</summary>
    /// <exception cref="HttpRequestException">It is none, or what is sent there could be read on the way.</exception>
    internal static Uri Parse(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var place) || place.Scheme is not ("https" or "http"))
            throw new HttpRequestException("There is no address to ask.");
        if (place.Scheme == "http" && !place.IsLoopback) throw new HttpRequestException($"{place.Host} can't be asked without encryption.");
        return place;
    }

    private static ServiceAddresses Read(World world)
    {
        if (world.DataFolder is not { } folder || Path.Combine(folder, FileName) is var file && !File.Exists(file)) return new();
        try
        {
            return JsonSerializer.Deserialize<ServiceAddresses>(File.ReadAllText(file), Format) ?? new();
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            world.Log($"The game goes on without services, as {file} can't be read. {e.Message}");
            return new();
        }
    }
}
