using Lumo.Game.Friends;

namespace Lumo.Game.Map;

/// <summary>Tells the player how a login among friends has ended, or a logout.</summary>
public sealed class FacebookStatusAnimation : MapAnimation
{
    public override bool WillProcess() => LoginUtils.LatestEvent != FacebookDialogRequest.None;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        var news = LoginUtils.LatestEvent;
        LoginUtils.LatestEvent = FacebookDialogRequest.None;
        if (news != FacebookDialogRequest.None) yield return Wait.For(Show(() => Tell(news)));
    }

    private static void Tell(FacebookDialogRequest news)
    {
        if (news == FacebookDialogRequest.LoginInOk) FacebookConnectedDialog.Show();
        else NoticeDialog.Show(Term.FriendsLogout, Localization.Get(news == FacebookDialogRequest.LogOutOk ? Term.FriendsLogoutDone : Term.FriendsLogoutFailed));
    }
}
