using Lumo.Game.Reports;

namespace Lumo.Game.Social;

/// <summary>Looks for teams by their names.</summary>
public sealed class SearchTeamAction : FindTeamsAction
{
    internal SearchTeamAction(SocialHelper helper) : base(helper) => Session.OnAnswer("response-search-team", OnAnswer);

    /// <param name="text">A part of the name.</param>
    public void Begin(string text) => Begin(() =>
    {
        EventSender.Listener?.Hear(TeamReports.Search(text));
        Session.Emit("request-search-team", new { name = text });
    });
}
