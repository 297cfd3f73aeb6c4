using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Map;

/// <summary>The chest that stars open. Those of the last level count as soon as they have flown there.</summary>
public sealed class StarChestDisplay : MapDisplay
{
    private const int Full = ChestHelper.StarChestCollectCount;
    private const float BarWidth = 112 * Kit.Pixel, BarHeight = 40 * Kit.Pixel, BarMargin = 12 * Kit.Pixel, LeastFilling = 38 * Kit.Pixel;

    private readonly Text _collectedStarCount = new() { Style = Inks.OnPlate, Size = 2.7f };
    private readonly Sprite _starBar = new(Art.Ui.ProgressGold);

    public StarChestDisplay() : base(Art.Ui.StarChest, MapSide.Left)
    {
        Caption.Add(Kit.Stretched(Art.Ui.ProgressGroove, default, new(BarWidth, BarHeight)));
        Caption.Add(new SceneObject("Filling", scale: Kit.PictureScale) { _starBar });
        Caption.Add(new SceneObject("Count", at: new(-0.06f, 0)) { _collectedStarCount });
        Caption.Add(new SceneObject("Star", at: new(0.55f, 0.02f), scale: 0.36f * Kit.PictureScale) { new Sprite(Art.Ui.Star) });
    }

    private static int Landed => InventoryHelper.Instance.GetItemAmount(InventoryItemType.Stars) - ChestHelper.Instance.StarCollectCount;

    public override void UpdateDisplay()
    {
        Object.Active = ChestHelper.Instance.StarChestAvailable();
        Show();
    }

    /// <summary>A star of the last level has arrived.</summary>
    public void IncreaseStarCount()
    {
        ChestHelper.Instance.StarCollectCount--;
        PlayHit();
        Show();
    }

    protected override void Open()
    {
        if (CanBeOpened) ChestDialog.ShowStarChest(UpdateDisplay);
        else ChestInfoDialog.Show(Term.StarChest, Art.Ui.StarChest, Term.StarChestInfoDialogContent, Full);
    }

    private void Show()
    {
        var shown = Math.Clamp(Landed, 0, Full);
        _collectedStarCount.Words = $"{shown}/{Full}";
        var width = (BarWidth - BarMargin) * shown / Full;
        // a few stars are a sliver: the round ends alone would look like many
        var drawn = MathF.Max(LeastFilling, width);
        _starBar.Size = Kit.ToPicture(new(drawn, BarHeight - BarMargin));
        _starBar.Object.LocalScale = new Vector3(width / drawn, 1, 1) * Kit.PictureScale;
        _starBar.Object.LocalPosition = new Vector3((width - BarWidth + BarMargin) / 2, 0.01f, 0);
        ChangeState(Landed >= Full);
    }
}
