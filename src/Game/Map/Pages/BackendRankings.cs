using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>
/// The rankings that the backend keeps: the best players of the world and of the player's country, and the best teams of both.
/// What came last is to be seen at once, and is asked for anew whenever the player looks.
/// </summary>
internal sealed class BackendRankings : Component, ILocalized
{
    private const int MostPlaces = 51, MostRetries = 5;
    private const float RetrySeconds = 5;

    private RankingList _world = null!, _country = null!, _teams = null!;
    private int _retries;
    private bool _hasAll, _isWaiting = true;

    /// <summary>Builds the lists, with what came last on them.</summary>
    /// <param name="at">Their middle.</param>
    /// <param name="size">Of their frame.</param>
    /// <param name="scale">Of their rows.</param>
    public SceneObject Build(Vector2 at, Vector2 size, float scale)
    {
        (at.Y, size.Y) = (at.Y - SheetTabs.Height / 2, size.Y - SheetTabs.Height);
        _world = BuildList(Referral.PlayerLeaderboard, hasBadges: false);
        _country = BuildList(Referral.PlayerLeaderboard, hasBadges: false);
        _teams = BuildList(Referral.TeamLeaderboard, hasBadges: true);
        Show();
        return new SceneObject("Rankings")
        {
            _world.Object, _country.Object, _teams.Object,
            SheetTabs.Build(at + new Vector2(0, size.Y / 2), size.X, (Term.LeaderboardWorld, _world.Object), (Term.LeaderboardLocal, _country.Object), (Term.TabTeams, _teams.Object)),
        };

        RankingList BuildList(Referral referral, bool hasBadges)
        {
            var list = RankingList.Build(at, size / scale, new RankingColumns { ScorePicture = Art.Ui.Map, IsOnMap = true, Referral = referral, HasBadges = hasBadges });
            list.Object.LocalScale = new Vector3(scale);
            return list;
        }
    }

    private static string Country =>
        SimpleDbPropertyDao.Instance.FindValueByKey(GetAllLeaderboardsCommand.KeyCountry) is { Length: > 0 } name and not "Local" ? name : Localization.Get(Term.LeaderboardLocal);

    /// <summary>The player looks at the page.</summary>
    public void Refresh()
    {
        Show();
        if (!_hasAll) Ask();
        else if (_teams.Object.Active) BackendCaller.Instance.Send(new GetTeamLeaderboardCommand(Take));
        else BackendCaller.Instance.Send(new GetPlayersLeaderboardCommand(Take));
    }

    public void Localized() => Show();

    private void Ask() => BackendCaller.Instance.Send(new GetAllLeaderboardsCommand(success =>
    {
        if (this == null) return;
        _hasAll |= success;
        _isWaiting = !success && _retries++ < MostRetries;
        if (_isWaiting) Run(AskLater());
        else Show(keepsPosition: true);
    }));

    private IEnumerator<Wait> AskLater()
    {
        yield return Wait.Seconds(RetrySeconds);
        Ask();
    }

    private void Take(bool success)
    {
        if (success && this != null) Show(keepsPosition: true);
    }

    /// <param name="keepsPosition">The player may be reading.</param>
    private void Show(bool keepsPosition = false)
    {
        Fill(_world, PlayersOf(LeaderboardType.World), keepsPosition);
        Fill(_country, PlayersOf(LeaderboardType.Country), keepsPosition);
        var (world, country) = (TeamsOf(LeaderboardType.World), TeamsOf(LeaderboardType.Country));
        Fill(_teams, country.Count == 0 ? world : [Divider(Country), .. country, Divider(Localization.Get(Term.LeaderboardWorld)), .. world], keepsPosition);

        static RankingRow Divider(string words) => new(0, null, 0) { Divider = words };
    }

    /// <summary>A list that nobody has a rank on says why, unless the answer is still to come.</summary>
    private void Fill(RankingList list, List<RankingRow> rows, bool keepsPosition)
    {
        var (isEmpty, isConnected) = (!rows.Exists(static row => row.Rank > 0), BackendCaller.IsThereConnection);
        list.IsComing = isEmpty && isConnected && _isWaiting;
        list.Notice = !isEmpty || list.IsComing ? "" : Localization.Get(isConnected ? Term.RankingPageMessage : Term.NoInternetConnection);
        list.Show(rows, keepsPosition);
    }

    /// <summary>Who is not among the best stands below them, without a rank.</summary>
    private static List<RankingRow> PlayersOf(int type)
    {
        var user = UserIdHelper.Instance;
        List<RankingRow> rows =
        [
            .. (PlayersLeaderboardDAO.Instance.GetLeaderBoardEntries(type) ?? []).Take(MostPlaces).Select((player, index) =>
                new RankingRow(index + 1, player.NickName, player.Score + player.CLScore)
                {
                    IsOwn = player.UserId == user.UserId, Remark = player.TeamName, TeamId = player.TeamId,
                }),
        ];
        if (!rows.Exists(static row => row.IsOwn))
            rows.Add(new RankingRow(0, user.NickName, LevelHelper.Instance.NextLevel) { IsOwn = true, Remark = Localization.Get(Term.NotOnTheRank) });
        return rows;
    }

    private static List<RankingRow> TeamsOf(int type) =>
    [
        .. (TeamLeaderboardDAO.Instance.GetLeaderBoardEntries(type) ?? []).Take(MostPlaces).Select((team, index) =>
            new RankingRow(index + 1, team.Name, team.Score) { IsOwn = team.TeamId == UserIdHelper.Instance.TeamId, Badge = team.Badge, TeamId = team.TeamId }),
    ];
}
