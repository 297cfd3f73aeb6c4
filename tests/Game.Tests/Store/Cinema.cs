using Lumo.Game.Core;
using Lumo.Game.Data;

namespace Lumo.Game.Tests.Store;

/// <summary>Has a single video to show, in one place only.</summary>
internal sealed class Cinema(WatchVideoType place) : IAdvertisements
{
    private int _videos = 1;

    public int GetWatchVideoRemanentTime(WatchVideoType type) => type == place ? _videos : 0;

    public void ShowWatchVideo(WatchVideoType type, Answer<bool> ended)
    {
        _videos--;
        ended.Give(true);
    }
}
