using Lumo.Game.Data;
using Lumo.Game.Social;

namespace Lumo.Game.Publisher;

/// <summary>
/// What a player at a computer has in place of a publisher's services: an account that lives on this device. There is nothing
/// to watch and nobody to report to.
/// </summary>
public sealed class DesktopPublisher : IPublisher
{
    private const string KeyNickName = "nickname";

    public string UserId => UPlayerUtils.Account;

    /// <summary>Until the player has chosen one, it ends like the number of the account.</summary>
    public string NickName => UPlayerUtils.GetString(KeyNickName, "Player" + UserId[^4..]);

    public bool UpdateNickName(string nickName)
    {
        if (!BadWordFilter.GetFilter().IsWordValid(nickName, UserSettings.Instance.GetLanguage())) return false;
        UPlayerUtils.Save(KeyNickName, nickName);
        return true;
    }
}
