/*
 * Keeps downloads by two records: a dictionary of what runs now, and a table of rows with version,
 * size and status, from which a later start goes on. A start finds the file finished, resumes from
 * its row, or first asks the server for the size with a HEAD request, whose reply creates the row.
 * A ResumeDownloader, which shares the dictionary, then does the transfer. Fetch waits until the
 * purpose has left the dictionary and reads from the table whether the file came.
 */
using Lumo.Game.Core.Net;

namespace Lumo.Game.Data;

/// <summary>
/// Fetches files that may be large. A download goes on where it stopped, whatever ended it: the network, the server or
/// the program. Each has a purpose, which is its key and its file's name, and a version that replaces older ones.
/// </summary>
public sealed class DownloadManager
{
    private const string Folder = "CSDownloads";

    private static readonly WorldValue<DownloadManager> _instance = new(static () => new DownloadManager());

    private readonly Dictionary<string, DownloadInProgresData> _inProgress = [];

    private DownloadManager()
    {
        // The folder has to exist before File.Delete is called, which accepts a missing file but
        // throws for a missing folder.
        if (World.Current.DataFolder is { } folder) Directory.CreateDirectory(Path.Combine(folder, Folder));
    }

    public static DownloadManager Instance => _instance.Value;

    /// <summary>The purposes that are being fetched at the moment.</summary>
    public IReadOnlyCollection<string> DownloadsInProgress => _inProgress.Keys;

    private static DownloadMetaDataDao Table => DownloadMetaDataDao.Instance;

    /// <summary>Starts a download, or lets it go on. False when that version is there already.</summary>
    public bool StartOrResumeDownload(string purpose, string url, string version)
    {
        if (World.Current.DataFolder == null || !IsFileName(purpose))
        {
            LogManager.Error(LogTags.DownloadManager, "Can not store purpose '{0}'.", purpose);
            return false;
        }
        // One entry per purpose: a second call only writes its wish into the running one and
        // starts nothing itself, yet returns true.
        if (_inProgress.TryGetValue(purpose, out var running))
        {
            LogManager.Debug(LogTags.DownloadManager, running.Version == version
                ? "Download already in progress for purpose '{0}'"
                : "Download in progress for purpose '{0}' will be cancelled due to new version download.", purpose);
            (running.Url, running.Version) = (url, version);
            return true;
        }

        var known = Table.FindByPurpose(purpose);
        if (known?.Version == version && known.Status == DownloadStatus.Finished)
        {
            LogManager.Debug(LogTags.DownloadManager, "Already downloaded purpose '{0}' for version '{1}'", purpose, version);
            return false;
        }
        // Partial bytes of one version must not be continued as another, so the temp file goes
        // with its row, and the null sends the purpose through AskForSize like a new one.
        if (known != null && known.Version != version)
        {
            File.Delete(PathForDownload(purpose, forTemp: true));
            Table.DeleteEntity(known);
            known = null;
        }
        _inProgress[purpose] = new DownloadInProgresData { Url = url, Version = version };
        if (known == null) AskForSize(purpose, url, version);
        else
        {
            LogManager.Debug(LogTags.DownloadManager, "Will resume purpose '{0}' for version '{1}'", purpose, version);
            Resume(known);
        }
        return true;
    }

    /// <summary>Waits for a file that is needed now. What it is told is null when the file hasn't come.</summary>
    public IEnumerator<Wait> Fetch(string purpose, string url, Action<string?> fetched)
    {
        // The address serves as the version, so a new address fetches anew, while for a finished
        // one nothing starts and the wait ends at once.
        StartOrResumeDownload(purpose, url, version: url);
        yield return Wait.While(() => _inProgress.ContainsKey(purpose));
        fetched(GetPath(purpose));
    }

    public bool HasDownloaded(string purpose) => Table.FindByPurpose(purpose)?.Status == DownloadStatus.Finished;

    /// <summary>Where the finished file lies, or null.</summary>
    public string? GetPath(string purpose) => HasDownloaded(purpose) ? PathForDownload(purpose) : null;

    /// <summary>Removes a download with its files, unless it is running.</summary>
    public void DeleteFile(string purpose)
    {
        if (_inProgress.ContainsKey(purpose) || Table.FindByPurpose(purpose) is not { } known) return;
        Table.DeleteEntity(known);
        File.Delete(PathForDownload(purpose));
        File.Delete(PathForDownload(purpose, forTemp: true));
    }

