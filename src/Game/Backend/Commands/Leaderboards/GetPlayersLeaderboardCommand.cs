using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks for the best players of the world.</summary>
/// <param name="completed">Told once whether they are stored.</param>
public sealed class GetPlayersLeaderboardCommand(Action<bool>? completed = null)
    : FetchingCommand<GetPlayersLeaderboardResponseMessage>(MessageTypes.GET_PLAYERS_LEADERBOARD_MSG, completed)
{
    protected override bool Take(GetPlayersLeaderboardResponseMessage answer)
    {
        if (answer.Leaderboard.Count > 0) PlayersLeaderboardDAO.Instance.UpdateFromBackend(answer, LeaderboardType.World);
        return true;
    }
}
