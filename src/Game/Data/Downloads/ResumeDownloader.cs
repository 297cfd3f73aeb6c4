using Lumo.Game.Core.Net;

namespace Lumo.Game.Data;

/// <summary>
/// Fetches what is still missing of one file. What has come is appended to a temporary file, and its size noted, piece
/// by piece; the file gets its true name when all of it is there.
/// </summary>
internal sealed class ResumeDownloader(DownloadMetaData download, Dictionary<string, DownloadInProgresData> inProgress)
{
    private const int FragmentSize = 65536;

    private readonly string _temporary = DownloadManager.PathForDownload(download.Purpose, forTemp: true);
    private HttpRequest? _resumeRequest;
    private bool _answered;

    private static DownloadMetaDataDao Table => DownloadMetaDataDao.Instance;

    private string Purpose => download.Purpose;

    public void ResumeDownload() => Guard(() =>
    {
        MatchFileAndRecord();
        if (download.DownloadSize > 0 && download.DownloadedSize == download.DownloadSize)
        {
            Finish();
            return;
        }
        LogManager.Debug(LogTags.DownloadManager, "Asking content for {0} from byte {1}", Purpose, download.DownloadedSize);
        _resumeRequest = new HttpRequest(HttpMethod.Get, download.ContentUrl, OnAnswer)
        {
            FragmentSize = FragmentSize,
            DisableCache = true,
            Headers = { ["Range"] = $"bytes={download.DownloadedSize}-{download.DownloadSize}" },
        }.Send();
    });

    /// <summary>Forgets the download and what it has stored, and starts it again with the latest wish when asked.</summary>
    public void CancelDownload(bool retry)
    {
        LogManager.Debug(LogTags.DownloadManager, "Cancelling  download purpose {0}", Purpose);
        inProgress.Remove(Purpose, out var wish);
        File.Delete(_temporary);
        Table.DeleteEntity(download);
        _resumeRequest?.Abort();
        if (retry && wish != null) DownloadManager.Instance.StartOrResumeDownload(Purpose, wish.Url, wish.Version);
    }

    /// <summary>The program can have ended between a write to the file and the note about it, or the other way round: both go back to what is sure.</summary>
    private void MatchFileAndRecord()
    {
        using var file = new FileStream(_temporary, FileMode.OpenOrCreate);
        if (file.Length < download.DownloadedSize) download.DownloadedSize = (int)file.Length;
        else file.SetLength(download.DownloadedSize);
    }

    private void OnAnswer(HttpRequest request, HttpResponse? response)
    {
        if (!inProgress.TryGetValue(Purpose, out var wish) || wish.ResumeDownloader != this)
        {
            LogManager.Debug(LogTags.DownloadManager, "A head ended however request seems to be cancelled: {0}", Purpose);
            return;
        }
        if (response is { IsSuccess: true })
        {
            if (wish.Version != download.Version) CancelDownload(retry: true);
            else Guard(() =>
            {
                Store(response);
                if (request.State == HttpState.Finished) End();
            });
            return;
        }
        if (response == null) LogManager.Debug(LogTags.DownloadManager, "Response null. Server unreachable? Try again later.");
        else LogManager.Error(LogTags.DownloadManager, "Unexpected response from server: {0}", response.Status);
        inProgress.Remove(Purpose);
    }

    /// <summary>Appends what has come.</summary>
    private void Store(HttpResponse response)
    {
        // a server that knows no ranges sends the whole file again
        if (!_answered && response.Status != 206) download.DownloadedSize = 0;
        _answered = true;
        using (var file = new FileStream(_temporary, FileMode.OpenOrCreate))
        {
            file.SetLength(download.DownloadedSize);
            file.Seek(0, SeekOrigin.End);
            foreach (var fragment in response.TakeFragments()) file.Write(fragment);
            download.DownloadedSize = (int)file.Length;
        }
        download.Status = DownloadStatus.Downloading;
        Table.UpdateEntity(download);
        LogManager.Debug(LogTags.DownloadManager, "Download for {0} Status: Range {1}/{2} ({3:0.00})",
            Purpose, download.DownloadedSize, download.DownloadSize, (float)download.DownloadedSize / download.DownloadSize);
    }

    /// <summary>The answer is over. Only a whole file counts; what is missing comes with the next try.</summary>
    private void End()
    {
        if (download.DownloadedSize == download.DownloadSize) Finish();
        else if (download.DownloadedSize < download.DownloadSize) inProgress.Remove(Purpose);
        else
        {
            LogManager.Error(LogTags.DownloadManager, "More than {0} bytes came for {1}.", download.DownloadSize, Purpose);
            CancelDownload(retry: false);
        }
    }

    private void Finish()
    {
        File.Move(_temporary, DownloadManager.PathForDownload(Purpose), overwrite: true);
        download.Status = DownloadStatus.Finished;
        Table.UpdateEntity(download);
        LogManager.Debug(LogTags.DownloadManager, "Download finished for: {0}", Purpose);
        inProgress.Remove(Purpose);
    }

    /// <summary>A disk that is full must not keep anybody waiting. The next try goes on from what is stored.</summary>
    private void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            LogManager.Error(LogTags.DownloadManager, "An error occured while downloading {0} due to {1}.Cancelling!", Purpose, e);
            inProgress.Remove(Purpose);
            _resumeRequest?.Abort();
        }
    }
}
