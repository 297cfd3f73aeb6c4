using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Publisher;

namespace Lumo.Game.Tests.Backend;

public class VersionTests : WorldTest
{
    [Theory]
    [InlineData(null, true, false, 3, "")]
    [InlineData("abc", true, false, 3, "")]
    [InlineData("3257", false, false, 0, "old piggy")]
    [InlineData("2700", false, true, 0, "")]
    [InlineData("4000", false, true, 0, "old piggy")]
    public void What_older_versions_have_kept_is_taken_over_once(string? before, bool isNew, bool isUpgraded, int lives, string left)
    {
        var properties = SimpleDbPropertyDao.Instance;
        if (before != null) properties.UpdateOrCreateValueByKey("Current_Version", before);
        properties.UpdateOrCreateValueByKey("number_of_lifes", 3);
        properties.UpdateOrCreateValueByKey("KeyAB_EGO", "old");
        OnceDataHelper.Instance.CompleteKey(MapLessons.KeyStarChestOpen);
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.PiggyBank, 7, notSynced: false, syncNow: false);
        VersionUpgrade.Instance.CheckVersionUpgrade();
        var (version, inventory) = (VersionUpgrade.Instance, InventoryHelper.Instance);
        Assert.Equal((isNew, isUpgraded, lives), (version.IsNewInstall, version.IsUpgraded, inventory.GetItemAmount(InventoryItemType.Life)));
        Assert.Equal(left, (properties.FindValueByKey("KeyAB_EGO") + (inventory.GetItemAmount(InventoryItemType.PiggyBank) > 0 ? " piggy" : "")).Trim());
        Assert.Equal(isNew ? "1" : null, properties.FindValueByKey(MapLessons.KeyStarChestOpen));
        Assert.Equal("3257", properties.FindValueByKey("Current_Version"));
    }

    [Theory]
    [InlineData("""{ "status": 1, "data": ["1_2_30", "9_1_1", "7", "2_3_1", "1_6_2"] }""", 30, 2)]
    [InlineData("""{ "status": "0", "data": ["1_2_30"] }""", 0, 0)]
    [InlineData("""{ "status": 1, "data": ["1_2_-30", "1_11_1", "1_101_1", "1_2_x"] }""", 0, 0)]
    [InlineData("[1]", 0, 0)]
    [InlineData("what?", 0, 0)]
    public void Gifts_of_the_publisher_are_known_things_only(string gift, int coins, int rockets)
    {
        PublisherGifts.GiveUserReward(gift);
        var inventory = InventoryHelper.Instance;
        Assert.Equal((coins, rockets, 0), (inventory.CachedCoin, inventory.GetItemAmount(InventoryItemType.Rocket), inventory.GetItemAmount(InventoryItemType.UserType)));
        foreach (var taken in new[] { "2_20", "2_20", "0_5", "2_-5", "x" }) PublisherGifts.ReduceUserItems(taken);
        Assert.Equal(Math.Max(0, coins - 20), inventory.CachedCoin);
    }
}
