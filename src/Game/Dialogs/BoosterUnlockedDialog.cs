namespace Lumo.Game.Dialogs;

/// <summary>Shows a booster that can be used from now on.</summary>
public sealed class BoosterUnlockedDialog : DefaultDialog
{
    private readonly InventoryItemType _itemType;

    private BoosterUnlockedDialog(InventoryItemType itemType, Action? onClose) => (_itemType, OnDialogClosedAction) = (itemType, onClose);

    /// <summary>Opens when the current dialog has closed.</summary>
    /// <param name="itemType">The booster.</param>
    /// <param name="onClose">Called when the player has seen it.</param>
    public static void Show(InventoryItemType itemType, Action? onClose = null) => DialogManager.Instance.ShowDialog(
        new Template("BoosterUnlockedDialog", () => new BoosterUnlockedDialog(itemType, onClose).Build()), showAfterActiveIsClosed: true);

    public override void PlayDialogInAnimation()
    {
        base.PlayDialogInAnimation();
        AudioManager.PlayStingerWithoutStopingSong(Stingers.StingerBoosterUnlocked);
    }

    private SceneObject Build()
    {
        var (name, description) = ItemWords.Of(_itemType);
        return Kit.Dialog(this, Term.BoosterUnlocked, new(Kit.PanelWidth, 8.1f),
            ItemStage.Build(new(0, 1.4f), new(5.4f, 3.3f), ItemPictures.Draw(ItemPictures.Of(_itemType), default, 2.4f)),
            Kit.Label(name, new(0, -0.85f), Inks.Dark, 5.6f, 5.6f),
            Kit.Paragraph(description, new(0, -1.65f), Inks.Soft, 4, new(5.6f, 0.8f)),
            PushButton.Build(Term.OK, ButtonLook.Mint, new(0, -2.9f), 3.6f, Close));
    }
}
