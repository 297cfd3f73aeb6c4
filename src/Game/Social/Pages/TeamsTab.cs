using System.Numerics;

namespace Lumo.Game.Social;

/// <summary>Teams that would suit the player, asked for anew whenever somebody looks.</summary>
internal sealed class TeamsTab(SocialHelper helper, TeamList list) : Component, IPaused
{
    /// <param name="helper">Knows the teams.</param>
    /// <param name="at">Its middle.</param>
    /// <param name="size">Of all of it.</param>
    public static SceneObject Build(SocialHelper helper, Vector2 at, Vector2 size)
    {
        var list = TeamList.Build(helper, default, size, Referral.Suggested, Term.NoSuggestions);
        return new SceneObject("TeamsTab", at: at) { new TeamsTab(helper, list), list.Object };
    }

    public void Paused(bool away)
    {
        if (!away && Working) helper.Suggestions.Begin();
    }

    protected override void OnEnabled()
    {
        helper.Suggestions.Ended += Show;
        helper.Suggestions.Begin();
    }

    /// <summary>The teams of the last time serve until there are new ones.</summary>
    protected override void OnStart()
    {
        if (helper.Suggestions.Teams.Count > 0) Show(true);
    }

    protected override void OnDisabled() => helper.Suggestions.Ended -= Show;

    private void Show(bool success)
    {
        if (success) list.Show(helper.Suggestions.Teams);
    }
}
