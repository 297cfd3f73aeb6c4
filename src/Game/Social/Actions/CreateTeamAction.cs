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

    /// <param name="name">Of the team.</param>
    /// <param name="description">What the team says about itself.</param>
    /// <param name="badge">One of <see cref="Badges.Names"/>.</param>
    /// <param name="level">The level that members must have come to.</param>
    /// <param name="isClosed">Whoever wants to join has to ask.</param>
    public void Begin(string name, string description, string badge, int level, bool isClosed) => Begin(() =>
    {
        _wish = new TeamWish(name, description, badge, level, isClosed);
        Session.Emit("request-create-team", new { name, desc = description, level, badge, closed = isClosed ? 1 : 0 });
    });

    protected override void Succeed(JsonElement payload)
    {
        var teamId = payload.ToNumber();
        InventoryHelper.Instance.SpendItemIfPossible(InventoryItemType.Coins, Price, syncNow: true);
        Session.CurrentSocialUser!.TeamId = teamId;
        EventSender.Listener?.Hear(TeamReports.Create(teamId, _wish));
        Helper.Join.Begin(teamId, JoinType.Create);
    }
}
