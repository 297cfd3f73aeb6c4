using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>A team that the player could join.</summary>
public sealed class SuggestedTeam(JsonElement json)
{
    public long Id { get; } = json.Number("id");
    public string? Name { get; } = json.Text("name");
    public string? Badge { get; } = json.Text("badge");

    /// <summary>Number of members.</summary>
    public long Count { get; } = json.Number("count");

    /// <summary>Who leads it.</summary>
    public long Manager { get; } = json.Number("manager");

    /// <summary>When the player was told of it, in <see cref="Time.Running"/>.</summary>
    public float SuggestedTime { get; } = Time.Running;
}
