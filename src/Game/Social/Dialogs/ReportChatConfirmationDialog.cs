namespace Lumo.Game.Social;

/// <summary>Asks whether the player really wants to report what somebody has said.</summary>
public sealed class ReportChatConfirmationDialog : TeamQuestionDialog
{
    /// <param name="report">Goes on with it.</param>
    public static void Show(Action report) => DialogManager.Instance.ShowDialog(new Template("ReportChatConfirmationDialog", () =>
        new ReportChatConfirmationDialog().Build(Term.Report, Art.Ui.Chat, Localization.Get(Term.ReportQuestion), Term.Report, report)));
}
