using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Looks for teams by name.</summary>
internal sealed class SearchTeamTab : Component, IContinued
{
    private const float HeadHeight = 1.3f;
    private const int LeastCharacters = 3;

    private readonly SocialHelper _helper;
    private readonly TextField _input;

    private SearchTeamTab(SocialHelper helper, Vector2 size)
    {
        _helper = helper;
        _input = NameBox.Build(Term.TeamName, new(-0.55f, (size.Y - HeadHeight) / 2), new(size.X - 1.5f, 0.9f));
    }

    public static SceneObject Build(SocialHelper helper, Vector2 at, Vector2 size)
    {
        var tab = new SearchTeamTab(helper, size);
        tab._input.Entered += tab.Search;
        return new SceneObject("SearchTeamTab", at: at)
        {
            tab,
            Kit.Stretched(Art.Ui.TrayWarm, default, size + new Vector2(0.08f)),
            TeamList.Build(helper, helper.Search, new(0, -HeadHeight / 2), size - new Vector2(0, HeadHeight), Referral.Search, Term.NothingFound),
            tab._input.Object,
            Kit.RoundButton(Art.Ui.ButtonSearch, tab.Search, new(size.X / 2 - 0.62f, tab._input.Object.LocalPosition.Y)),
        };
    }

    public void ContinueFrom(IContinued before) => _input.Value = ((SearchTeamTab)before)._input.Value;

    private void Search()
    {
        if (_input.Value.Length < LeastCharacters) Neighbours.Map.ShowError(Term.Error_ThreeCharacters);
        else _helper.Search.Begin(_input.Value);
    }
}
