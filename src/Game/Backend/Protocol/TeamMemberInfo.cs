namespace Lumo.Game.Backend.Protocol;

/// <summary>A member of a team.</summary>
public sealed class TeamMemberInfo
{
    public int Id { get; set; }
    public string? Nick { get; set; }
}
