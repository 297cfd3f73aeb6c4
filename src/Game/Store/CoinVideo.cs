using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>A video that brings coins to whoever watches it to its end.</summary>
internal static class CoinVideo
{
    public const int Coins = 30;

    /// <param name="watched">Called when the coins belong to the player.</param>
    public static void Show(WatchVideoType type, Action? watched = null) => Neighbours.Advertisements.ShowWatchVideo(type, isWatched =>
    {
        if (!isWatched) return;
        Reward.Give(InventoryItemType.Coins, Coins);
        ItemGetDialog.Show([(InventoryItemType.Coins, Coins)]);
        watched?.Invoke();
    });
}
