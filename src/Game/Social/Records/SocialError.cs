using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>Why the service does not do what it is asked.</summary>
public sealed class SocialError(JsonElement json)
{
    public SocialErrorNo ErrorNo { get; } = (SocialErrorNo)json.Number("errNo");
    public string? ErrorMessage { get; } = json.Text("errorMsg");

    /// <summary>The server that knows the team.</summary>
    public string? Host { get; } = json.Text("host");

    /// <summary>The level that the team wants.</summary>
    public long Level { get; } = json.Number("level");

    /// <summary>The service's clock, in unix milliseconds.</summary>
    public long ServerTime { get; } = json.Number("serverTime");

    /// <summary>In milliseconds: on that clock for the next request for lives, and from now on for the next help.</summary>
    public long Time { get; } = json.Number("time");

    /// <summary>Who can't be helped yet.</summary>
    public long UserId { get; } = json.Number("userId");

    public override string ToString() => $"{ErrorNo}: {ErrorMessage}";
}

/// <summary>The reasons that the game does something about. The numbers are those of the service.</summary>
public enum SocialErrorNo
{
    /// <summary>The team lives on another server.</summary>
    OtherHost = 1000,

    TeamFull = 3003,

    /// <summary>The team is closed and has been asked.</summary>
    Pending = 3004,

    Rejected = 3005,
    Kicked = 3006,

    /// <summary>The player has asked for lives a short while ago.</summary>
    AskedTooEarly = 3009,

    LowLevel = 3015,

    /// <summary>Who has just changed teams can't help yet.</summary>
    HelpedTooEarly = 3016,
}
