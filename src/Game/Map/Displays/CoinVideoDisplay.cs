using Lumo.Game.Data;
using Lumo.Game.Store;

namespace Lumo.Game.Map;

/// <summary>Coins for watching a video. It is there as long as there is one to watch.</summary>
public sealed class CoinVideoDisplay() : MapDisplay(Art.Ui.CoinVideo, MapSide.Left)
{
    public override void UpdateDisplay() => Object.Active = Neighbours.Advertisements.GetWatchVideoRemanentTime(WatchVideoType.MainCoin) > 0;

    protected override void Open() => CoinVideo.Show(WatchVideoType.MainCoin, UpdateDisplay);
}
