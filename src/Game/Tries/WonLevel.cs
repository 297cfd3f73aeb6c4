using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;

namespace Lumo.Game.Tries;

/// <summary>
/// Turns a won level into progress: the result, the league, presents, and stars for the chest on the map, which deals coins when
/// it is full. It happens inside one frame, so that the player has all of it or nothing.
/// </summary>
public static class WonLevel
{
    /// <param name="isStage">It was a stage of the champions league, where nothing is new to the player.</param>
    public static void Book(int levelNo, int score, int stars, bool isStage)
    {
        TryCount.Reset();
        BookProgress(levelNo, score, stars);
        Neighbours.Events.LevelWon(stars);
        if (!isStage) GiveGifts(levelNo);
        Neighbours.Backend.SendLevelWin();
        PlayersLeaderboardDAO.Instance.UpdateCurrentUser();
    }

    private static void BookProgress(int levelNo, int score, int stars)
    {
        var levels = LevelHelper.Instance;
        var known = levels.GetLevelEntity(levelNo);
        var highest = levels.GetHighestLevelUserWon();
        if (known.Score == 0)
        {
            if (levelNo >= highest) LevelTry.LastLevel.Won(stars);
            Milestones.LevelWon(levelNo);
        }
        // the backend can have ended the league during the stage, which is an old level again then
        if (ChampionsLeagueHelper.Instance.IsInChampionsLeague)
        {
            LevelTry.LastLevel.Won(stars);
            ChampionsLeagueHelper.Instance.IncreaseLevelIndex(stars);
            FillStarChest(stars);
            return;
        }
        if (levelNo > highest)
        {
            levels.SaveOrUpdateLevel(levelNo, score, stars);
            Neighbours.Publisher.SendRankData(levelNo + 1);
        }
        FillStarChest(stars - known.Stars);
    }

    /// <summary>A full chest takes no more before it has been opened.</summary>
    private static void FillStarChest(int stars)
    {
        var chest = ChestHelper.Instance;
        var inventory = InventoryHelper.Instance;
        if (stars <= 0 || !chest.StarChestAvailable() || inventory.GetItemAmount(InventoryItemType.Stars) >= ChestHelper.StarChestCollectCount) return;
        inventory.AddItemAmount(InventoryItemType.Stars, stars, syncNow: false);
        chest.StarCollectCount = stars;
    }

    /// <summary>The lesson comes when a booster opens, and some to try it with.</summary>
    private static void GiveGifts(int levelNo)
    {
        foreach (var booster in BoosterKind.All.Where(booster => booster.UnlockLevel == levelNo + 1))
        {
            Reward.Give(booster.Item, booster.Present, syncNow: false);
            if (booster.BoardItem != ItemType.None) TutorialManager.ShouldDisplayPrelevelTutorial = true;
            else TutorialManager.ShouldDisplayBoosterTutorial = true;
        }
    }
}
