using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Scenes;
using Lumo.Game.Store;

namespace Lumo.Game.Dialogs;

/// <summary>Connects the levels with the dialogs around them.</summary>
public sealed class DialogLevelHost : PlayerLevelHost, ILevelHost
{
    private SceneObject? _unseenWin;

    public override IReadOnlyList<ItemType> TakeChosenItems()
    {
        var chosen = BoosterSelectDialog.LatestSelectedItems;
        BoosterSelectDialog.LatestSelectedItems = [];
        return chosen;
    }

    public override void CoverScreen() => HalyardSceneManager.ShowLoading(Chance.Looks.Pick(HalyardSceneManager.OtherLoadingTypes));
    public override void UncoverScreen() => HalyardSceneManager.HideLoading();

    public override void ShowGoals(Level level, Action closed) => GoalsBannerDialog.Show(level.Goals, closed);
    public void OfferBooster(InventoryItemType booster, Action<bool> closed) => BuyResourcesDialog.Show(StoreManager.GetStoreData(booster), closed);
    public void PickColor(Action<MatchType> picked) => PaintBrushDialog.Show(picked);
    public void AskToQuit(Level level) => QuitDialog.Show(level);

    public override void OfferMoves(Level level) => End(level, () => EgoDialog.Show(level, level.EgoDialogIndex));
    public override void ShowLoss(Level level) => End(level, () => LostDialog.Show(level));

    public override void LevelWon(Level level)
    {
        base.LevelWon(level);
        _unseenWin = new SceneObject("UnseenWin") { new UnseenWin(level) }.Enter();
    }

    public override void ShowWin(Level level)
    {
        _unseenWin?.DestroyNow();
        End(level, () => WinDialog.Show(level));
    }

    /// <summary>Questions about the level are settled by its end, and one that the player has left has ended before.</summary>
    private static void End(Level level, Action show)
    {
        if (level.Cancelled) return;
        DialogManager.Instance.ClearAll();
        show();
    }
}
