using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>What there is to know about the player's own team, and the way out of it.</summary>
public sealed class TeamInfoDialog : SimpleDialog
{
    /// <summary>Opens nothing for a player without a team.</summary>
    public static void Show()
    {
        if (SocialHelper.Instance?.Session.JoinedTeam is { } team)
            DialogManager.Instance.ShowDialog(new Template("TeamInfoDialog", () => new TeamInfoDialog().Build(team)));
    }

    private SceneObject Build(Team team)
    {
        var isLeader = team.Manager == UserIdHelper.Instance.UserId;
        var helps = team.HelpWeek < HalyardDateTime.GetServerWeek() ? 0 : team.HelpsCount;
        var facts = new SceneObject("Facts", at: new(0, -0.55f)) { Kit.Stretched(Art.Ui.TrayWarm, default, new(5.8f, 3.1f)) };
        var y = 1.16f;
        foreach (var (name, value) in (ReadOnlySpan<(string, string)>)
                 [
                     (Term.Members, $"{team.Count}/{Team.MostMembers}"),
                     (Term.TeamScore, team.Members.Values.Sum(static member => member.MaxLevelReached + member.CLScore).ToString()),
                     (Term.WeeklyHelps, helps.ToString()),
                     (Term.LeastLevel, team.Level.ToString()),
                     (Term.NewMembers, Localization.Get(team.Closed ? Term.Closed : Term.OpenNoun)),
                 ])
        {
            var label = Kit.Label(name, new(-0.8f, y), Inks.Soft, 3.4f, 3.7f);
            label.Get<Text>()!.Align = TextAlign.Left;
            facts.Add(label);
            facts.Add(new SceneObject("Value", at: new(1.8f, y)) { Kit.Words(Inks.Dark, 3.6f, 1.9f, value) });
            y -= 0.58f;
        }
        return Kit.Dialog(this, new Text(team.Name ?? "") { Marks = false }, new(Kit.PanelWidth, 8.2f),
            ItemPictures.Draw(Badges.GetBadge(team.Badge), new(-2.15f, 1.85f), 1.4f),
            Kit.Paragraph(new Text(team.Description ?? "") { Marks = false }, new(0.75f, 1.85f), Inks.Dark, 3.9f, new(4.1f, 1.3f)),
            facts,
            PushButton.Build(Term.Leave, ButtonLook.Red, new(isLeader ? -1.44f : 0, -2.95f), 2.6f, () =>
            {
                Close();
                LeaveTeamDialog.Show();
            }),
            isLeader ? PushButton.Build(Term.Edit, ButtonLook.Violet, new(1.44f, -2.95f), 2.6f, () =>
            {
                Close();
                TeamEditDialog.Show(team);
            }) : new SceneObject());
    }
}
