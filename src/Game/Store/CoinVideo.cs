using Lumo.Game.Data;
using Lumo.Game.Rewards;

namespace Lumo.Game.Store;

/// <summary>A video that brings coins to whoever watches it to its end.</summary>
internal static class CoinVideo
{
    public const int Coins = 30;

    /// <param name="ended">Called when it is over, with or without the coins.</param>
    public static void Show(WatchVideoType type, Action? ended = null) => Neighbours.Advertisements.ShowWatchVideo(type, new(isWatched =>
    {
        if (isWatched)
        {
            Reward.Give(InventoryItemType.Coins, Coins);
            ItemGetDialog.Show([(InventoryItemType.Coins, Coins)]);
        }
        ended?.Invoke();
    }));
}
