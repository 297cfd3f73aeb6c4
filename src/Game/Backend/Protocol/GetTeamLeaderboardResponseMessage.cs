namespace Lumo.Game.Backend.Protocol;

/// <summary>The best teams.</summary>
public sealed class GetTeamLeaderboardResponseMessage
{
    public List<TeamLeaderboardEntryData> TeamList { get; } = [];
}
