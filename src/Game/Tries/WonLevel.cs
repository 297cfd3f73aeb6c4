using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;

namespace Lumo.Game.Tries;

/// <summary>A level that the player has won, on its way to becoming progress.</summary>
/// <param name="IsStage">It was a stage of the champions league, where nothing is new to the player.</param>
public sealed record WonLevel(int LevelNo, int Score, int Stars, bool IsStage)
{
    /// <param name="level">The level.</param>
    /// <param name="score">Its points, or as many as it has for sure.</param>
    public WonLevel(Level level, int score) : this(level.LevelNo, score, level.CountStars(score), level.Request.IsStage) { }

    /// <summary>
    /// Brings the result, the league, presents, and stars for the chest on the map, which deals coins when it is full. It happens
    /// inside one frame, so that the player has all of it or nothing.
    /// </summary>
    public void Book()
    {
        TryCount.Reset();
        BookProgress();
        Neighbours.Events.LevelWon(Stars);
        if (!IsStage) GiveGifts();
        Neighbours.Backend.SendLevelWin();
        PlayersLeaderboardDAO.Instance.UpdateCurrentUser();
    }

    private void BookProgress()
    {
        var levels = LevelHelper.Instance;
        var known = levels.GetLevelEntity(LevelNo);
        var highest = levels.GetHighestLevelUserWon();
        if (known.Score == 0)
        {
            if (LevelNo >= highest) LevelTry.LastLevel.Won(Stars);
            Milestones.LevelWon(LevelNo);
        }
        // the backend can have ended the league during the stage, which is an old level again then
        if (ChampionsLeagueHelper.Instance.IsInChampionsLeague)
        {
            LevelTry.LastLevel.Won(Stars);
            ChampionsLeagueHelper.Instance.IncreaseLevelIndex(Stars);
            FillStarChest(Stars);
            return;
        }
        if (LevelNo > highest)
        {
            levels.SaveOrUpdateLevel(LevelNo, Score, Stars);
            Neighbours.Publisher.SendRankData(LevelNo + 1);
        }
        FillStarChest(Stars - known.Stars);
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
    private void GiveGifts()
    {
        foreach (var booster in BoosterKind.All.Where(booster => booster.UnlockLevel == LevelNo + 1))
        {
            Reward.Give(booster.Item, booster.Present, syncNow: false);
            if (booster.BoardItem != ItemType.None) TutorialManager.ShouldDisplayPrelevelTutorial = true;
            else TutorialManager.ShouldDisplayBoosterTutorial = true;
        }
    }
}
