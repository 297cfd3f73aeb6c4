using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks how the player's group in the champions league stands.</summary>
public sealed class CLGetLeaderboardCommand(Action<ClGetLeaderboardResponseMessage?> completed)
    : Command<ClGetLeaderboardResponseMessage>(MessageTypes.CL_GET_LEADERBOARD_MSG, completed)
{
    protected override Message Compose() => new ClGetLeaderboardMessage { GroupId = ChampionsLeagueHelper.Instance.GroupId };
}
