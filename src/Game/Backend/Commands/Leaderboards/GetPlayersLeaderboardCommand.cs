using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks for the best players of the world.</summary>
/// <param name="completed">Told once whether they are stored.</param>
public sealed class GetPlayersLeaderboardCommand(Action<bool>? completed = null)
    : Command<GetPlayersLeaderboardResponseMessage>(MessageTypes.GET_PLAYERS_LEADERBOARD_MSG)
{
    protected override void Succeeded(GetPlayersLeaderboardResponseMessage answer)
    {
        if (answer.Leaderboard.Count > 0) PlayersLeaderboardDAO.Instance.UpdateFromBackend(answer, LeaderboardType.World);
        completed?.Invoke(true);
    }

    protected override void Failed(bool mayBeDone) => completed?.Invoke(false);
}
