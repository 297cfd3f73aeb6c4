using Lumo.Game.Data;

namespace Lumo.Game.Backend;

/// <summary>Makes this device one of another player.</summary>
public static class FbConnectAndLinkServices
{
    /// <param name="newUserId">The account that it goes on with. All else that belongs to it comes with the next full sync.</param>
    /// <param name="newToken">Proves to the backend that it is the player's.</param>
    /// <param name="newfbId">Who the player is in the network of friends, or null.</param>
    /// <param name="newfbToken">Proves that to the backend.</param>
    /// <param name="saveOldUser">Keeps the account before for the way back.</param>
    /// <returns>Whether an account has made room for a different one.</returns>
    public static bool SwitchUser(long newUserId, string? newToken, string? newfbId = null, string? newfbToken = null, bool saveOldUser = false)
    {
        var player = UserIdHelper.Instance;
        var replaced = player.UserId != 0 && player.UserId != newUserId;
        if (replaced)
        {
            LogManager.Debug(LogTags.ConnectToFacebookCommand, "User Id is changed. Old:{0} New:{1}", player.UserId, newUserId);
            if (saveOldUser) player.SaveCurrentUserIdAndToken();
            ResetManager.ResetAll();
            SyncFullCommand.IsAnotherAhead = true;
        }
        (player.UserId, player.Token, player.FacebookId, player.FacebookToken, player.FacebookName) = (newUserId, newToken, newfbId, newfbToken, null);
        player.WriteToDb();
        InboxDAO.Instance.LoadFromFile(newUserId.ToString());
        PushTags.Set("FacebookId", newfbId ?? "");
        UserIdChangeListener.UserIdChanged();
        return replaced;
    }
}
