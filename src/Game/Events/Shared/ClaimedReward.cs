using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The way of a reward from a dialog into the hands of the player.</summary>
public static class ClaimedReward
{
    private const int CoinsToSee = 20;

    /// <summary>
    /// Makes it the player's. The first thing to do once the backend has agreed: whatever goes wrong afterwards, it is not lost.
    /// </summary>
    /// <param name="reward">Null for a rank that gets nothing.</param>
    /// <param name="isSeen">The dialog is still there, and will let the coins fly when it closes. Until then they are not counted on the map.</param>
    /// <returns>The coins that will fly.</returns>
    public static int Give(RankReward? reward, bool isSeen)
    {
        if (reward is null or { Amount: <= 0 }) return 0;
        var coinsFly = reward.Id == InventoryItemType.Coins && isSeen && Neighbours.Map.IsThere;
        Reward.Give(reward.Id, reward.Amount, coinsFly: coinsFly);
        return coinsFly ? reward.Amount : 0;
    }

    /// <summary>Lets coins fly to their counter, for a dialog that has closed.</summary>
    public static void Fly(int coins) => Neighbours.Map.FlyCoins(coins, CoinsToSee);
}
