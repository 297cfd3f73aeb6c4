using Lumo.Game.Loading;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>
/// A letter to those who help: about the game, with the log where there is one, or about a message of the chat.
/// </summary>
public sealed class SupportDialog : SimpleDialog
{
    private const int MostLettersOfEmail = 100, MostLetters = 500;

    private readonly ReportedMessage? _reported;
    private readonly Action? _sent;
    private readonly string _title;
    private readonly TextField _email = InputBox.Build(Term.SupportEmail, new(0, 1.25f), new(5.7f, 0.9f), MostLettersOfEmail);
    private readonly TextField _message = InputBox.Build(Term.SupportMessage, new(0, -0.6f), new(5.7f, 2.5f), MostLetters);
    private readonly PushButton _sendButton;

    private SupportDialog(ReportedMessage? reported, Action? sent)
    {
        (_reported, _sent, _title) = (reported, sent, reported == null ? Term.Support : Term.Report);
        _sendButton = PushButton.Build(Term.SupportSend, ButtonLook.Mint, new(0, -2.95f), 3.6f, SendSupportTicket).Get<PushButton>()!;
        _sendButton.DisableButton();
        _message.HasLines = true;
        _email.Changed += _ => CheckPermissions();
        _message.Changed += _ => CheckPermissions();
    }

    /// <param name="reported">The message that it is about; null for one about the game.</param>
    /// <param name="sent">Called when it has arrived.</param>
    public static void Show(ReportedMessage? reported = null, Action? sent = null) =>
        DialogManager.Instance.ShowDialog(new Template("SupportTicketDialog", () => new SupportDialog(reported, sent).Build()));

    private void CheckPermissions() => _sendButton.EnableButton(when: RegexLib.IsEmail.IsMatch(_email.Value) && !string.IsNullOrWhiteSpace(_message.Value));

    private void SendSupportTicket()
    {
        if (!BackendCaller.IsThereConnection)
        {
            NoConnectionDialog.Show();
            return;
        }
        DisableColliders();
        HalyardSceneManager.ShowLoading(LoadingType.Loading);
        if (_reported != null) Send(null);
        else SupportHelper.PackLog(Send);
    }

    private void Send(byte[]? log) =>
        BackendCaller.Instance.Send(new SupportCommand(_email.Value, _message.Value, OnSupportTicketUploadComplete) { Reported = _reported, Log = log });

    private void OnSupportTicketUploadComplete(bool success)
    {
        HalyardSceneManager.HideLoading();
        if (success)
        {
            EventSender.Listener?.Hear(PlayerReports.SupportSend());
            _sent?.Invoke();
            Close();
        }
        // after a failure the player finds everything as it was
        NoticeDialog.Show(_title, Localization.Get(success ? Term.SupportSuccess : Term.SupportFailed));
    }

    private SceneObject Build() => Kit.Dialog(this, _title, new(Kit.PanelWidth, 8.2f), BuildHead(new(0, 2.35f), new(5.5f, 0.95f)), _email.Object, _message.Object, _sendButton.Object);

    private SceneObject BuildHead(Vector2 at, Vector2 box) => _reported == null
        ? Kit.Paragraph(Term.SupportHint, at, Inks.Soft, 3.7f, box)
        : Kit.Paragraph(new Text($"{_reported.FromName}: {_reported.Words}") { Marks = false }, at, Inks.Soft, 3.3f, box);
}
