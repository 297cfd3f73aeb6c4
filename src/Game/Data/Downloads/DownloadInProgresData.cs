using Lumo.Game.Core.Net;

namespace Lumo.Game.Data;

/// <summary>What is wanted for a purpose that is being downloaded. A newer wish takes the place of an older one.</summary>
internal sealed class DownloadInProgresData
{
    public required string Url { get; set; }
    public required string Version { get; set; }

    /// <summary>Asks for the size, as long as it is not known.</summary>
    public HttpRequest? HeadRequest { get; set; }

    public ResumeDownloader? ResumeDownloader { get; set; }
}