    /// <summary>Gives up running downloads and what they have stored: all, or those whose purpose starts with a text.</summary>
    public void AbortAll(string filter = "")
    {
        foreach (var (purpose, running) in _inProgress.ToArray())
        {
            if (!purpose.StartsWith(filter, StringComparison.Ordinal)) continue;
            running.HeadRequest?.Abort();
            // A downloader is only told to cancel; its entry isn't touched here. Before there is
            // one, just the size is being asked for, and removing the entry makes OnSize ignore a
            // late reply.
            if (running.ResumeDownloader != null) running.ResumeDownloader.CancelDownload(retry: false);
            else _inProgress.Remove(purpose);
        }
    }

    /// <summary>Tells how many bytes of how many are there, until all purposes are finished.</summary>
    public IEnumerator<Wait> ShowProgress(Action<int, int> progress, Action<bool> complete, IReadOnlyList<string>? purposes)
    {
        if (purposes == null)
        {
            // Without a list the progress is full, but complete gets false. An empty list counts
            // as finished and gives true.
            progress(1, 1);
            complete(false);
            yield break;
        }
        while (true)
        {
            var (downloaded, total, finished) = (0, 0, true);
            foreach (var purpose in purposes)
            {
                var known = Table.FindByPurpose(purpose);
                finished &= known?.Status == DownloadStatus.Finished;
                if (known == null) continue;
                downloaded += known.DownloadedSize;
                total += known.DownloadSize;
                yield return Wait.Frame;
            }
            if (finished)
            {
                progress(total, total);
                complete(true);
                yield break;
            }
            // Nothing may look full before its status is finished: with 500 of 500 bytes there, it
            // tells 499 of 500. Without sizes that would give -1 of 0, hence 0 of 1.
            if (downloaded == 0 && total == 0) progress(0, 1);
            else progress(Math.Min(downloaded, total - 1), total);
            yield return Wait.Frame;
        }
    }

    internal static string PathForDownload(string purpose, bool forTemp = false) =>
        Path.Combine(World.Current.DataFolder!, Folder, purpose + (forTemp ? ".temp" : ""));

    /// <summary>Whether a name stays in its folder.</summary>
    internal static bool IsFileName(string purpose) =>
        purpose is not ("" or "." or "..") && purpose.IndexOfAny(['/', '\\', .. Path.GetInvalidFileNameChars()]) < 0;

    private void AskForSize(string purpose, string url, string version)
    {
        LogManager.Debug(LogTags.DownloadManager, "Will download for purpose '{0}'", purpose);
        // OnSize accepts a reply only from the request stored here, so the reply must not come
        // before Send has returned.
        _inProgress[purpose].HeadRequest = new HttpRequest(HttpMethod.Head, url, (request, response) => OnSize(request, response, purpose, url, version))
        {
            DisableCache = true,
        }.Send();
    }

    private void OnSize(HttpRequest request, HttpResponse? response, string purpose, string url, string version)
    {
        // The entry may be gone after AbortAll, or belong to a later start of the same purpose
        // with a request of its own. This reply must then leave it alone.
        if (!_inProgress.TryGetValue(purpose, out var running) || running.HeadRequest != request)
        {
            LogManager.Debug(LogTags.DownloadManager, "Cancelled purpose: {0}", purpose);
            return;
        }
        running.HeadRequest = null;
        try
        {
            if (response is { Status: 200 })
            {
                // A missing header becomes an empty text, which throws, as does a size above
                // 2147483647. The catch logs it, and no row is created.
                var size = int.Parse(response.Header("Content-Length") ?? "");
                var fresh = new DownloadMetaData(url, size, version, purpose);
                Table.CreateEntity(fresh);
                File.Delete(PathForDownload(purpose, forTemp: true));
                LogManager.Debug(LogTags.DownloadManager, "Will download {0} bytes for  '{1}'", size, purpose);
                Resume(fresh);
                return;
            }
            if (response == null) LogManager.Debug(LogTags.DownloadManager, "Download failed due to network for purpose '{0}'", purpose);
            else LogManager.Error(LogTags.DownloadManager, "Response is not ok! for: {0}", url);
        }
        catch (Exception e)
        {
            LogManager.Error(LogTags.DownloadManager,
                "An error occured during download purpose '{0}' due to {1}. Content-Length and Resume Support is mandatory for this downlaoder.", purpose, e);
        }
        // Reached after a failure, while a good start returns above. Without it Fetch would wait
        // on, and later starts would take the purpose for a running one.
        _inProgress.Remove(purpose);
    }

    private void Resume(DownloadMetaData download)
    {
        // The entry must exist already. The downloader is stored in it before it starts, so that
        // AbortAll can find it from the first moment.
        var downloader = new ResumeDownloader(download, _inProgress);
        _inProgress[download.Purpose].ResumeDownloader = downloader;
        downloader.ResumeDownload();
    }
}
