using System.Text.Json;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Looks for teams by their names.</summary>
public sealed class SearchTeamAction : OneAction
{
    internal SearchTeamAction(SocialHelper helper) : base(helper, needsUser: false) => Session.OnAnswer("response-search-team", OnAnswer);

    /// <summary>What the last search has found.</summary>
    public IReadOnlyList<SuggestedTeam> Teams { get; private set; } = [];

    /// <param name="text">A part of the name.</param>
    public void Begin(string text) => Begin(() =>
    {
        Neighbours.Services.SendTeamEvent("Search", detail: text);
        Session.Emit("request-search-team", new { name = text });
    });

    protected override void Succeed(JsonElement payload) => Teams = [.. payload.Items().Select(static team => new SuggestedTeam(team))];
}
