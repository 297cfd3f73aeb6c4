using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks how far the player's friends have come.</summary>
/// <param name="completed">Told once whether it is stored.</param>
public sealed class GetFacebookLeaderboardCommand(IReadOnlyList<string> facebookIdList, Action<bool>? completed = null)
    : FetchingCommand<GetFacebookLeaderboardResponseMessage>(MessageTypes.GET_FACEBOOK_LEADERBOARD_MSG, completed)
{
    protected override Message Compose()
    {
        var message = new GetFacebookLeaderboardMessage();
        message.FacebookIdList.AddRange(facebookIdList);
        return message;
    }

    protected override bool Take(GetFacebookLeaderboardResponseMessage answer)
    {
        FacebookLeaderboardDAO.Instance.UpdateFromBackend(answer);
        return true;
    }
}
