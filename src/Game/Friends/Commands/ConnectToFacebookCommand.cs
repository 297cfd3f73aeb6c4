using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Protocol;

namespace Lumo.Game.Friends;

/// <summary>Links the player's account with the network of friends. An account that is linked already takes the place of this one.</summary>
/// <param name="token">What the network has given to the player who logged in there.</param>
/// <param name="completed">Told once: whether it is linked, and whether the player is somebody else now.</param>
public sealed class ConnectToFacebookCommand(string token, Action<bool, bool> completed)
    : Command<FacebookConnectResponseMessage>(MessageTypes.FB_CONNECT_MSG)
{
    /// <summary>Coins for the first link of an account.</summary>
    public const int FacebookConnectReward = 100;

    private const int IsNew = 1, KeepsOldUser = 2;

    private static readonly WorldValue<bool> _isNewFBLogin = new();

    /// <summary>Whether the last link was the first one of its account.</summary>
    public static bool IsNewFBLogin => _isNewFBLogin.Value;

    protected override Message Compose() => new FacebookConnectMessage { FbToken = token, AutoLoginId = UserIdHelper.RunId };

    protected override void Succeeded(FacebookConnectResponseMessage answer)
    {
        if (answer.User is not { UserId: > 0, FbId.Length: > 0 } user)
        {
            completed(false, false);
            return;
        }
        _isNewFBLogin.Value = answer.NewFBUser == IsNew;
        var replaced = false;
        try
        {
            replaced = FbConnectAndLinkServices.SwitchUser(user.UserId, user.Token, user.FbId, user.FbToken, saveOldUser: answer.NewFBUser == KeepsOldUser);
            LogManager.Debug(LogTags.ConsentHelper, "Facebook Login Reply: IsNewFBLogin:{0}. Consent Accepted:{1}", answer.NewFBUser, answer.ConsentAccepted);
            // on the map they fly to their counter when the player has read about them
            if (IsNewFBLogin) Reward.Give(InventoryItemType.Coins, FacebookConnectReward, coinsFly: HalyardSceneManager.CurrentScene == Scenes.Map);
            ConsentHelper.LoggedIn(user.UserId, answer.ConsentAccepted == 1);
        }
        finally
        {
            completed(true, replaced);
        }
    }

    protected override void Failed(bool mayBeDone) => completed(false, false);
}
