using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks for the best teams of the world.</summary>
/// <param name="completed">Told once whether they are stored.</param>
public sealed class GetTeamLeaderboardCommand(Action<bool>? completed = null)
    : FetchingCommand<GetTeamLeaderboardResponseMessage>(MessageTypes.GET_TEAM_LEADERBOARD_MSG, completed)
{
    protected override bool Take(GetTeamLeaderboardResponseMessage answer)
    {
        if (answer.TeamList.Count > 0) TeamLeaderboardDAO.Instance.UpdateFromBackend(answer, LeaderboardType.World);
        return true;
    }
}
