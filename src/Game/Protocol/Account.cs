namespace Lumo.Game.Protocol;

/// <summary>Asks for an account.</summary>
public sealed class LoginMessage : Message
{
    [Field(1)] public string? AutoLoginId { get; set; }

    /// <summary>The account that the cloud remembers, so that a new installation can be the same player.</summary>
    [Field(2)] public long CloudUserId { get; set; }
    [Field(3)] public string CloudUserToken { get; set; } = "";
}

public sealed class LoginResponseMessage : Message
{
    [Field(1)] public UserMetaData? User { get; set; }

    /// <summary>Milliseconds since 1970.</summary>
    [Field(2)] public long ServerTime { get; set; }

    /// <summary>1 when the backend knows that the player has agreed that data about them is used.</summary>
    [Field(3)] public int ConsentAccepted { get; set; }
}

/// <summary>Names this run of the game to the backend.</summary>
public sealed class AutoLoginIdMessage : Message
{
    [Field(1)] public string? AutoLoginId { get; set; }
}

public sealed class AutoLoginIdResponseMessage : Message
{
    /// <summary>Above 0 when the backend has noted it.</summary>
    [Field(1)] public int Status { get; set; }
}

/// <summary>What a player types on another device to go on there.</summary>
public sealed class LinkDeviceGenerateTicketResponseMessage : Message
{
    [Field(1)] public string? LinkTicket { get; set; }
}

public sealed class LinkDeviceLoginMessage : Message
{
    [Field(1)] public string? LinkTicket { get; set; }
}

public sealed class LinkDeviceLoginResponseMessage : Message
{
    /// <summary>"ok", the user id and the token, with a blank between them; anything else is a refusal.</summary>
    [Field(1)] public string? Result { get; set; }
}

public sealed class ConsentAddMessage : Message
{
    /// <summary>Milliseconds since 1970.</summary>
    [Field(1, Always = true)] public long Timestamp { get; set; }
    [Field(2, Always = true)] public long UserId { get; set; }
}

public sealed class ConsentAddResponseMessage : Message
{
    [Field(1)] public long UserId { get; set; }
}

/// <summary>Asks for a name, the first one or another.</summary>
public sealed class NicknameMessage : Message
{
    [Field(1)] public string? Nickname { get; set; }
}

public sealed class NicknameResponseMessage : Message
{
    /// <summary>0 when the name is taken over.</summary>
    [Field(1)] public int Error { get; set; }
}
