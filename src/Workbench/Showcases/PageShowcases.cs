/*
 * Opens the map and turns it to one of the pages beside it: -2 for settings, -1 for lives and 1
 * for ranking. The showcases put their made-up entries into the inbox or the leaderboards first
 * and then call the local Open, which can also replace the publisher before MapShowcases.Open
 * builds the map.
 */
using System.Text.Json;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Workbench;

/// <summary>The pages beside the map, with made-up data.</summary>
internal static class PageShowcases
{
    [Showcase("SettingsPage")]
    internal static void SettingsPage() => Open(-2);

    [Showcase("LivesPage")]
    internal static void LivesPage()
    {
        // These five differ only in the running number, which goes from 0 to 4.
        for (var life = 0; life < 5; life++) InboxDAO.Instance.AddEntry("Daily Bonus", "1", life, InboxType.Gift);
        InboxDAO.Instance.AddEntry("Bartholomew Wig", "2", 1, InboxType.Team);
        InboxDAO.Instance.AddEntry("小灯笼", "3", 1, InboxType.Team);
        Open(-1);
    }

    [Showcase("LivesPageWithoutGifts")]
    private static void LivesPageWithoutGifts() => Open(-1);

    [Showcase("RankingPage")]
    private static void RankingPage() => Open(1);

    /// <summary>With a service that knows two hundred players.</summary>
    [Showcase("RankingPageWithPlayers")]
    private static void RankingPageWithPlayers() => Open(1, new Ranking());

    /// <summary>As the backend has told it last. It can't be reached now.</summary>
    [Showcase("RankingPageOfBackend")]
    private static void RankingPageOfBackend()
    {
        string[] names = ["Pip", "Bartholomew Wig", "小灯笼", "Mira", "Finn the Fox", "Olive", "Juniper", "Theo", "阿福", "Nora", "Sunny", "Captain Marshmallow"];
        // The listed players have the ids 100 to 111, so this player isn't among them.
        UserIdHelper.Instance.UserId = 3;
        foreach (var type in new[] { LeaderboardType.World, LeaderboardType.Country })
        {
            GetPlayersLeaderboardResponseMessage players = new();
            GetTeamLeaderboardResponseMessage teams = new();
            for (var i = 0; i < names.Length; i++)
            {
                // Names run backwards here, so players and teams don't line up. Scores fall by 70
                // a place: for a type of 1 they go from 1800 to 1030. The places 0, 3, 6 and 9
                // have no team name.
                players.Leaderboard.Add(new() { Nickname = names[^(i + 1)], Score = 1800 / type - 70 * i, UserId = 100 + i, TeamId = 1 + i, TeamName = i % 3 == 0 ? "" : "Team " + names[i] });
                // The type shifts the badges, so Badges.Names must reach to index 11 plus the
                // type.
                teams.TeamList.Add(new() { Id = 1 + i, Name = "Team " + names[i], Badge = Badges.Names[i + type], Count = 50 - i, Score = 9000 / type - 300 * i });
            }
            PlayersLeaderboardDAO.Instance.UpdateFromBackend(players, type);
            TeamLeaderboardDAO.Instance.UpdateFromBackend(teams, type);
        }
        ServiceAddresses.Current = new() { Backend = "https://backend.example" };
        Open(1);
    }

    /// <summary>Of a player who has come far and has lost a few lives.</summary>
    private static void Open(int slide, IPublisher? publisher = null)
    {
        // Without a publisher the present one stays.
        if (publisher != null) Neighbours.Publisher = publisher;
        MapShowcases.Open(slide);
        // The lives go once the map is built, but before it turns to the page, which happens 1.5
        // seconds later.
        for (var i = 0; i < 3; i++) LifeStatusHelper.Instance.UseLife();
    }

    /// <summary>
    /// Answers within the call itself. Scores fall by 9 a rank, from 1791 down to 0 at rank 200,
    /// and the player's own rank lies far outside the list. The property names are the keys of the
    /// JSON, so renaming one changes the answer.
    /// </summary>
    private sealed class Ranking : IPublisher
    {
        public string UserId => "7";
        public string NickName => "Pip";

        public void GetRanks(int limit, Answer<string> received) => received.Give(JsonSerializer.Serialize(new
        {
            myRank = new { rank = 12345, score = 6 },
            data = Enumerable.Range(1, limit).Select(static rank => new { uid = "player " + rank, nickname = rank == 3 ? "小灯笼" : "Player" + rank * 7, rank, score = 1800 - rank * 9 }),
        }));
    }
}
