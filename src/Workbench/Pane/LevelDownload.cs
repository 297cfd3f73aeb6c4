using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>Fetches levels that somebody wants to try out. They take the place of those of the build until they are forgotten.</summary>
internal sealed class LevelDownload(Bench bench)
{
    private const string Purpose = "levels.zip";

    private int _percent;

    private static DownloadManager Downloads => DownloadManager.Instance;

    private static bool IsRunning => Downloads.DownloadsInProgress.Contains(Purpose);

    private string Folder => bench.Game.DataFolder!;

    public static Page CreatePage(Bench bench)
    {
        var download = new LevelDownload(bench);
        Page page = null!;
        return page = new Page(Localization.Get(Term.WorkbenchFetch), () =>
        [
            new Line(Localization.Get(Term.WorkbenchFetchNow), () => download.Begin(page.Search.Trim())) { Value = () => IsRunning ? $"{download._percent} %" : "" },
            new Line(Localization.Get(Term.WorkbenchForget), download.Forget) { Value = download.Count },
        ])
        {
            Question = Term.WorkbenchAddress,
        };
    }

    private void Begin(string address)
    {
        if (IsRunning) return;
        // a broken download goes on, a finished one may have changed at its address
        if (Downloads.HasDownloaded(Purpose)) Downloads.DeleteFile(Purpose);
        Downloads.StartOrResumeDownload(Purpose, address, version: address);
        Routine.InWorld(Install());
    }

    private IEnumerator<Wait> Install()
    {
        var progress = Routine.InWorld(Downloads.ShowProgress((come, all) => _percent = (int)(100L * come / all), static _ => { }, [Purpose]));
        yield return Wait.While(static () => IsRunning);
        progress.Stop();
        var (folder, isGood) = (Folder, false);
        if (Downloads.GetPath(Purpose) is { } file)
        {
            yield return Wait.For(new WaitForThreadedTask(() => isGood = LevelVariants.Unpack(folder, File.ReadAllBytes(file))));
            if (isGood) bench.InGame(() => LevelVariants.ReplaceABLevels(folder));
        }
        UPanelManager.ShowTips(isGood ? Term.WorkbenchDone : Term.WorkbenchNoLevels);
    }

    private void Forget() => bench.InGame(() => LevelVariants.RemoveABLevels(Folder));

    private string Count() => bench.Ask(static () => LevelVariants.LevelABHash?.Count.ToString() ?? "");
}
