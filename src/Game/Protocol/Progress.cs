namespace Lumo.Game.Protocol;

/// <summary>The best result in a level.</summary>
public sealed class UserLevelProgressMetaData : Message
{
    [Field(1, Always = true)] public int LevelNo { get; set; }
    [Field(2, Always = true)] public int Score { get; set; }
    [Field(3, Always = true)] public int Stars { get; set; }
}

/// <summary>What the player owns.</summary>
public sealed class InventoryMetaData : Message
{
    [Field(1)] public int Coins { get; set; }
    [Field(2)] public int Hammer { get; set; }
    [Field(3)] public int Anvil { get; set; }
    [Field(4)] public int BoxingGlove { get; set; }
    [Field(5)] public int Rocket { get; set; }
    [Field(6)] public int Bomb { get; set; }
    [Field(7)] public int DiscoBall { get; set; }
    [Field(8)] public int Extra5Moves { get; set; }

    /// <summary>The dice.</summary>
    [Field(9)] public int Shuffle { get; set; }
    [Field(10)] public int UserType { get; set; }
    [Field(11)] public int Stars { get; set; }
    [Field(12)] public int Life { get; set; }

    /// <summary>Date from which the next life is counted.</summary>
    [Field(13)] public string? LifeTime { get; set; }

    /// <summary>Seconds left; -1 for a window that is over.</summary>
    [Field(14)] public int UnlimitedLife { get; set; }
}

/// <summary>The state of the level chest.</summary>
public sealed class ChestMetaData : Message
{
    /// <summary>The next level to play when the chest was last opened.</summary>
    [Field(1)] public int LumoChest { get; set; }
}

/// <summary>Results that the backend does not know yet.</summary>
public sealed class SyncLevelMessage : Message
{
    [Field(1)] public List<UserLevelProgressMetaData> Progress { get; } = [];
}

public sealed class SyncInventoryMessage : Message
{
    [Field(1)] public InventoryMetaData? Inventory { get; set; }
}

public sealed class SyncInventoryResponseMessage : Message
{
    /// <summary>Seconds left, as the backend counts them.</summary>
    [Field(1)] public int UnlimitedLife { get; set; }

    /// <summary>Milliseconds since 1970.</summary>
    [Field(2)] public long ServerTime { get; set; }
}

public sealed class SyncChestMessage : Message
{
    [Field(1)] public ChestMetaData? Chests { get; set; }
}

/// <summary>All that the game knows of the player. The backend answers with what holds from now on.</summary>
public sealed class SyncFullMessage : Message
{
    [Field(1)] public List<UserLevelProgressMetaData> LevelProgress { get; } = [];
    [Field(2)] public InventoryMetaData? Inventory { get; set; }
    [Field(3)] public ChestMetaData? Chests { get; set; }

    /// <summary>Stage in the champions league.</summary>
    [Field(4)] public int ClLevel { get; set; }
    [Field(5)] public long ClId { get; set; }
}

public sealed class SyncFullResponseMessage : Message
{
    [Field(1)] public List<UserLevelProgressMetaData> LevelProgress { get; } = [];
    [Field(2)] public InventoryMetaData? Inventory { get; set; }
    [Field(3)] public ChestMetaData? Chests { get; set; }

    /// <summary>To be added to the inventory.</summary>
    [Field(5)] public InventoryMetaData? DeltaInventory { get; set; }

    /// <summary>Milliseconds since 1970.</summary>
    [Field(6)] public long ServerTime { get; set; }

    /// <summary>1 when the progress of this device holds.</summary>
    [Field(7)] public int ClientChosen { get; set; }
}

/// <summary>The player has taken the daily bonus.</summary>
public sealed class DailyClaimMessage : Message
{
    /// <summary>Seconds since then.</summary>
    [Field(1, Always = true)] public long Duration { get; set; }
}
