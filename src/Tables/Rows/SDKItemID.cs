namespace Lumo.Tables;

/// <summary>What publishers and shops call things. The numbers stand in their tables and messages.</summary>
public enum SDKItemID
{
    None,
    Diamonds,
    Coins,
    Hammer,
    Anvil,
    BoxingGlove,
    Rocket,
    Bomb,
    DiscoBall,
    Extra5Moves,
    Dice,
    UserType,
    Stars,
    Life,
    UnlimitedLife,
    PiggyBank,
    PaintBrush = 51,

    金币150 = 101,
    金币600,
    金币1200,
    金币2400,
    金币5000,
    金币10000,

    新人礼包 = 201,
    初级礼包,
    中级礼包,
    高级礼包,
    进阶礼包,
    终极礼包,
    视频礼包,

    TeamCreat = 301,
    SocialHelp,
    TeamPrize,
    Ego,

    测试计费 = 999,
}

/// <summary>Leads from their names of things to the game's own, and back.</summary>
public static class SDKDataExtra
{
    public static SDKItemID GetSDKItemID(this InventoryItemType item) => (SDKItemID)(item + 1);

    public static InventoryItemType GetInventoryItemTypte(this SDKItemID item) => (InventoryItemType)(item - 1);
}
