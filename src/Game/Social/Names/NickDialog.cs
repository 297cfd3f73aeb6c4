using Lumo.Game.BadWords;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Asks a player for a name that others will read.</summary>
public abstract class NickDialog : DefaultDialog
{
    private readonly TextField _name = NameBox.Build(Term.TeamNick, new(0, -0.05f), new(5.6f, 1.1f));
    private readonly PushButton _continue;

    protected NickDialog()
    {
        _continue = PushButton.Build(Term.Continue, ButtonLook.Mint, new(0, -1.8f), 4.2f, PostNick).Get<PushButton>()!;
        _continue.DisableButton();
        _name.Changed += _ => _continue.EnableButton(when: RegexLib.IsLongEnough(_name.Value));
    }

    protected override void PlayedIn() => _name.Focus();

    /// <summary>The player has chosen, and nobody can mind the name.</summary>
    protected abstract void Take(string nick);

    /// <param name="message">Id of the words that say what it is for.</param>
    protected SceneObject Build(string message) => Kit.Dialog(this, Term.TeamNick, new(Kit.PanelWidth, 6.2f),
        Kit.Paragraph(message, new(0, 1.3f), Inks.Dark, 4, new(5.6f, 1.2f)), _name.Object, _continue.Object);

    private void PostNick()
    {
        var nick = _name.Value.Trim();
        if (BadWordFilter.GetFilter().IsWordValid(nick, UserSettings.Instance.GetLanguage())) Take(nick);
        else Neighbours.Map.ShowError(Term.Error_InvalidName);
    }
}
