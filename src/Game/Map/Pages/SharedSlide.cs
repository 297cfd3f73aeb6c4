using Lumo.Game.Data;
using Lumo.Game.Social;

namespace Lumo.Game.Map;

/// <summary>
/// The teams and the rankings share a place beside the map. A button in the corner turns from one to the other. Who can't use
/// teams yet sees the rankings first, and where there is no service for teams nothing speaks of them.
/// </summary>
public sealed class SharedSlide : Component
{
    /// <summary>Where it lies, seen from the map.</summary>
    public const int Slide = 1;

    private static readonly WorldValue<SharedSlide?> _instance = new();

    private readonly SceneObject _teams, _ranking, _toTeams, _toRanking;
    private readonly bool _hasTeams = SocialSession.Exists;
    private readonly TabBar _tabs;

    /// <param name="teams">One page.</param>
    /// <param name="ranking">The other.</param>
    /// <param name="tabs">Names the one that is to be seen.</param>
    public SharedSlide(SceneObject teams, SceneObject ranking, TabBar tabs)
    {
        (_teams, _ranking, _tabs) = (teams, ranking, tabs);
        (_toTeams, _toRanking) = (Button(Art.Ui.Team, true), Button(Art.Ui.Cup, false));
        Show(SocialHelper.IsOpen);
        _ = new SceneObject("SharedSlide") { this, teams, ranking };
        if (_hasTeams) Object.Add(PageLook.Corner(_toTeams, _toRanking));
    }

    /// <summary>Leads the player to the teams.</summary>
    public static void GoToTeams()
    {
        if (_instance.Value.OrNull() is { _hasTeams: true } slide) slide.Show(teams: true);
        MapManager.Instance?.Container.SlideToPosition(Slide);
    }

    protected override void OnWake()
    {
        _instance.Value = this;
        ShowWhetherToAsk();
    }

    /// <summary>A member who has waited long enough may ask the team for lives again.</summary>
    public static void ShowWhetherToAsk()
    {
        if (_instance.Value.OrNull() is not { _hasTeams: true } slide) return;
        var properties = FastPropertiesHelper.Instance;
        var mayAsk = properties.IsInSocialTeam && properties.GetAskLifeAvailableTime() is not 0 and var from && from < Time.Now.TotalSeconds();
        slide._tabs[Slide].ShowCount(mayAsk ? 1 : 0);
    }

    private void Show(bool teams)
    {
        (_teams.Active, _ranking.Active, _toTeams.Active, _toRanking.Active) = (teams, !teams, !teams, teams);
        if (teams) _tabs[Slide].Rename(Art.Ui.Team, Term.TabTeams);
        else _tabs[Slide].Rename(Art.Ui.Cup, Term.TabRanking);
    }

    private SceneObject Button(Picture picture, bool teams)
    {
        var button = Kit.RoundButton(Art.Ui.KnobMint, () => Show(teams), default);
        button.Add(ItemPictures.Draw(picture, new(0, 0.06f), 0.62f));
        return button;
    }
}
