namespace Lumo.Game.Protocol;

/// <summary>What the game sends: who is asking, and one message for each command.</summary>
public sealed class Request : Message
{
    /// <summary>Missing before the first login.</summary>
    [Field(1)] public UserMetaData? User { get; set; }
    [Field(2)] public List<GenericMessage> Messages { get; } = [];

    /// <summary>What the backend last gave; it grows with each change of the player's data.</summary>
    [Field(3)] public int SyncId { get; set; }
    [Field(4)] public string DeviceId { get; set; } = "";
    [Field(5)] public int VersionNo { get; set; }
}

/// <summary>What the backend answers.</summary>
public sealed class Response : Message
{
    [Field(1)] public ResultCodes ResultCode { get; set; }

    /// <summary>In any order: each belongs to the command whose number it bears.</summary>
    [Field(2)] public List<GenericMessage> Messages { get; } = [];
    [Field(3)] public int SyncId { get; set; }

    /// <summary>The device that changed the player's data last.</summary>
    [Field(4)] public string LastDeviceId { get; set; } = "";
}

/// <summary>A command on its way to the backend, or the answer to it.</summary>
public sealed class GenericMessage : Message
{
    [Field(1, Always = true)] public MessageTypes Type { get; set; }

    /// <summary>The message itself, in bytes.</summary>
    [Field(2)] public byte[]? Data { get; set; }

    /// <summary>Number of the command in its request, from 0.</summary>
    [Field(3)] public int Id { get; set; }
    [Field(4)] public ResultCodes ResultCode { get; set; }
}

/// <summary>Who the player is to the backend.</summary>
public sealed class UserMetaData : Message
{
    [Field(1)] public long UserId { get; set; }
    [Field(2)] public string Token { get; set; } = "";
    [Field(3)] public string FbId { get; set; } = "";
    [Field(4)] public string FbToken { get; set; } = "";

    /// <summary>1 when the player's progress should be fetched first.</summary>
    [Field(5)] public int Restore { get; set; }
}

/// <summary>What became of a request, or of one command in it.</summary>
public enum ResultCodes
{
    RESULT_SUCCESS,
    RESULT_FAIL_GENERIC,
    RESULT_FAIL_PARSE_ERROR,
    RESULT_UNDER_MAINTENANCE,
    RESULT_NO_SUCH_USER,
    RESULT_INVALID_TOKEN,
    RESULT_INVALID_FB_CONNECT_SCENARIO,
    RESULT_OUT_OF_SYNC,
    RESULT_THROTTLE,
    RESULT_DELETED_USER,
}
