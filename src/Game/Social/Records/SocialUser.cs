using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>A player as the teams' service knows them.</summary>
public sealed class SocialUser(JsonElement json)
{
    public long Id { get; } = json.Number("id");
    public string? Nick { get; } = json.Text("nick");

    /// <summary>0 or less without a team.</summary>
    public long TeamId { get; set; } = json.Number("teamId");

    /// <summary>The level that the player has come to.</summary>
    public long MaxLevelReached { get; } = json.Claim("maxLevelReached");

    /// <summary>Lives given to others, in that week.</summary>
    public long HelpCount { get; set; } = json.Number("helpCount");

    public long HelpWeek { get; set; } = json.Number("helpWeek");

    /// <summary>The stage in the champions league; 0 outside it. The backend knows it, not the teams' service.</summary>
    public int CLScore { get; set; }
}
