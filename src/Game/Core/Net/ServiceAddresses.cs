using System.Text.Json;

namespace Lumo.Game.Core.Net;

/// <summary>
/// Where the services behind the game are: what "services.json" says in the folder of the player's data. An empty address
/// means that there is no such service, and whoever needs it says so at once.
/// </summary>
public sealed record ServiceAddresses
{
    private const string FileName = "services.json";

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web);
    private static readonly WorldValue<ServiceAddresses> _current = new(static () => Read(World.Current));

    public static ServiceAddresses Current
    {
        get => _current.Value;
        set => _current.Value = value;
    }

    /// <summary>Keeps the player's progress and runs events and leaderboards.</summary>
    public string Backend { get; init; } = "";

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
