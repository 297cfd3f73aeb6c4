using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>Something that waits for the player at the service.</summary>
public sealed class InboxMessage(JsonElement json)
{
    public InboxMessageType Type { get; } = (InboxMessageType)json.Number("mtype");

    /// <summary>Who has sent the life.</summary>
    public long FromId { get; } = json.Number("fromId");

    public string? FromNick { get; } = json.Text("from");
    public string? MessageId { get; } = json.Text("id");

    /// <summary>The team that doesn't want the player.</summary>
    public long RejectedToTeam { get; } = json.Number("rejectedToTeam");

    /// <summary>1 for coins that the team has won.</summary>
    public long CampaignType { get; } = json.Number("ctype");
}

public enum InboxMessageType { None, Life, Rejection, Campaign }
