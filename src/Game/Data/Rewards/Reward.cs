namespace Lumo.Game.Data;

/// <summary>What becomes of lives in a reward.</summary>
public enum LivesGo
{
    /// <summary>They wait in the inbox until the player takes them.</summary>
    ToInbox,

    /// <summary>They are the player's at once, as far as there is room for them.</summary>
    ToPlayer,

    /// <summary>All lives are filled up, however few are in the reward.</summary>
    UpToFull,
}

/// <summary>The one way in which presents, prizes, chests and purchases come to the player: at once and for good.</summary>
public static class Reward
{
    /// <param name="coinsFly">The map lets the coins fly to their counter later, and doesn't count them before.</param>
    /// <param name="syncNow">Tells the backend by itself. Otherwise the caller does.</param>
    public static void Give(IEnumerable<(InventoryItemType Item, int Amount)> things, LivesGo lives, bool coinsFly = true, bool syncNow = true)
    {
        foreach (var (item, amount) in things) Give(item, amount, lives, coinsFly, syncNow);
    }

    /// <inheritdoc cref="Give(IEnumerable{ValueTuple{InventoryItemType, int}}, LivesGo, bool, bool)"/>
    public static void Give(InventoryItemType item, int amount, LivesGo lives = LivesGo.ToPlayer, bool coinsFly = true, bool syncNow = true)
    {
        if (amount <= 0) return;
        switch (item)
        {
            case InventoryItemType.Life when lives == LivesGo.ToInbox:
                PutIntoInbox(amount);
                break;
            case InventoryItemType.Life when lives == LivesGo.UpToFull:
                LifeStatusHelper.Instance.Refill();
                break;
            case InventoryItemType.Life:
                LifeStatusHelper.Instance.IncreaseLife(syncNow, amount);
                break;
            case InventoryItemType.UnlimitedLife:
                LifeStatusHelper.Instance.AddUnlimitedLife(amount);
                break;
            default:
                InventoryHelper.Instance.AddItemAmount(item, amount, syncNow);
                if (item == InventoryItemType.Coins && coinsFly) InventoryHelper.Instance.DelayedCoins += amount;
                break;
        }
    }

    private static void PutIntoInbox(int lives)
    {
        var gift = DateTimeExtensions.NowInTotalSeconds().ToString();
        // there may be another gift of this second
        for (var number = 0; lives > 0; number++)
            if (InboxDAO.Instance.AddEntry("Daily Bonus", gift, fromId: number, InboxType.Gift))
                lives--;
    }
}
