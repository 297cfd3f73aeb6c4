namespace Lumo.Game.Protocol;

/// <summary>Tells whether the game and the backend still agree.</summary>
public sealed class PingResponseMessage : Message
{
    /// <summary>Milliseconds since 1970.</summary>
    [Field(1)] public long ServerTime { get; set; }
    [Field(2)] public int SyncId { get; set; }

    /// <summary>The device that changed the player's data last; "skip" when it does not matter.</summary>
    [Field(3)] public string LastDeviceId { get; set; } = "";

    /// <summary>Wishes and switches, a bit for each.</summary>
    [Field(4)] public int Command { get; set; }
}

/// <summary>What the server offers and which games it still serves.</summary>
public sealed class GetInfoResponseMessage : Message
{
    [Field(1)] public ClientInfo? ClientInfo { get; set; }
}

/// <summary>What the server says to games of this kind.</summary>
public sealed class ClientInfo : Message
{
    [Field(2)] public int MaxLevel { get; set; }
    [Field(3)] public int ForceMinAndroidVersion { get; set; }
}

/// <summary>A letter to the people who help players.</summary>
public sealed class SendTicketMessage : Message
{
    [Field(1)] public string Subject { get; set; } = "";
    [Field(2)] public string Body { get; set; } = "";
    [Field(3)] public string Language { get; set; } = "";
    [Field(4)] public string Device { get; set; } = "";
    [Field(5)] public byte[]? LogFile { get; set; }
    [Field(6)] public string Platform { get; set; } = "";
    [Field(7)] public string Email { get; set; } = "";
    [Field(8)] public string LastUnlockedLevel { get; set; } = "";
    [Field(9)] public int Coins { get; set; }
    [Field(10)] public string Version { get; set; } = "";
    [Field(11)] public string Name { get; set; } = "";
    [Field(13)] public int PaidUser { get; set; }
    [Field(14)] public int TeamId { get; set; }
    [Field(15)] public string TeamName { get; set; } = "";
}

/// <summary>Words that nobody may be called.</summary>
public sealed class RemoteConfigData : Message
{
    [Field(1, Always = true)] public int Version { get; set; }
    [Field(2)] public string? JsonData { get; set; }
}

public sealed class SendLogFileMessage : Message
{
    [Field(1)] public string? Filename { get; set; }
    [Field(2)] public byte[]? Body { get; set; }
}

/// <summary>Asks whether a purchase is real.</summary>
public sealed class ValidatePaymentMessage : Message
{
    [Field(1)] public int Store { get; set; }
    [Field(2)] public string? Message { get; set; }
    [Field(3)] public string? Receipt { get; set; }
    [Field(4)] public string? TransactionId { get; set; }
    [Field(5)] public string? ProductId { get; set; }
}

public sealed class ValidatePaymentResponseMessage : Message
{
    [Field(1)] public int Result { get; set; }
    [Field(4)] public string? Products { get; set; }
    [Field(5)] public int AdviceConsume { get; set; }
}
