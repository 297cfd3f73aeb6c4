using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Teams that would suit the player, asked for anew whenever somebody looks.</summary>
internal sealed class TeamsTab(SocialHelper helper) : Component, IPaused
{
    public static SceneObject Build(SocialHelper helper, Vector2 at, Vector2 size) => new("TeamsTab", at: at)
    {
        new TeamsTab(helper), TeamList.Build(helper, helper.Suggestions, default, size, Referral.Suggested, Term.NoSuggestions),
    };

    public void Paused(bool away)
    {
        if (!away && Working) helper.Suggestions.Begin();
    }

    protected override void OnEnabled() => helper.Suggestions.Begin();
}
