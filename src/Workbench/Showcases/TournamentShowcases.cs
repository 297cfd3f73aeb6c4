using Lumo.Game.Data;
using Lumo.Game.Map;
using Lumo.Game.Tries;

namespace Lumo.Workbench;

/// <summary>The events of the backend with their icons and dialogs.</summary>
internal static class TournamentShowcases
{
    /// <summary>The map with every icon that there is. A tap on one opens its dialog.</summary>
    [Showcase("MapWithEvents")]
    private static void Map()
    {
        MadeUpEvents.Begin();
        MadeUpEvents.SkipTutorials();
        MadeUpEvents.StarTournament();
        MadeUpEvents.TeamTournament();
        MadeUpEvents.TeamChest(stars: 840);
        MapScene.Build();
    }

    /// <summary>The map tells of each event that has begun.</summary>
    [Showcase("MapWithNews")]
    private static void News()
    {
        MadeUpEvents.Begin();
        MadeUpEvents.News();
        MapScene.Build();
    }

    /// <summary>The same after a win: the stars fly on to the tournaments.</summary>
    [Showcase("MapAfterWin")]
    private static void Win()
    {
        Map();
        Routine.InScene(Collect());

        static IEnumerator<Wait> Collect()
        {
            const int stars = 3;
            yield return Wait.Seconds(1.5f);
            InventoryHelper.Instance.AddItemAmount(InventoryItemType.Stars, 11 + stars, syncNow: false);
            ChestHelper.Instance.StarCollectCount = stars;
            LevelTry.LastLevel.Won(stars);
            yield return Wait.For(new StaticMapStarCollectAnimation(MapManager.Instance!).Process(true, false));
        }
    }

    /// <summary>The same when all is over, and rewards wait.</summary>
    [Showcase("MapWithRewards")]
    private static void Rewards()
    {
        MadeUpEvents.Begin();
        MadeUpEvents.SkipTutorials();
        MadeUpEvents.StarTournament(hours: 0);
        MadeUpEvents.TeamTournament(hours: 0);
        MadeUpEvents.TeamChest(stars: 1300);
        MapScene.Build();
    }
}
