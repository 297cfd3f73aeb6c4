namespace Lumo.Game.Core.Net;

/// <summary>How far a request has come. Others keep these by number.</summary>
public enum HttpState
{
    Initial,
    Queued,
    Processing,

    /// <summary>The server has answered, with whatever status.</summary>
    Finished,

    Error,
    Aborted,
    ConnectionTimedOut,
    TimedOut,
}
