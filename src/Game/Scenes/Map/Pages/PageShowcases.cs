using Lumo.Game.Core;
using Lumo.Game.Data;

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

    /// <summary>Of a player who has come far and has lost a few lives.</summary>
    private static void Open(int slide)
    {
        LevelHelper.Instance.SaveOrUpdateLevel(5, 1000, 3);
        InventoryHelper.Instance.SetInitialValues();
        for (var i = 0; i < 3; i++) LifeStatusHelper.Instance.UseLife();
        MapScene.Build();
        new Sequence().CallAt(1.5f, () => MapManager.Instance!.Container.SlideToPosition(slide));
    }
}
