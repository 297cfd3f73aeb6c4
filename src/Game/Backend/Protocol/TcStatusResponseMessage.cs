namespace Lumo.Game.Backend.Protocol;

/// <summary>How far a team has come with its chest.</summary>
public sealed class TcStatusResponseMessage
{
    public int Status { get; set; }
    public int EventId { get; set; }

    /// <summary>Stars of the whole team.</summary>
    public int Progress { get; set; }

    public int Target { get; set; }
    public TeamInfo? TeamInfo { get; set; }
    public List<TeamMemberInfo> TeamMembers { get; } = [];
    public List<TcMemberInfo> ChestMembers { get; } = [];
}
