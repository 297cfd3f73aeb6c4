using Lumo.Game.Core.Lists;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Teams below each other.</summary>
internal sealed class TeamList : Component, ILocalized
{
    private const float Pitch = 1.24f;

    private readonly SocialHelper _helper;
    private readonly FindTeamsAction _question;
    private readonly Referral _referral;
    private readonly ListTray _tray;
    private readonly PooledScrollController<SuggestedTeam> _rows;
    private readonly SceneObject _empty;
    private bool _isAnswered;

    private TeamList(SocialHelper helper, FindTeamsAction question, Vector2 size, Referral referral, string empty)
    {
        (_helper, _question, _referral) = (helper, question, referral);
        _tray = new ListTray(size);
        var row = new Template("TeamRow", () => TeamRow.Build(Open));
        _rows = new PooledScrollController<SuggestedTeam>(_tray.Scroll, row, Pitch, static (thing, team) => thing.Get<TeamRow>()!.Show(team)) { Margin = 0.08f };
        _empty = Kit.Paragraph(empty, default, Inks.Soft, 4, new(size.X - 1, 2));
        _empty.Active = false;
    }

    /// <param name="helper">Knows the player's team.</param>
    /// <param name="question">Finds the teams.</param>
    /// <param name="at">Its middle.</param>
    /// <param name="size">Of its frame.</param>
    /// <param name="referral">How the player has found these teams.</param>
    /// <param name="empty">Id of what it says when there are none.</param>
    public static SceneObject Build(SocialHelper helper, FindTeamsAction question, Vector2 at, Vector2 size, Referral referral, string empty)
    {
        var list = new TeamList(helper, question, size, referral, empty);
        return new SceneObject("TeamList", at: at)
        {
            list,
            list._tray.Object,
            list._empty,
            WaitingSign.Build(() => question.IsRunning && !list._isAnswered),
        };
    }

    public void Localized() => _rows.UpdateAllEntries();

    protected override void OnWake()
    {
        _question.Ended += Show;
        _helper.Join.PendingChanged += _rows.UpdateAllEntries;
    }

    /// <summary>The teams of the last time serve until there are new ones.</summary>
    protected override void OnStart()
    {
        if (_question.Teams.Count > 0) Show(true);
    }

    protected override void OnDestroyed()
    {
        _question.Ended -= Show;
        _helper.Join.PendingChanged -= _rows.UpdateAllEntries;
    }

    private void Show(bool success)
    {
        if (!success) return;
        _isAnswered = true;
        _empty.Active = _question.Teams.Count == 0;
        _rows.UpdateDataProvider(_question.Teams);
    }

    private void Open(SuggestedTeam team) => TeamInfoJoinDialog.Show(team.Id, _referral, team);
}
