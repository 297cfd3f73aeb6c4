namespace Lumo.Game.Backend.Protocol;

/// <summary>A player in a group of the champions league.</summary>
public sealed class ClMember
{
    /// <summary>The user id in decimal.</summary>
    public string? Id { get; set; }

    public string? Nickname { get; set; }

    /// <summary>Number of the last stage that the backend knows of.</summary>
    public int Score { get; set; }

    public long EnterDate { get; set; }
}
