namespace Lumo.Game.Core.Display;

/// <summary>Pictures of what the player can own.</summary>
public static class ItemPictures
{
    public static Picture Of(InventoryItemType type) => Find(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, "It has no picture.");

    /// <summary>On a card of rewards, where coins are a pile.</summary>
    public static Picture OfReward(InventoryItemType type) => type == InventoryItemType.Coins ? Art.Ui.Coins : Of(type);

    /// <summary>For what the backend names; null when this game has no picture of it.</summary>
    public static Picture? Find(InventoryItemType type) => type switch
    {
        InventoryItemType.Coins => Art.Ui.Coin,
        InventoryItemType.Life or InventoryItemType.UnlimitedLife => Art.Ui.Heart,
        InventoryItemType.Rocket => Art.Ui.Rocket,
        InventoryItemType.Bomb => Art.Ui.Bomb,
        InventoryItemType.DiscoBall => Art.Ui.DiscoBall,
        InventoryItemType.Hammer => Art.Boosters.Hammer,
        InventoryItemType.Anvil => Art.Boosters.Anvil,
        InventoryItemType.BoxingGlove => Art.Boosters.BoxingGlove,
        InventoryItemType.Dice => Art.Boosters.Shuffle,
        _ => null,
    };

    /// <summary>Any picture at a height in the units of a dialog, whatever it was drawn for.</summary>
    public static SceneObject Draw(Picture picture, Vector2 at, float height) =>
        new(picture.Name, at: at, scale: height / picture.Size.Y) { new Sprite(picture) };
}
