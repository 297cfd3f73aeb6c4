using Lumo.Game.BadWords;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Asks players for a name who are new to the teams.</summary>
public sealed class SocialCreateUserDialog : SimpleDialog
{
    private readonly Action<string?> _answer;
    private readonly SceneObject _input = NameBox.Build(Term.TeamNick, new(0, -0.05f), new(5.6f, 1.1f));
    private readonly PushButton _continue;
    private string? _nick;

    private SocialCreateUserDialog(Action<string?> answer)
    {
        _answer = answer;
        var button = PushButton.Build(Term.Continue, ButtonLook.Mint, new(0, -1.8f), 4.2f, PostNick);
        _continue = button.Get<PushButton>()!;
        Name.Changed += _ => OnTextChange();
    }

    private TextField Name => _input.Get<TextField>()!;

    /// <param name="answer">Told of the name, or null for a player who would rather not have one.</param>
    public static void Show(Action<string?> answer) =>
        DialogManager.Instance.ShowDialog(new Template("SocialCreateUserDialog", () => new SocialCreateUserDialog(answer).Build()));

    public override void OnDialogClosed()
    {
        base.OnDialogClosed();
        _answer(_nick);
    }

    protected override void PlayedIn() => Name.Focus();

    private void OnTextChange()
    {
        if (RegexLib.IsLongEnough(Name.Value)) _continue.EnableButton();
        else _continue.DisableButton();
    }

    private void PostNick()
    {
        var nick = Name.Value.Trim();
        if (!BadWordFilter.GetFilter().IsWordValid(nick, UserSettings.Instance.GetLanguage()))
        {
            Neighbours.Map.ShowError(Term.Error_InvalidName);
            return;
        }
        _nick = nick;
        Close();
    }

    private SceneObject Build()
    {
        _continue.DisableButton();
        return Kit.Dialog(this, Term.TeamNick, new(Kit.PanelWidth, 6.2f),
            Kit.Paragraph(Term.TeamNickMessage, new(0, 1.3f), Inks.Dark, 4, new(5.6f, 1.2f)), _input, _continue.Object);
    }
}
