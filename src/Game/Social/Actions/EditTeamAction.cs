using System.Text.Json;
using Lumo.Game.Reports;

namespace Lumo.Game.Social;

/// <summary>The leader changes what the team says about itself and whom it takes.</summary>
public sealed class EditTeamAction : OneAction
{
    private (string Description, int Level, bool IsClosed) _wish;

    internal EditTeamAction(SocialHelper helper) : base(helper, needsUser: false) => Session.OnAnswer("response-edit-team-info", OnAnswer);

    /// <param name="description">What the team says about itself.</param>
    /// <param name="level">The level that new members must have come to.</param>
    /// <param name="isClosed">Whoever wants to join has to ask.</param>
    public void Begin(string description, int level, bool isClosed) => Begin(() =>
    {
        _wish = (description, level, isClosed);
        Session.Emit("request-edit-team-info", new { desc = description, level, closed = isClosed ? 1 : 0 });
    });

    protected override void Succeed(JsonElement payload)
    {
        if (Session.JoinedTeam is not { } team) return;
        var before = (team.Description, team.Level, team.Closed);
        (team.Description, team.Level, team.Closed) = _wish;
        EventSender.Listener?.Hear(TeamReports.Edit(team, before));
        Helper.TellOfTeam();
    }
}
