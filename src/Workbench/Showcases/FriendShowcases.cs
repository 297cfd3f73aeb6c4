using Lumo.Game.Advertisements;
using Lumo.Game.Data;
using Lumo.Game.Friends;

namespace Lumo.Workbench;

/// <summary>The game as it is for players who have friends in it.</summary>
internal static class FriendShowcases
{
    [Showcase("PrelevelDialogWithoutFriends")]
    private static void Alone() => Open(LevelDialogShowcases.Prelevel, 0);

    [Showcase("PrelevelDialogWithFriend")]
    private static void One() => Open(LevelDialogShowcases.Prelevel, 1);

    [Showcase("PrelevelDialogWith5Friends")]
    private static void Five()
    {
        Neighbours.Advertisements = new ADControl(new MadeUpCinema());
        Open(LevelDialogShowcases.Prelevel, 5);
    }

    [Showcase("PrelevelDialogWith30Friends")]
    private static void Thirty() => Open(LevelDialogShowcases.Prelevel, 30);

    [Showcase("WinDialogWithFriends")]
    private static void Win() => Open(LevelDialogShowcases.Win, 12);

    [Showcase("LostDialogWithFriends")]
    private static void Lost() => Open(LevelDialogShowcases.Lost, 12);

    [Showcase("PrelevelDialogWithLogin")]
    private static void Stranger()
    {
        Neighbours.Friends = new MadeUpFriends(0) { Answers = [false, true] };
        LevelDialogShowcases.Prelevel();
    }

    [Showcase("SettingsWithLogin")]
    private static void Settings()
    {
        Neighbours.Friends = new MadeUpFriends(0);
        PageShowcases.SettingsPage();
    }

    [Showcase("SettingsWithFriends")]
    private static void SettingsWithFriends() => Open(PageShowcases.SettingsPage, 30);

    [Showcase("InviteFriendsDialog")]
    private static void Invite() => Over(31, InviteFriendsDialog.Show);

    [Showcase("InviteNobodyDialog")]
    private static void InviteNobody() => Over(0, InviteFriendsDialog.Show);

    [Showcase("FacebookConnectedDialog")]
    private static void Connected() => Over(3, FacebookConnectedDialog.Show);

    [Showcase("FacebookNotConnectedDialog")]
    private static void NotConnected() => Over(3, static () => FacebookNotConnectedDialog.Show(FacebookDialogRequest.NoSceneLoad, null));

    [Showcase("FacebookLogoutConfirmation")]
    private static void Logout() => Over(3, FacebookLogoutConfirmation.Show);

    private static void Over(int friends, Action open) => Open(() => DialogShowcases.Open(open), friends);

    /// <summary>Opens another showcase for a player with friends.</summary>
    private static void Open(Action showcase, int friends)
    {
        new MadeUpFriends(friends).Begin();
        showcase();
    }
}
