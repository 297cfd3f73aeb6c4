using System.Text.Json;
using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Social;

/// <summary>Founds a team, which the player then joins. It costs coins once it exists.</summary>
public sealed class CreateTeamAction : OneAction
{
    public static int Price => StoreManager.TeamCreat;

    private TeamWish _wish = null!;

    internal CreateTeamAction(SocialHelper helper) : base(helper, needsUser: true) => Session.OnAnswer("response-create-team", OnAnswer);

    public void Begin(TeamWish wish) => Begin(() =>
    {
        _wish = wish;
        Session.Emit("request-create-team", new { name = wish.Name, desc = wish.Description, level = wish.Level, badge = wish.Badge, closed = wish.IsClosed ? 1 : 0 });
    });

    protected override void Succeed(JsonElement payload)
    {
        var teamId = payload.ToNumber();
        InventoryHelper.Instance.SpendItemIfPossible(InventoryItemType.Coins, Price, syncNow: true);
        Session.CurrentSocialUser!.TeamId = teamId;
        EventSender.Listener?.Hear(TeamReports.Create(teamId, _wish));
        Helper.Join.Come(teamId, JoinType.Create);
    }
}
