using Lumo.Game.Backend.Client;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Scenes;

namespace Lumo.Game.Dialogs;

/// <summary>Reports a message of the chat, with what the player has to say about it.</summary>
public sealed class SupportDialog : SimpleDialog
{
    private const int MostLettersOfEmail = 100, MostLetters = 500;

    private readonly ReportedMessage _reported;
    private readonly Action _sent;
    private readonly SceneObject _email = InputBox.Build(Term.SupportEmail, new(0, 1.25f), new(5.7f, 0.9f), MostLettersOfEmail);
    private readonly SceneObject _message = InputBox.Build(Term.SupportMessage, new(0, -0.6f), new(5.7f, 2.5f), MostLetters);
    private readonly SceneObject _sendButton;

    private SupportDialog(ReportedMessage reported, Action sent)
    {
        (_reported, _sent) = (reported, sent);
        _sendButton = PushButton.Build(Term.SupportSend, ButtonLook.Mint, new(0, -2.95f), 3.6f, SendSupportTicket);
        _sendButton.Get<PushButton>()!.DisableButton();
        Message.HasLines = true;
        Email.Changed += _ => CheckPermissions();
        Message.Changed += _ => CheckPermissions();
    }

    private TextField Email => _email.Get<TextField>()!;
    private TextField Message => _message.Get<TextField>()!;

    /// <param name="reported">The message.</param>
    /// <param name="sent">Called when the report has arrived.</param>
    public static void Show(ReportedMessage reported, Action sent) =>
        DialogManager.Instance.ShowDialog(new Template("SupportTicketDialog", () => new SupportDialog(reported, sent).Build()));

    private void CheckPermissions()
    {
        var button = _sendButton.Get<PushButton>()!;
        if (RegexLib.IsEmail.IsMatch(Email.Value) && !string.IsNullOrWhiteSpace(Message.Value)) button.EnableButton();
        else button.DisableButton();
    }

    private void SendSupportTicket()
    {
        if (!BackendCaller.IsThereConnection)
        {
            DialogManager.Instance.ShowDialog(NoConnectionDialog.Template);
            return;
        }
        DisableColliders();
        HalyardSceneManager.ShowLoading(LoadingType.Loading);
        BackendCaller.Instance.Send(new SupportCommand(_reported, Email.Value, Message.Value, OnSupportTicketUploadComplete));
    }

    private void OnSupportTicketUploadComplete(bool success)
    {
        HalyardSceneManager.HideLoading();
        if (success)
        {
            _sent();
            Close();
        }
        // after a failure the player finds everything as it was
        NoticeDialog.Show(Term.Report, Localization.Get(success ? Term.SupportSuccess : Term.SupportFailed));
    }

    private SceneObject Build()
    {
        var quote = new Text($"{_reported.FromName}: {_reported.Words}")
        {
            Style = Inks.Soft,
            Size = 3.3f,
            Box = new(5.5f, 0.95f),
            Wraps = true,
            Fits = true,
            Marks = false,
        };
        return Kit.Dialog(this, Term.Report, new(Kit.PanelWidth, 8.2f),
            new SceneObject("Quote", at: new(0, 2.35f)) { quote }, _email, _message, _sendButton);
    }
}
