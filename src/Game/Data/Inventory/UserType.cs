namespace Lumo.Game.Data;

/// <summary>What is known of the player, kept as the amount of <see cref="InventoryItemType.UserType"/>.</summary>
[Flags]
public enum UserType
{
    USER_TYPE_PAID = 1,
    USER_TYPE_NAME_CHANGED = 2,
    USER_TYPE_3 = 4,

    /// <summary>Not 8: stored data and the backend have it so.</summary>
    USER_TYPE_4 = 5,
    USER_TYPE_5 = 16,
    USER_TYPE_6 = 32,
    USER_TYPE_7 = 64,
    USER_TYPE_ALL_TRUE = 127,
}
