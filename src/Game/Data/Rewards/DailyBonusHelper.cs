namespace Lumo.Game.Data;

/// <summary>
/// Once a day the player picks one of nine hidden cards. The backend hears of it when there is a connection.
/// </summary>
public sealed class DailyBonusHelper
{
    /// <summary>Highest level won from which on there is a bonus.</summary>
    private const int MinLevel = 25;

    /// <summary>The local date of the last bonus on this device. It lies beside what the bonus gave, so that neither lasts without the other.</summary>
    private const string KeyTakenOn = "SaveDailyBonusReward";

    private const string DateFormat = "yyyy-MM-dd";

    private static readonly WorldValue<DailyBonusHelper> _instance = new(() => new DailyBonusHelper());

    private List<(InventoryItemType Item, int Amount)> _cards = [];

    public static DailyBonusHelper Instance => _instance.Value;

    private static string ClaimKey => "DailyBonus" + Neighbours.Publisher.UserId;

    private static string Today => Time.Now.ToString(DateFormat);

    /// <summary>The cards in the order in which they lie on the table.</summary>
    public Goods GetDailyBonusRewards()
    {
        _cards =
        [
            (InventoryItemType.Coins, 50), (InventoryItemType.Life, 5), (InventoryItemType.Anvil, 1),
            (InventoryItemType.Bomb, 1), (InventoryItemType.BoxingGlove, 1), (InventoryItemType.Dice, 1),
            (InventoryItemType.DiscoBall, 1), (InventoryItemType.Hammer, 1), (InventoryItemType.Rocket, 1),
        ];
        Chance.Play.Shuffle(_cards);
        return _cards;
    }

    public (InventoryItemType Item, int Amount) PickDailyBonusReward(int value)
    {
        LogManager.Debug(LogTags.DailyBonus, "Daily Bonus Reward: {0}", _cards[value].Item);
        return _cards[value];
    }

    public bool IsDailyBonusAvailable() => LevelHelper.Instance.GetHighestLevelUserWon() >= MinLevel && !IsDailyBonusWaitingForClaim();

    /// <summary>True when today's bonus was taken.</summary>
    public bool IsDailyBonusWaitingForClaim() => SimpleDbPropertyDao.Instance.FindValueByKey(KeyTakenOn) == Today;

    /// <summary>A card is picked; the backend has to hear of it.</summary>
    public void WaitForClaim() => SetDailyWaitingClaimStatus(true);

    public void SetDailyWaitingClaimStatus(bool value) => SimpleSyncPropertiesDAO.Instance.UpdateOrCreateValueByKey(
        ClaimKey, DateTimeExtensions.NowInTotalSeconds().ToString(), synced: !value);

    /// <summary>Gives the player what the card shows.</summary>
    public void ClaimDailyBonusClicked(InventoryItemType selectedItem, int amount)
    {
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyTakenOn, Today);
        Reward.Give(selectedItem, amount, LivesGo.ToInbox);
        Neighbours.Map.ShowDailyBonus();
        Neighbours.Backend.ClaimDailyBonus();
    }

    /// <summary>Whether the backend knows of the last bonus. Also true when there was none.</summary>
    public bool IsClaimSynced => SimpleSyncPropertiesDAO.Instance.IsKeySynced(ClaimKey);

    /// <summary>Seconds since the card was picked.</summary>
    public long GetClaimDuration()
    {
        var now = DateTimeExtensions.NowInTotalSeconds();
        var picked = SimpleSyncPropertiesDAO.Instance.FindValueByKey(ClaimKey).ToNumber<long>();
        LogManager.Debug(LogTags.DailyBonus, "Claim request sent, Claim Time: {0}, Duration: {1}", picked, now - picked);
        return now - picked;
    }
}
