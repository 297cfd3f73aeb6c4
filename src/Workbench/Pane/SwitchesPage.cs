using Lumo.Game.Data;
using Lumo.Game.Dialogs;

namespace Lumo.Workbench;

/// <summary>Changes how the game behaves.</summary>
internal static class SwitchesPage
{
    public static Page Create(Bench bench) => new(Localization.Get(Term.WorkbenchSwitches), () =>
    [
        new Line(Localization.Get(Term.WorkbenchLanguage), () => ChangeLanguage(bench)) { Value = static () => Localization.CurrentLanguage },
        Switch(Term.WorkbenchTutorials, () => bench.ShowsTutorials, on => bench.ShowsTutorials = on),
        Switch(Term.WorkbenchNetwork, () => !bench.IsNetworkCut, on => bench.IsNetworkCut = !on),
        new Line(Localization.Get(Term.WorkbenchSkipHint), () =>
        {
            bench.InGame(static () => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(PlayerLevelHost.TapToSkipCount, 0));
            UPanelManager.ShowTips(Term.WorkbenchDone);
        }),
    ]);

    private static Line Switch(string term, Func<bool> isOn, Action<bool> change) =>
        new(Localization.Get(term), () => change(!isOn())) { Value = () => Localization.Get(isOn() ? Term.WorkbenchOn : Term.WorkbenchOff) };

    /// <summary>The workbench speaks the game's language.</summary>
    private static void ChangeLanguage(Bench bench)
    {
        var next = BelmoradLocalizationManager.SelectedLanguage == ELanguageID.CHINESE_COMPLEX ? ELanguageID.ENGLISH : BelmoradLocalizationManager.SelectedLanguage + 1;
        bench.InGame(() => Localization.ChangeLanguage(next));
        Localization.ChangeLanguage(next);
        // all pages have been made anew
        UPanelManager.Instance.OpenPanel(Create(bench));
    }
}
