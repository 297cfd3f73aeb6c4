namespace Lumo.Game.Social;

/// <summary>Lets the leader change what the team says about itself and whom it takes.</summary>
public sealed class TeamEditDialog : SimpleDialog
{
    private readonly TextField _description = InputBox.Build(Term.Description, new(0, 1.55f), new(5.6f, 1.5f), TeamDescription.MostCharacters);
    private readonly TeamRules _rules;

    private TeamEditDialog(Team team)
    {
        _rules = new TeamRules((int)team.Level, team.Closed);
        _description.Value = team.Description ?? "";
        TeamDescription.Watch(_description);
    }

    public static void Show(Team team) => DialogManager.Instance.ShowDialog(new Template("TeamEditDialog", () => new TeamEditDialog(team).Build(team)));

    private SceneObject Build(Team team) => Kit.Dialog(this, new Text(team.Name ?? "") { Marks = false }, new(Kit.PanelWidth, 7.4f),
        _description.Object,
        _rules.Build(new(0, -0.55f)),
        PushButton.Build(Term.Cancel, ButtonLook.Violet, new(-1.44f, -2.5f), 2.6f, () =>
        {
            Close();
            TeamInfoDialog.Show();
        }),
        PushButton.Build(Term.Save, ButtonLook.Mint, new(1.44f, -2.5f), 2.6f, () =>
        {
            SocialHelper.Instance?.Edit.Begin(_description.Value.Trim(), _rules.Level, _rules.IsClosed);
            Close();
        }));
}
