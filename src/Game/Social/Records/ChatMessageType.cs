namespace Lumo.Game.Social;

/// <summary>What a message in the chat of a team is about. The numbers are those of the service.</summary>
public enum ChatMessageType
{
    /// <summary>Something that only newer games know.</summary>
    Unknown = -1,

    UserMessage,
    LeftRoom,

    /// <summary>A new member of an open team.</summary>
    JoinRoom,

    /// <summary>A member has closed the game.</summary>
    Disconnected,

    HelpAsked,

    /// <summary>A member has given a life to another.</summary>
    HelpedToUser,

    /// <summary>A member has opened the game.</summary>
    Connected,

    /// <summary>A new member of a closed team.</summary>
    AcceptedToTeam,

    NewManagerAssignedToTeam,
    UserIsKicked,
}
