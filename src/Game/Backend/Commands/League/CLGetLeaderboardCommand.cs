using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks how the player's group in the champions league stands.</summary>
/// <param name="completed">Called once, with null when it can't be told.</param>
public sealed class CLGetLeaderboardCommand(Action<ClGetLeaderboardResponseMessage?> completed)
    : Command<ClGetLeaderboardResponseMessage>(MessageTypes.CL_GET_LEADERBOARD_MSG)
{
    protected override Message Compose() => new ClGetLeaderboardMessage { GroupId = ChampionsLeagueHelper.Instance.GroupId };

    protected override void Succeeded(ClGetLeaderboardResponseMessage answer) => completed(answer);

    protected override void Failed(bool mayBeDone) => completed(null);
}
