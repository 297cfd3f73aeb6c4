using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Social;

/// <summary>The members of the player's team, those who have come furthest first.</summary>
internal sealed class MyTeamTab(SocialHelper helper, RankingList list) : Component, ILocalized
{
    private static readonly RankingColumns Columns = new()
    {
        ScorePicture = Art.Ui.Map,
        IsOnMap = true,
        Action = new RowAction(Term.Kick, true, static row => !row.IsOwn && IsLeader, static row => KickUserDialog.Show(row.PlayerId, row.Name ?? "")),
    };

    private RankingRow[] _rows = [];

    private static bool IsLeader => SocialHelper.Instance?.Session.JoinedTeam?.Manager == UserIdHelper.Instance.UserId;

    public static SceneObject Build(SocialHelper helper, Vector2 at, Vector2 size)
    {
        // the rows are drawn for dialogs, which are wider
        var scale = size.X / RankingList.FullWidth;
        var list = RankingList.Build(default, size / scale, Columns);
        return new SceneObject("MyTeamTab", at: at) { new MyTeamTab(helper, list), new SceneObject("List", scale: scale) { list.Object } };
    }

    public void Localized() => Show();

    protected override void OnEnabled()
    {
        helper.TeamChanged += Show;
        Show();
    }

    protected override void OnDisabled() => helper.TeamChanged -= Show;

    private void Show()
    {
        if (helper.Session.JoinedTeam is not { } team) return;
        var rows = RankedMember.Rank(team.Members.Values.Select(static member =>
            new RankedMember(member.Id, NameOf(member), (int)member.MaxLevelReached, member.CLScore, member.HelpWeek, member.HelpCount)), team.Manager);
        // who reads the list is not sent back to its start for nothing
        if (rows.SequenceEqual(_rows)) return;
        _rows = rows;
        list.Show(rows);
    }

    /// <summary>Players find themselves by the name that they have given their account, like everywhere else.</summary>
    private static string? NameOf(SocialUser member) =>
        member.Id == UserIdHelper.Instance.UserId && Neighbours.Publisher.HasOwnName ? UserIdHelper.Instance.NickName : member.Nick;
}
