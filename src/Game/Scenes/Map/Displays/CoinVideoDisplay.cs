using System.Numerics;
using Lumo.Game.Data;

namespace Lumo.Game.Scenes;

/// <summary>Coins for watching a video. It is there as long as there is one to watch.</summary>
public sealed class CoinVideoDisplay() : MapDisplay(Art.Ui.CoinVideo, MapSide.Left)
{
    private const int Coins = 30, CoinsToSee = 10;

    public override void UpdateDisplay() => Object.Active = Neighbours.Publisher.GetWatchVideoRemanentTime(WatchVideoType.MainCoin) > 0;

    protected override void Open() => Neighbours.Publisher.ShowWatchVideo(WatchVideoType.MainCoin, watched =>
    {
        if (!watched) return;
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Coins, Coins, syncNow: true);
        InventoryHelper.Instance.DelayedCoins += Coins;
        Neighbours.Publisher.ShowReward(InventoryItemType.Coins, Coins,
            () => MapUIAnimationController.Instance?.StartCoinCollectAnimation(Coins, CoinsToSee, Object.Position + new Vector3(0.8f, 0, 0)));
        UpdateDisplay();
    });
}
