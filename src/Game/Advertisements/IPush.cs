namespace Lumo.Game.Advertisements;

/// <summary>
/// Somebody who shows advertisements over the game's window. Whoever connects one sets
/// <c>Neighbours.Advertisements = new ADControl(it)</c>; it may answer late, twice or never.
/// </summary>
public interface IPush
{
    /// <summary>Plays something that covers the window.</summary>
    /// <param name="position">The place in the game; negative for a video that brings the player something.</param>
    void ShowAdAndVideo(int position, Answer<AdPlayResultCode> ended);

    /// <summary>Shows a banner along the upper edge, if there is one.</summary>
    /// <param name="shown">Told whether it can be seen now.</param>
    void ShowBanner(int position, Answer<bool> shown);

    void HideBanner();

    /// <summary>What the banner covers of the window, in pixels.</summary>
    int GetBannerHeight();

    // ---- other games

    /// <summary>Other games that it would like to tell of, as the provider writes them; empty for none. See <see cref="GameShowData"/>.</summary>
    string GetGamePromotionData(int position) => "";

    /// <summary>The player has seen one of them.</summary>
    void SendGamePromotionLog(int position, int id) { }

    /// <summary>The player wants to know more of one of them.</summary>
    void CallPushEvent(int id, int position) { }
}

/// <summary>How it went. The numbers are those of the providers.</summary>
public enum AdPlayResultCode { Success, SkippedForVip, CoolDown, Limit, OtherIsPlaying, NoData, Skipped, Unknown }
