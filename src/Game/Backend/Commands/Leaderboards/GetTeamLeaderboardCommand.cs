using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks for the best teams of the world.</summary>
/// <param name="completed">Told once whether they are stored.</param>
public sealed class GetTeamLeaderboardCommand(Action<bool>? completed = null)
    : Command<GetTeamLeaderboardResponseMessage>(MessageTypes.GET_TEAM_LEADERBOARD_MSG)
{
    protected override void Succeeded(GetTeamLeaderboardResponseMessage answer)
    {
        if (answer.TeamList.Count > 0) TeamLeaderboardDAO.Instance.UpdateFromBackend(answer, LeaderboardType.World);
        completed?.Invoke(true);
    }

    protected override void Failed(bool mayBeDone) => completed?.Invoke(false);
}
