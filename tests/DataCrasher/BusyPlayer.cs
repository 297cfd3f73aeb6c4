using Lumo.Game.Data;
using Lumo.Game.Tries;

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
            case 0: Play(); break;
            case 1: Buy(); break;
            case 2: TakeBonus(); break;
            default: OpenChest(); break;
        }
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyFrame, frame);
        world.Step();
    }

    private static void Play()
    {
        if (!LevelTry.IsOpen)
        {
            // a win that is not booked yet
            LevelTry.Recover();
            LevelTry.Begin();
            return;
        }
        switch (Chance.Play.Range(0, 5))
        {
            case 0: LevelTry.Lose(); break;
            case 1 when InventoryHelper.Instance.SpendItemIfPossible(InventoryItemType.Coins, 50, syncNow: true): LevelTry.Pay(InventoryItemType.Coins, 50); break;
            default: LevelTry.Win(new WonLevel(LevelHelper.Instance.GetHighestLevelUserWon() + 1, Chance.Play.Range(1, 9999), 3, IsStage: false)); break;
        }
    }

    private static void OpenChest()
    {
        if (!ChestHelper.Instance.UserHasLumoChest()) return;
        ChestHelper.Instance.UpdateLevelLumoChestId();
        Reward.Give(ChestHelper.Instance.GetLumoChestRewards(), LivesGo.UpToFull);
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
