using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>Tells everybody who knows the player by the number of the account that it is another one.</summary>
public static class UserIdChangeListener
{
    public static void UserIdChanged()
    {
        CloudService.Instance?.UpdateCloudData();
        PushTags.Set("UserIdTag", UserIdHelper.Instance.UserId.ToString());
        EventSender.Listener?.SetApplicationUserId(UserIdHelper.Instance.UserId);
        Milestones.LoggedIn();
        Neighbours.Teams.RefreshUser();
    }
}
