using Lumo.Game.Core.Figures;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Dialogs;

/// <summary>Fennick cheers the player on, over a lantern with new moves and what else comes along.</summary>
internal static class EgoLook
{
    /// <summary>Places and sizes of special items beside the lantern.</summary>
    private static readonly IReadOnlyList<Vector3> Places = [new(-1.85f, 0, 1.35f), new(1.85f, 0, 1.35f)];

    private static readonly IReadOnlyList<Vector3> PlacesForThree = [new(-1.85f, 0.56f, 1.05f), new(-1.85f, -0.56f, 1.05f), new(1.85f, 0, 1.45f)];

    private static readonly Vector2 Panel = new(Kit.PanelWidth, 7.9f);

    public static SceneObject Build(EgoDialog dialog, int offer)
    {
        (dialog.OffsetY, dialog.IPadOffsetY, dialog.ReferenceHeight) = (-0.9f, -1.75f, 12.6f);
        var content = new SceneObject("Offer")
        {
            ItemStage.Build(new(0, 0.62f), new(5.5f, 2.6f), BuildGoods(Level.ItemsOfOffer(offer))),
            BuildWords(offer),
        };
        var fennick = new SceneObject("Figure", at: new(0, -0.12f), scale: 0.62f) { FennickLook.BuildCheering() };
        return Kit.DialogWithFigure(dialog, Term.OutOfMoves, Panel, fennick,
            BuildCoins(),
            new SceneObject("Window") { new Mask(Panel.X - 0.45f, 20), content, new CrownWarning(content).Object },
            BuildButton(dialog, offer));
    }

    /// <summary>The moves in their lantern, and the special items beside it.</summary>
    private static SceneObject BuildGoods(IReadOnlyList<ItemType> items)
    {
        var goods = new SceneObject("Goods")
        {
            ItemPictures.Draw(Art.Panel.MovesLantern, default, 2.3f),
            new SceneObject("Moves") { Kit.Words(Inks.Outlined("#FFFFFF", "#7A2E08"), 9.5f, 1.8f, $"+{Level.ExtraMoveCountABValue}") },
        };
        var kinds = items.Distinct().ToList();
        foreach (var (kind, place) in kinds.Zip(kinds.Count > 2 ? PlacesForThree : Places))
        {
            goods.Add(ItemPictures.Draw(BoosterKind.For(kind).Picture, new(place.X, place.Y), place.Z));
            var count = items.Count(item => item == kind);
            if (count > 1) goods.Add(new SceneObject("Count", at: new(place.X + 0.36f * place.Z, place.Y - 0.32f * place.Z)) { new Text("x" + count) { Style = ButtonLook.Gold.Ink, Size = 4 } });
        }
        return goods;
    }

    private static SceneObject BuildWords(int offer)
    {
        string[] terms = [Term.EgoOffer1, Term.EgoOffer2, Term.EgoOffer3, Term.EgoOffer4, Term.EgoOffer5];
        var words = Localization.Get(terms[offer - 1]).Replace(">5<", $">{Level.ExtraMoveCountABValue}<", StringComparison.Ordinal);
        return Kit.Paragraph(new Text(words), new(0, -1.4f), Inks.Dark, 4, new(5.5f, 1));
    }

    private static SceneObject BuildCoins() => new("Coins", at: new(-2.35f, Panel.Y / 2 + 0.55f))
    {
        Kit.Stretched(Art.Ui.Pill, default, new(2, 0.7f)),
        ItemPictures.Draw(Art.Ui.Coin, new(-0.75f, 0), 0.85f),
        new SceneObject(at: new(0.2f, 0)) { Kit.Words(Inks.Light, 3.8f, 1.2f, InventoryHelper.Instance.CachedCoin.FormatInt()) },
    };

    private static SceneObject BuildButton(EgoDialog dialog, int offer)
    {
        var at = new Vector2(0, -2.8f);
        const float width = 5.5f;
        if (dialog.IsFree) return PushButton.Build(Term.Free, ButtonLook.Gold, at, width, dialog.OnFreeClicked);
        return offer == 1
            ? VideoButton.BuildBeside(WatchVideoType.FirstFreeRevive, Art.Panel.MovesLantern, dialog.FirstFreeRevive, at, width, BuildPaid)
            : BuildPaid(at, width);

        SceneObject BuildPaid(Vector2 at, float width) => PriceButton.Build(Term.PlayOn, dialog.Price, ButtonLook.Mint, at, width, dialog.OnBuyClicked);
    }
}
