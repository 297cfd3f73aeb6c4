using Lumo.Game.Gameplay;
using Lumo.Game.Start;

namespace Lumo.Workbench;

/// <summary>The first page of the workbench, and those from which the game is started.</summary>
internal static class Pages
{
    public static Page Home(Bench bench)
    {
        var levels = Levels(bench);
        var episodes = Episodes(bench);
        var showcases = Showcases(bench);
        return new Page(Localization.Get(Term.WorkbenchTitle), () =>
        [
            new Line(Localization.Get(Term.WorkbenchPlay), () => bench.Open(GameScenes.First)),
            Open(levels),
            Open(episodes),
            Open(showcases),
            Open(PlayerPage.Create(bench)),
            Open(SwitchesPage.Create(bench)),
            Open(TablesPage.Create()),
            Open(LevelDownload.CreatePage(bench)),
            Open(LogPage.Create(bench)),
        ])
        {
            Further = () => levels.Read().Concat(episodes.Read()).Concat(showcases.Read()),
        };
    }

    /// <summary>A line that leads to a page.</summary>
    public static Line Open(Page page) => new(page.Title, () => UPanelManager.Instance.OpenPanel(page)) { Value = static () => "›" };

    private static Page Showcases(Bench bench)
    {
        var names = Workbench.Showcases.Find().Keys.Order().ToArray();
        return new Page(Localization.Get(Term.WorkbenchShowcases), () => [.. names.Select(name => new Line(name, () => bench.Open(name)))]);
    }

    private static Page Levels(Bench bench) => new(Localization.Get(Term.Levels), () =>
    [
        .. Enumerable.Range(1, LevelFiles.Count(World.Current.Files))
            .Select(level => new Line(Localization.Get(Term.Level, level), () => bench.PlayLevel(level)) { Value = () => bench.Ask(() => Describe(level)) }),
    ]);

    private static string Describe(int level)
    {
        try
        {
            return Localization.Get(Term.WorkbenchMoves, LevelVariants.Read(level).MoveCount);
        }
        catch (Exception)
        {
            // whoever taps it finds the reason in the log
            return Localization.Get(Term.WorkbenchBroken);
        }
    }

    private static Page Episodes(Bench bench) => new(Localization.Get(Term.WorkbenchEpisodes), () =>
    [
        .. Enumerable.Range(1, Game.Data.Episodes.Count).Select(episode => new Line(
            $"{episode} · {Localization.Get(Game.Data.Episodes.TitleOf(episode))}", () => bench.BeginAt(episode))
        {
            Value = () => $"{Game.Data.Episodes.LevelsOf(episode).First} – {Game.Data.Episodes.LevelsOf(episode).Last}",
        }),
    ]);
}
