using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Reports;
using Lumo.Game.Store;
using Lumo.Game.Tries;

namespace Lumo.Game.Dialogs;

/// <summary>The player's side of a level: what is brought along, the dialogs around it, and where the way leads afterwards.</summary>
public sealed class PlayerLevelHost : ILevelHost
{
    public const string TapToSkipCount = "TapToSkipCount";

    private const int MostPrompts = 30;

    // ---- the try

    public void LevelStarts(int levelNo) => LevelTry.Begin();

    public void LevelFailed(int levelNo, Exception why)
    {
        LevelTry.Recover();
        NoticeDialog.ShowOnMap(Term.OhNo, Term.LevelDoesNotOpen);
        // in words only: a faulty file of one level is no reason to end the game
        World.Current.Report(new InvalidOperationException($"Level {levelNo} can't be played. {why}"));
        HalyardSceneManager.Load(Scenes.Map);
    }

    public void LevelWon(Level level) => LevelTry.Win(new WonLevel(level, level.Score + level.MovesLeft * Level.SkipRocketScore));

    public void LevelIsPlayed(Level level) => TryCount.Increase();

    public void OfferMoves(Level level) => End(level, () => EgoDialog.Show(level, level.EgoDialogIndex));

    public void ShowLoss(Level level) => End(level, () => Lose(level));

    public void ShowWin(Level level) => End(level, () =>
    {
        EventSender.Listener?.Hear(PublisherLogs.GameOver(isWin: true, level.TakenOffers, level.Score));
        LevelTry.Book(new WonLevel(level, level.Score));
        WinDialog.Show(level);
    });

    /// <param name="level">It is over.</param>
    /// <param name="quit">The player has left it.</param>
    public static void Lose(Level level, bool quit = false)
    {
        LevelTry.Lose();
        LostDialog.Show(level, quit);
    }

    /// <summary>Questions about the level are settled by its end, and one that the player has left has ended before.</summary>
    private static void End(Level level, Action show)
    {
        if (level.Cancelled) return;
        DialogManager.Instance.ClearAll();
        show();
    }

    // ---- what is brought along

    public IReadOnlyList<ItemType> FreeItems => Neighbours.Events.CrownItems;

    public int ExtraMoves(LevelRequest request) => TryCount.ExtraMoves() + (request.IsStage ? ChampionsLeagueHelper.Instance.MoveCount : 0);

    public bool HasWonBefore(int levelNo) => LevelHelper.Instance.GetLevelEntity(levelNo).Score > 0;

    public int ReachedLevel(int levelNo) => LevelHelper.Instance.NextLevel;

    public void PayForItem(ItemType type)
    {
        var booster = BoosterKind.For(type).Item;
        Spend(booster, syncNow: true);
        BoosterUsed(booster);
    }

    public int BoosterAmount(InventoryItemType booster) => InventoryHelper.Instance.GetItemAmount(booster);
    public bool SpendBooster(InventoryItemType booster) => Spend(booster, syncNow: false);

    public void MusicSwitched(bool isOn) => EventSender.Listener?.Hear(PlayerReports.MusicStatusChanged(isOn));
    public void SoundSwitched(bool isOn) => EventSender.Listener?.Hear(PlayerReports.SoundStatusChanged(isOn));
    public void BoosterUsed(InventoryItemType booster) => EventSender.Listener?.Hear(LevelReports.BoosterUse(booster));

    public void OfferBooster(InventoryItemType booster, Action<bool> closed) => BuyResourcesDialog.Show(StoreManager.GetStoreData(booster), closed);

    // ---- the screen

    public void SceneOpens()
    {
        InventoryHelper.Instance.DelayedCoins = 0;
        // who has won lives by a trick with the clock is told so on the map
        if (LifeHackHelper.IsHacked) HalyardSceneManager.Load(Scenes.Map);
    }

    public bool ShowsTutorials => true;

    public bool TellsAboutSkipping()
    {
        var told = SimpleDbPropertyDao.Instance.FindNumberByKey(TapToSkipCount);
        if (told >= MostPrompts) return false;
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(TapToSkipCount, told + 1);
        return true;
    }

    public void ShowGoals(Level level, Action closed)
    {
        if (level.Request.StartType == LevelRequest.Again)
        {
            // the scene of the last try ended in the dark, behind its dialog: this one comes out of it
            DialogLibrary.Instance?.ShowDialogBackgroundFast();
            DialogLibrary.Instance?.HideDialogBackground();
        }
        GoalsBannerDialog.Show(level.Goals, closed);
        EventSender.Listener?.Hear(LevelReports.Start(level));
        EventSender.Listener?.Hear(PublisherLogs.Start());
        Milestones.LevelStarted();
    }

    public void PickColor(Action<MatchType> picked) => PaintBrushDialog.Show(picked);
    public void AskToQuit(Level level) => QuitDialog.Show(level);

    private static bool Spend(InventoryItemType booster, bool syncNow)
    {
        if (!InventoryHelper.Instance.SpendItemIfPossible(booster, 1, syncNow)) return false;
        LevelTry.Pay(booster, 1);
        return true;
    }
}
