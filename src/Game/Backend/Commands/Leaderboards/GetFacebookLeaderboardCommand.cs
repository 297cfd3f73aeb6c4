using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks how far the player's friends have come.</summary>
/// <param name="completed">Told once whether it is stored.</param>
public sealed class GetFacebookLeaderboardCommand(IReadOnlyList<string> facebookIdList, Action<bool>? completed = null)
    : Command<GetFacebookLeaderboardResponseMessage>(MessageTypes.GET_FACEBOOK_LEADERBOARD_MSG)
{
    protected override Message Compose()
    {
        var message = new GetFacebookLeaderboardMessage();
        message.FacebookIdList.AddRange(facebookIdList);
        return message;
    }

    protected override void Succeeded(GetFacebookLeaderboardResponseMessage answer)
    {
        FacebookLeaderboardDAO.Instance.UpdateFromBackend(answer);
        completed?.Invoke(true);
    }

    protected override void Failed(bool mayBeDone) => completed?.Invoke(false);
}
