namespace Lumo.Game.Data;

/// <summary>Names what is downloaded.</summary>
public static class DownloadPurposes
{
    /// <summary>The picture of a friend.</summary>
    public static string GetPurposeFbId(string facebookId) => "FB_" + facebookId;
}
