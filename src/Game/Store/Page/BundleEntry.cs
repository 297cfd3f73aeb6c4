using Lumo.Game.Data;

namespace Lumo.Game.Store;

/// <summary>A bundle on its card, with all that is inside.</summary>
internal static class BundleEntry
{
    public const float Height = 3.75f;

    private const float MostSlot = 0.8f, ThingHeight = 0.56f;

    /// <summary>On the badge.</summary>
    private static readonly TextStyle BestInk = Inks.Dark with { Ink = Color.Hex("#C22450") };

    /// <param name="name">Id of its name.</param>
    /// <param name="rewards">What is inside, coins first.</param>
    public static SceneObject Build(
        string name, Picture picture, Goods rewards, float width, SceneObject button, bool isBest = false)
    {
        var coins = Kit.Words(ButtonLook.Gold.Ink, 6, 1.55f, rewards[0].Amount.FormatInt());
        coins.Align = TextAlign.Left;
        button.LocalPosition = new Vector3(1.35f, -0.32f, 0);
        button.LocalScale = new Vector3(0.78f);
        var card = new SceneObject("Bundle")
        {
            Kit.Stretched(isBest ? Art.Ui.DaySeven : Art.Ui.Day, default, new(width, Height)),
            Kit.Label(name, new(0, Height / 2 - 0.36f), (isBest ? ButtonLook.Red : ButtonLook.Violet).Ink, 4.6f, width - 2.9f),
            ItemPictures.Draw(picture, new(-1.32f, 0.22f), 2.1f),
            ItemPictures.Draw(Art.Ui.Coin, new(0.62f, 0.72f), 0.66f),
            new SceneObject("Coins", at: new(1.85f, 0.74f)) { coins },
            BuildThings(rewards, new(0, -Height / 2 + 0.7f), width - 0.4f),
            button,
        };
        if (isBest) card.Add(BuildBadge(new(-width / 2 + 0.62f, Height / 2 - 0.55f)));
        return card;
    }

    private static SceneObject BuildThings(Goods rewards, Vector2 at, float width)
    {
        var things = new SceneObject("Things", at: at) { Kit.Stretched(Art.Ui.Tray, default, new(width, 0.95f)) };
        // only the coins for a video come alone
        if (rewards.Count == 1) things.Add(Kit.Label(Term.PackVideoMessage, new(0, 0.03f), Inks.Dark, 4, width - 0.6f));
        var slot = MathF.Min(MostSlot, width / rewards.Count);
        for (var i = 1; i < rewards.Count; i++)
        {
            var (item, amount) = rewards[i];
            var words = item == InventoryItemType.UnlimitedLife ? amount + Localization.Get(Term.hoursStr) : "x" + amount;
            things.Add(new SceneObject("Thing", at: new(slot * (i - rewards.Count / 2f), 0))
            {
                ItemPictures.Draw(item.Picture(), new(0, 0.1f), ThingHeight),
                new SceneObject("Amount", at: new(0.06f, -0.25f)) { Kit.Words(ButtonLook.Gold.Ink, 3, slot, words) },
            });
        }
        return things;
    }

    private static SceneObject BuildBadge(Vector2 at)
    {
        var words = Kit.Paragraph(Term.BestSale, new(0, 0.02f), BestInk, 2.9f, new(0.8f, 0.7f));
        var badge = new SceneObject("Best", at: at) { ItemPictures.Draw(Art.Ui.BadgeBonus, default, 1.35f), words };
        badge.LocalAngle = 12;
        return badge;
    }
}
