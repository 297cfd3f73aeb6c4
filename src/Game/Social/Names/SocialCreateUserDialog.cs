namespace Lumo.Game.Social;

/// <summary>Asks players for a name who are new to the teams.</summary>
public sealed class SocialCreateUserDialog : NickDialog
{
    private string? _nick;

    private SocialCreateUserDialog(Action<string?> answer) => OnDialogClosedAction = () => answer(_nick);

    /// <param name="answer">Told of the name, or null for a player who would rather not have one.</param>
    public static void Show(Action<string?> answer) =>
        DialogManager.Instance.ShowDialog(new Template("SocialCreateUserDialog", () => new SocialCreateUserDialog(answer).Build(Term.TeamNickMessage)));

    protected override void Take(string nick)
    {
        _nick = nick;
        Close();
    }
}
