namespace Lumo.Game.Backend.Protocol;

/// <summary>The players who compete with each other.</summary>
public sealed class ClLeaderboard
{
    public int GroupId { get; set; }
    public List<ClMember> Members { get; } = [];
}
