using Lumo.Game.Core.Net;

namespace Lumo.Game.Core;

/// <summary>Sends a packed log to the people who can help.</summary>
public sealed class LogUploader(string backendUploadPath)
{
    private const float UploadTimeout = 70;

    /// <summary>Steps of a routine that ends when the upload has. Told whether it arrived, and under which name.</summary>
    public IEnumerator<Wait> Upload(string path, string crmId, Action<bool, string>? afterUpload)
    {
        var uploadName = Guid.NewGuid() + ".zip";
        var request = new HttpRequest(HttpMethod.Post, backendUploadPath) { ConnectTimeout = UploadTimeout, Timeout = UploadTimeout };
        request.AddField("filename", uploadName);
        request.AddField("crmId", crmId);
        if (Read(path) is { } log)
        {
            request.AddFile("log", log, Path.GetFileName(path), "text/plain");
            yield return Wait.For(request.Send());
        }
        afterUpload?.Invoke(request.Response is { IsSuccess: true }, uploadName);
    }

    private static byte[]? Read(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            World.Current.Report(e);
            return null;
        }
    }
}
