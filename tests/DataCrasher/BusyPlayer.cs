using Lumo.Engine;
using Lumo.Game.Data;

namespace Lumo.DataCrasher;

/// <summary>
/// A player who wins, buys, claims and loses lives in every frame. In worlds of the same seed it does the same, so the
/// data after a frame can be told from any other world that has come as far.
/// </summary>
public static class BusyPlayer
{
    private const string KeyFrame = "frame";

    /// <summary>Number of the last frame that is in the data.</summary>
    public static int LastFrame => (int)SimpleDbPropertyDao.Instance.FindNumberByKey(KeyFrame);

    public static void PlayFrame(World world)
    {
        var frame = LastFrame + 1;
        if (frame == 1) InventoryHelper.Instance.SetInitialValues();
        ((SteppedClock)world.Device).Pass(TimeSpan.FromMinutes(Chance.Play.Range(0, 200)));
        switch (Chance.Play.Range(0, 4))
        {
            case 0: Win(); break;
            case 1: Buy(); break;
            case 2: TakeBonus(); break;
            default: LifeStatusHelper.Instance.UseLife(); break;
        }
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyFrame, frame);
        world.Step();
    }

    private static void Win()
    {
        LevelHelper.Instance.SaveOrUpdateLevel(LevelHelper.Instance.GetHighestLevelUserWon() + 1, Chance.Play.Range(1, 9999), 3);
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Stars, 3, syncNow: true);
        LifeStatusHelper.Instance.IncreaseLife(syncNow: false);
        if (!ChestHelper.Instance.UserHasLumoChest()) return;
        ChestHelper.Instance.UpdateLevelLumoChestId();
        foreach (var (item, amount) in ChestHelper.Instance.GetLumoChestRewards()) InventoryHelper.Instance.AddItemAmount(item, amount, syncNow: true);
    }

    private static void Buy()
    {
        if (!InventoryHelper.Instance.SpendItemIfPossible(InventoryItemType.Coins, 100, syncNow: true)) return;
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Hammer, 3, syncNow: true);
        LifeStatusHelper.Instance.AddUnlimitedLife(1);
    }

    private static void TakeBonus()
    {
        if (!DailyBonusHelper.Instance.IsDailyBonusAvailable()) return;
        DailyBonusHelper.Instance.GetDailyBonusRewards();
        var (item, amount) = DailyBonusHelper.Instance.PickDailyBonusReward(0);
        DailyBonusHelper.Instance.WaitForClaim();
        DailyBonusHelper.Instance.ClaimDailyBonusClicked(item, amount);
    }
}
