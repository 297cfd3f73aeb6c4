using System.Text.Json;

namespace Lumo.Game.Social;

/// <summary>Asks for teams that the player could join.</summary>
public abstract class FindTeamsAction(SocialHelper helper) : OneAction(helper, needsUser: false)
{
    /// <summary>What was found last.</summary>
    public IReadOnlyList<SuggestedTeam> Teams { get; set; } = [];

    protected override void Succeed(JsonElement payload) => Teams = [.. payload.Items().Select(static team => new SuggestedTeam(team))];
}
