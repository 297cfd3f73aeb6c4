using Lumo.Game.BadWords;
using Lumo.Game.Data;
using Lumo.Game.Store;

namespace Lumo.Game.Social;

/// <summary>Where players found a team of their own.</summary>
internal sealed class CreateTeamTab : Component, IUpdated, IContinued
{
    /// <summary>Room that everything takes at its full size.</summary>
    private const float Width = 6.3f, Height = 6.9f;

    private readonly SocialHelper _helper;
    private readonly Sprite _badgeIcon = new();
    private readonly TextField _name = NameBox.Build(Term.TeamName, new(0.8f, 2.6f), new(4.2f, 0.95f));
    private readonly TextField _description = InputBox.Build(Term.Description, new(0, 1.15f), new(5.8f, 1.5f), TeamDescription.MostCharacters);
    private readonly TeamRules _rules = new();
    private readonly PushButton _create;
    private string _badge = Badges.GetRandomBadge();
    private bool _canCreate = true;

    private CreateTeamTab(SocialHelper helper)
    {
        _helper = helper;
        _create = PriceButton.Build(Term.Create, CreateTeamAction.Price, ButtonLook.Mint, new(0, -2.55f), 4.8f, CreateTeam).Get<PushButton>()!;
        _create.Refuse = () =>
        {
            if (!RegexLib.IsLongEnough(_name.Value)) Neighbours.Map.ShowError(Term.CreateTeamError);
        };
        UpdateBadgeImage(_badge);
    }

    public static SceneObject Build(SocialHelper helper, Vector2 at, Vector2 size)
    {
        var tab = new CreateTeamTab(helper);
        TeamDescription.Watch(tab._description);
        var badge = Art.Badges.None.Size;
        return new SceneObject("CreateTeamTab", at: at)
        {
            tab,
            Kit.Stretched(Art.Ui.TrayWarm, default, size + new Vector2(0.08f)),
            new SceneObject("Form", scale: MathF.Min(size.X / Width, size.Y / Height))
            {
                new SceneObject("Badge", at: new(-2.15f, 2.6f), scale: 1.25f / badge.Y, tag: SpriteButtonListener.SpriteButtonDialogTag)
                {
                    // the page can be laid out anew while the player chooses
                    new EventBasedSpriteButton(static () => SelectBadgeDialog.Show(static badge => World.Current.Objects.Find<CreateTeamTab>()?.UpdateBadgeImage(badge))), new Collider(badge.X, badge.Y), tab._badgeIcon,
                },
                tab._name.Object, tab._description.Object, tab._rules.Build(new(0, -0.75f)), tab._create.Object,
            },
        };
    }

    public void Update()
    {
        var can = RegexLib.IsLongEnough(_name.Value) && !_helper.Create.IsRunning && !_helper.Join.IsRunning;
        if (can == _canCreate) return;
        _canCreate = can;
        _create.EnableButton(when: can);
    }

    public void ContinueFrom(IContinued before)
    {
        var old = (CreateTeamTab)before;
        (_name.Value, _description.Value) = (old._name.Value, old._description.Value);
        _rules.Set(old._rules.Level, old._rules.IsClosed);
        UpdateBadgeImage(old._badge);
    }

    protected override void OnWake() => Update();

    private void UpdateBadgeImage(string badge)
    {
        _badge = badge;
        _badgeIcon.Picture = Badges.GetBadge(badge);
    }

    private void CreateTeam()
    {
        var missing = CreateTeamAction.Price - InventoryHelper.Instance.GetItemAmount(InventoryItemType.Coins);
        if (missing > 0)
        {
            NoMoneyDialog.Show(missing, static _ => { });
            return;
        }
        var (filter, language, description) = (BadWordFilter.GetFilter(), UserSettings.Instance.GetLanguage(), _description.Value);
        if (!filter.IsWordValid(_name.Value, language)) Neighbours.Map.ShowError(Term.Error_InvalidName);
        else if (!filter.IsWordValid(description, language)) Neighbours.Map.ShowError(Term.Error_InvalidDescription);
        else _helper.Create.Begin(new(_name.Value.Trim(), description, _badge, _rules.Level, _rules.IsClosed));
    }
}
