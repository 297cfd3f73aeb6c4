namespace Lumo.Game.Social;

/// <summary>A team that the player could join, with a button that leads there.</summary>
internal sealed class TeamRow : Component
{
    private const float Width = 5.55f, Height = 1.16f;

    private readonly Sprite _badge = new();
    private readonly Text _name = Kit.Written(Inks.Dark, 3.9f, 2.4f), _count = Kit.Written(Inks.Soft, 3.1f, 2.4f);
    private readonly PushButton _button;
    private SuggestedTeam _team = null!;

    private TeamRow(Action<SuggestedTeam> open)
    {
        _button = PushButton.Build("", ButtonLook.Mint, new(1.72f, 0), 2.9f, () => open(_team), 6).Get<PushButton>()!;
        _button.Object.LocalScale = new Vector3(0.6f);
    }

    /// <param name="open">Told of the team that the player wants to see.</param>
    public static SceneObject Build(Action<SuggestedTeam> open)
    {
        var row = new TeamRow(open);
        var built = new SceneObject("TeamRow")
        {
            row,
            Kit.Stretched(Art.Ui.Row, new(0, -0.03f), new(Width + 0.12f, Height + 0.1f)),
            new SceneObject("Badge", at: new(-2.25f, 0), scale: 0.85f / Art.Badges.None.Size.Y) { row._badge },
            new SceneObject("Name", at: new(-0.53f, 0.17f)) { row._name },
            new SceneObject("Count", at: new(-0.53f, -0.27f)) { row._count },
            row._button.Object,
        };
        built.AnswerOnMap();
        return built;
    }

    public void Show(SuggestedTeam team)
    {
        _team = team;
        _badge.Picture = Badges.GetBadge(team.Badge);
        _name.Words = team.Name ?? "";
        _count.Words = $"{team.Count}/{Team.MostMembers}";
        var isPending = JoinTeamAction.IsPending(team.Id);
        _button.Caption.Words = Localization.Get(isPending ? Term.Pending : Term.Join);
        _button.EnableButton(when: !isPending);
    }
}
