using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Looks for teams by their names.</summary>
public sealed class SearchTeamAction : FindTeamsAction
{
    internal SearchTeamAction(SocialHelper helper) : base(helper) => Session.OnAnswer("response-search-team", OnAnswer);

    /// <param name="text">A part of the name.</param>
    public void Begin(string text) => Begin(() =>
    {
        Neighbours.Services.SendTeamEvent("Search", detail: text);
        Session.Emit("request-search-team", new { name = text });
    });
}
