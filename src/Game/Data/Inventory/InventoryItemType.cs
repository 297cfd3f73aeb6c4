namespace Lumo.Game.Data;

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

    /// <summary>A set of <see cref="Data.UserType"/> bits.</summary>
    UserType,
    Stars,

    /// <summary>Regular lives, 0 to 5.</summary>
    Life,

    /// <summary>Seconds of unlimited lives that were granted.</summary>
    UnlimitedLife,
    PiggyBank,
    PaintBrush = 50,
}
