using Lumo.Game.Data;
using Lumo.Game.Scenes;

namespace Lumo.Game.Gameplay;

/// <summary>The player's side of a level: what a try costs, what comes back, and what the player brings along.</summary>
public abstract class PlayerLevelHost : ILevelHost
{
    private const string TapToSkipCount = "TapToSkipCount";
    private const int MostPrompts = 30;

    private static readonly WorldValue<long> _gameplayUserId = new();

    /// <summary>Who has made the last try.</summary>
    public static long GameplayUserId => _gameplayUserId.Value;

    public IReadOnlyList<ItemType> FreeItems => Neighbours.Events.CrownItems;

    public void SceneOpens()
    {
        InventoryHelper.Instance.DelayedCoins = 0;
        // who has won lives by a trick with the clock is told so on the map
        if (LifeHackHelper.IsHacked) HalyardSceneManager.Load(Scenes.Scenes.Map);
    }

    public Picture Background(int levelNo) =>
        Episodes.GameplayBackground(ChampionsLeagueHelper.Instance.IsInChampionsLeague ? 0 : Episodes.OfLevel(levelNo));

    public void LevelStarts(int levelNo)
    {
        LifeStatusHelper.Instance.UseLife();
        _gameplayUserId.Value = UserIdHelper.Instance.UserId;
        GamePlayCrash.SetGamePlayCrash();
        Neighbours.Events.LevelStarted();
        LevelBuilder.LastLevel.IsClLevel |= ChampionsLeagueHelper.Instance.IsInChampionsLeague;
    }

    public void LevelFailed(int levelNo, Exception why)
    {
        GamePlayCrash.RestoreGamePlayCrash();
        HalyardSceneManager.Load(Scenes.Scenes.Map);
    }

    public virtual void LevelWon(Level level)
    {
        GamePlayCrash.ResetGamePlayCrash();
        LifeStatusHelper.Instance.IncreaseLife(syncNow: false);
    }

    public void LevelIsPlayed(Level level) => LevelTries.IncreaseLevelTryCount();

    public bool TellsAboutSkipping()
    {
        var told = SimpleDbPropertyDao.Instance.FindNumberByKey(TapToSkipCount);
        if (told >= MostPrompts) return false;
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(TapToSkipCount, told + 1);
        return true;
    }

    public int ExtraMoves(int levelNo) =>
        LevelTries.LevelMoveABCount() + (LevelBuilder.LastLevel.IsClLevel ? ChampionsLeagueHelper.Instance.MoveCount : 0);

    public bool HasWonBefore(int levelNo) => LevelHelper.Instance.GetLevelEntity(levelNo).Score > 0;

    /// <summary>Champions know it all.</summary>
    public bool ShowsTutorials => !ChampionsLeagueHelper.Instance.IsInChampionsLeague;

    public void PayForItem(ItemType type) => InventoryHelper.Instance.SpendItemIfPossible(type switch
    {
        ItemType.Rocket => InventoryItemType.Rocket,
        ItemType.Bomb => InventoryItemType.Bomb,
        _ => InventoryItemType.DiscoBall,
    }, 1, syncNow: true);

    public int ReachedLevel(int levelNo) => LevelHelper.Instance.GetHighestLevelUserWon() + 1;
    public int BoosterAmount(InventoryItemType booster) => InventoryHelper.Instance.GetItemAmount(booster);
    public bool SpendBooster(InventoryItemType booster) => InventoryHelper.Instance.SpendItemIfPossible(booster, 1, syncNow: false);
    public void BoosterUsed(InventoryItemType booster) => Neighbours.Services.SendBoosterUse(booster.ToString());

    public abstract IReadOnlyList<ItemType> TakeChosenItems();
    public abstract void CoverScreen();
    public abstract void UncoverScreen();
    public abstract void ShowGoals(Level level, Action closed);
    public abstract void OfferMoves(Level level);
    public abstract void ShowLoss(Level level);
    public abstract void ShowWin(Level level);
}
