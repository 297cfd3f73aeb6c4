namespace Lumo.Tables;

/// <summary>What the player can own. The numbers are stored.</summary>
public enum InventoryItemType
{
    None,
    Coins,
    Hammer,
    Anvil,
    BoxingGlove,
    Rocket,
    Bomb,
    DiscoBall,
    Extra5Moves,
    Dice,

    /// <summary>A set of bits that tell what is known of the player.</summary>
    UserType,
    Stars,

    /// <summary>Regular lives, 0 to 5.</summary>
    Life,

    /// <summary>Seconds of unlimited lives that were granted.</summary>
    UnlimitedLife,
    PiggyBank,
    PaintBrush = 50,
}
