using Lumo.Game.Data;

namespace Lumo.Game.Tests.Store;

/// <summary>Has a single video to show, in one place only.</summary>
internal sealed class Cinema(WatchVideoType place) : IAdvertisements
{
    private int _videos = 1;

    /// <summary>It goes on until the test says how it has ended.</summary>
    public bool IsLong { get; init; }

    public Answer<bool>? Running { get; private set; }

    public int GetWatchVideoRemanentTime(WatchVideoType type) => type == place ? _videos : 0;

    public void ShowWatchVideo(WatchVideoType type, Answer<bool> ended)
    {
        _videos--;
        if (IsLong) Running = ended;
        else ended.Give(true);
    }
}
