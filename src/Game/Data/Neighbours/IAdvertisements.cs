namespace Lumo.Game.Data;

/// <summary>Videos that bring the player something, and other advertisements. Where there are none, nothing speaks of them.</summary>
public interface IAdvertisements
{
    /// <summary>Whether there is somebody who shows videos, today's limits aside.</summary>
    bool HasVideos => false;

    /// <summary>How often the player can still watch a video of a kind today.</summary>
    int GetWatchVideoRemanentTime(WatchVideoType type) => 0;

    /// <summary>Plays one. The answer comes once: whether it was watched to its end.</summary>
    void ShowWatchVideo(WatchVideoType type, Answer<bool> ended) => ended.Give(false);

    /// <summary>A moment at which the player may be shown something.</summary>
    void ShowAD(AdMoment moment) { }

    /// <summary>The map has come up, and has room for a banner at its upper edge.</summary>
    void ShowBanner() { }
}

/// <summary>Moments for advertisements that ask nothing of the player.</summary>
public enum AdMoment { Map = 1, Offer, Win, Loss }
