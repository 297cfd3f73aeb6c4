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
        if (Read(path) is not { } log)
        {
            afterUpload?.Invoke(false, uploadName);
            yield break;
        }
        var request = new HttpRequest(HttpMethod.Post, backendUploadPath)
        {
            ConnectTimeout = UploadTimeout,
            Timeout = UploadTimeout,
            Content = new MultipartFormDataContent
            {
                { new StringContent(uploadName), "filename" },
                { new StringContent(crmId), "crmId" },
                { new ByteArrayContent(log) { Headers = { ContentType = new("text/plain") } }, "log", Path.GetFileName(path) },
            },
        }.Send();
        yield return Wait.For(request);
        afterUpload?.Invoke(request.Response is { IsSuccess: true }, uploadName);
    }

    /// <summary>Null for a log that can't be read.</summary>
    internal static byte[]? Read(string path)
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
