using System.Text.Json;
using Lumo.Game.Core;
using Lumo.Game.Data;
using Lumo.Game.Publisher;
using Lumo.Game.Social;

namespace Lumo.Game.Scenes;

/// <summary>The pages beside the map, with made-up data.</summary>
internal static class PageShowcases
{
    [Showcase("SettingsPage")]
    private static void SettingsPage() => Open(-2);

    [Showcase("LivesPage")]
    private static void LivesPage()
    {
        for (var life = 0; life < 5; life++) InboxDAO.Instance.AddEntry("Daily Bonus", "1", life, 1);
        InboxDAO.Instance.AddEntry("Bartholomew Wig", "2", 1, 0);
        InboxDAO.Instance.AddEntry("小灯笼", "3", 1, 0);
        Open(-1);
    }

    [Showcase("LivesPageWithoutGifts")]
    private static void LivesPageWithoutGifts() => Open(-1);

    [Showcase("RankingPage")]
    private static void RankingPage() => Open(1);

    /// <summary>With a service that knows two hundred players.</summary>
    [Showcase("RankingPageWithPlayers")]
    private static void RankingPageWithPlayers() => Open(1, new Ranking());

    /// <summary>Of a player who has come far and has lost a few lives.</summary>
    private static void Open(int slide, IPublisher? publisher = null)
    {
        Neighbours.Publisher = publisher ?? new DesktopPublisher();
        BadWordController.Init();
        LevelHelper.Instance.SaveOrUpdateLevel(5, 1000, 3);
        InventoryHelper.Instance.SetInitialValues();
        for (var i = 0; i < 3; i++) LifeStatusHelper.Instance.UseLife();
        MapScene.Build();
        new Sequence().CallAt(1.5f, () => MapManager.Instance!.Container.SlideToPosition(slide));
    }

    private sealed class Ranking : IPublisher
    {
        public string UserId => "7";
        public string NickName => "Pip";

        public void GetRanks(int limit, Action<string> received) => received(JsonSerializer.Serialize(new
        {
            myRank = new { rank = 12345, score = 6 },
            data = Enumerable.Range(1, limit).Select(static rank => new { uid = "player " + rank, nickname = rank == 3 ? "小灯笼" : "Player" + rank * 7, rank, score = 1800 - rank * 9 }),
        }));
    }
}
