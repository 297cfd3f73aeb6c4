using Lumo.Game.BadWords;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Asks players for a name who are new to the teams.</summary>
public sealed class SocialCreateUserDialog : SimpleDialog
{
    private readonly Action<string?> _answer;
    private readonly TextField _name = NameBox.Build(Term.TeamNick, new(0, -0.05f), new(5.6f, 1.1f));
    private readonly PushButton _continue;
    private string? _nick;

    private SocialCreateUserDialog(Action<string?> answer)
    {
        _answer = answer;
        _continue = PushButton.Build(Term.Continue, ButtonLook.Mint, new(0, -1.8f), 4.2f, PostNick).Get<PushButton>()!;
        _continue.DisableButton();
        _name.Changed += _ => _continue.EnableButton(when: RegexLib.IsLongEnough(_name.Value));
    }

    /// <param name="answer">Told of the name, or null for a player who would rather not have one.</param>
    public static void Show(Action<string?> answer) =>
        DialogManager.Instance.ShowDialog(new Template("SocialCreateUserDialog", () => new SocialCreateUserDialog(answer).Build()));

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        _answer(_nick);
    }

    protected override void PlayedIn() => _name.Focus();

    private void PostNick()
    {
        var nick = _name.Value.Trim();
        if (!BadWordFilter.GetFilter().IsWordValid(nick, UserSettings.Instance.GetLanguage()))
        {
            Neighbours.Map.ShowError(Term.Error_InvalidName);
            return;
        }
        _nick = nick;
        Close();
    }

    private SceneObject Build() => Kit.Dialog(this, Term.TeamNick, new(Kit.PanelWidth, 6.2f),
        Kit.Paragraph(Term.TeamNickMessage, new(0, 1.3f), Inks.Dark, 4, new(5.6f, 1.2f)), _name.Object, _continue.Object);
}
