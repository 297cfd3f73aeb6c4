namespace Lumo.Game.Social;

/// <summary>An entry in the chat of the team: what somebody has said, what has happened, who wants lives or to join.</summary>
public sealed class ChatRow
{
    internal ChatRow(ChatMessage message) => Message = message;

    internal ChatRow(JoinRequest stranger) => Stranger = stranger;

    /// <summary>Null for somebody who wants to join.</summary>
    public ChatMessage? Message { get; internal set; }

    /// <summary>Who wants to join, or null.</summary>
    public JoinRequest? Stranger { get; }

    public LifeRequest? LifeRequest => Message?.LifeRequest;

    /// <summary>Id of the message that began a request for lives.</summary>
    internal string? RequestId => Message?.Dependant ?? Message?.Id;
}
