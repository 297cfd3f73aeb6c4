using Lumo.Game.Backend;
using Lumo.Game.Core.Lists;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;

namespace Lumo.Game.Social;

/// <summary>Another team with its members, and a button to join it.</summary>
public sealed class TeamInfoJoinDialog : SimpleDialog
{
    private const float HeadHeight = 2, FootHeight = 1.5f;

    private static readonly RankingColumns Columns = new() { ScorePicture = Art.Ui.Map };

    private readonly Action<Action<GetTeamInfoResponseMessage?>> _ask;
    private readonly long _teamId;
    private readonly Referral _referral;
    private readonly SuggestedTeam? _suggestion;
    private readonly Text _name = new() { Marks = false }, _description = new() { Marks = false };
    private readonly Text _facts = Kit.Words(Inks.Soft, 3.5f, 4.4f), _deeds = Kit.Words(Inks.Soft, 3.5f, 4.4f);
    private readonly Sprite _badge = new();
    private readonly RankingList _members;
    private readonly PushButton _join;
    private readonly TallDialog _room;
    private TeamInfo? _team;

    private TeamInfoJoinDialog(long teamId, Referral referral, SuggestedTeam? suggestion, Action<Action<GetTeamInfoResponseMessage?>> ask)
    {
        (_teamId, _referral, _suggestion, _ask) = (teamId, referral, suggestion, ask);
        _room = new TallDialog(this, HeadHeight, FootHeight);
        _members = RankingList.Build(_room, Columns);
        _join = PushButton.Build(Term.Join, ButtonLook.Mint, _room.Foot, 3.6f, OnJoinClick).Get<PushButton>()!;
        _join.DisableButton();
        (_name.Words, _badge.Picture) = (suggestion?.Name ?? "", Badges.GetBadge(suggestion?.Badge));
    }

    /// <param name="teamId">The team.</param>
    /// <param name="referral">Where the player has found it.</param>
    /// <param name="suggestion">What is known of it already.</param>
    /// <param name="ask">Asks for everything else; when nothing is said, the backend.</param>
    public static void Show(long teamId, Referral referral, SuggestedTeam? suggestion = null, Action<Action<GetTeamInfoResponseMessage?>>? ask = null)
    {
        ask ??= answer => BackendCaller.Instance.Send(new GetTeamInfoCommand((int)teamId, answer));
        DialogManager.Instance.ShowDialog(new Template("TeamInfoJoinDialog", () => new TeamInfoJoinDialog(teamId, referral, suggestion, ask).Build()));
    }

    protected override void PlayedIn() => _ask(ShowTeam);

    private void ShowTeam(GetTeamInfoResponseMessage? answer)
    {
        if (this == null) return;
        if (answer?.TeamInfo is not { } team)
        {
            Neighbours.Map.ShowError(Term.Error_TeamInfo);
            Close();
            return;
        }
        _team = team;
        (_name.Words, _description.Words, _badge.Picture) = (team.Name ?? "", team.Description ?? "", Badges.GetBadge(team.Badge));
        var type = Localization.Get(team.IsClosed ? Term.Closed : Term.OpenNoun);
        _facts.Words = Localization.Get(Term.TeamFacts, team.Count, Team.MostMembers, team.Level, type);
        _join.EnableButton();
        _members.Show(RankedMember.Rank(answer.TeamMembers.Select(static member =>
            new RankedMember(member.Id, member.Nick, member.MaxLevelReached, member.ClScore, member.HelpWeek, member.HelpCount)), team.Manager));
        var score = (int)Math.Min(int.MaxValue, answer.TeamMembers.Sum(static member => (long)member.MaxLevelReached + member.ClScore));
        _deeds.Words = Localization.Get(Term.TeamDeeds, score, team.HelpWeek < HalyardDateTime.GetServerWeek() ? 0 : team.HelpCount);
        TeamLeaderboardDAO.Instance.UpdateTeamScoreIfPossibleInAllLeaderboards(team.Id, score);
    }

    private void OnJoinClick()
    {
        if (_team is not { } team || SocialHelper.Instance is not { } helper) return;
        var isMember = helper.Session.JoinedTeam != null;
        var refusal = !SocialSession.IsReachable ? Term.Error_Connection
            : LevelHelper.Instance.GetHighestLevelUserWon() < SocialHelper.FirstLevel ? Term.TeamsOpenLater
            : team.Count >= Team.MostMembers ? Term.Error_TeamFull
            : team.Id == UserIdHelper.Instance.TeamId ? Term.Error_SameTeam
            : team.Level > UserModule.Level ? Term.Error_LowLevel
            : isMember && team.IsClosed ? Term.Error_AlreadyInTeam
            : null;
        if (refusal != null)
        {
            Neighbours.Map.ShowError(refusal);
            return;
        }
        VerticalScrollController.UnlockAllScrolls();
        DialogManager.Instance.ClearAll();
        if (isMember) ChangeTeamDialog.Show(team.Name ?? "", team.Badge, () => Go(() => helper.Change.Begin(_teamId, _referral, _suggestion)));
        else Go(() => helper.Join.Begin(_teamId, JoinType.Join, _referral, _suggestion));
    }

    private static void Go(Action act)
    {
        Neighbours.Map.ShowTeams();
        act();
    }

    private SceneObject Build() => _room.Build(_name, list: [_members.Object],
        head:
        [
            new SceneObject("Badge", at: _room.Head + new Vector2(-2.45f, 0.1f), scale: 1.45f / Art.Badges.None.Size.Y) { _badge },
            Kit.Paragraph(_description, _room.Head + new Vector2(0.75f, 0.35f), Inks.Dark, 3.9f, new(4.4f, 1.05f)),
            new SceneObject("Facts", at: _room.Head + new Vector2(0.75f, -0.42f)) { _facts },
            new SceneObject("Deeds", at: _room.Head + new Vector2(0.75f, -0.8f)) { _deeds },
        ],
        _join.Object);
}
