using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>Somebody wants to come to the closed team that the player leads.</summary>
public sealed class JoinRequest(JsonElement json)
{
    public long Id { get; } = json.Number("id");
    public string? Nick { get; } = json.Text("nick");
}
