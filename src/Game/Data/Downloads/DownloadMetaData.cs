namespace Lumo.Game.Data;

/// <summary>How far a download has come.</summary>
public enum DownloadStatus { SizeKnown, Downloading, Finished }

/// <summary>What is known about one download, also after the program has ended in the middle of it.</summary>
/// <param name="DownloadSize">Bytes of the whole file.</param>
/// <param name="Version">Of its content, as the caller counts them.</param>
/// <param name="Purpose">What it is for, and its file's name.</param>
public sealed record DownloadMetaData(string ContentUrl, int DownloadSize, string Version, string Purpose) : Entity
{
    public DownloadStatus Status { get; set; }

    /// <summary>Bytes that are safely stored.</summary>
    public int DownloadedSize { get; set; }

    /// <summary>For the table: Unix seconds of now, because each change is written at once.</summary>
    public string LastUpdate => DateTimeExtensions.NowInTotalSeconds().ToString();
}
