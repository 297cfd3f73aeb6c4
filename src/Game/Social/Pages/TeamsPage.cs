namespace Lumo.Game.Social;

/// <summary>The page of the teams: a member finds the chat and the others, everybody else finds teams, or why there are none.</summary>
public sealed class TeamsPage(SocialHelper helper, float height) : Component, ILocalized
{
    private const float AbovePanel = 2.05f, HeadHeight = 0.62f, Edge = 0.34f;

    private SceneObject? _content;
    private Text? _counts;
    private long _teamId;

    public static SceneObject Build(SocialHelper helper) => TallPage.Build(Term.TabTeams, AbovePanel, height =>
    {
        var page = new TeamsPage(helper, height);
        // the page fills itself when it wakes: what wakes later lies over it
        return new SceneObject("Panel")
        {
            Kit.Panel(new(Kit.PanelWidth, height)), new SceneObject("Page") { page }, WaitingSign.Build(() => helper.IsLoading),
        };
    });

    public void Localized() => ShowCounts();

    protected override void OnWake()
    {
        helper.StateChanged += Show;
        helper.TeamChanged += Refresh;
        Show();
    }

    protected override void OnDestroyed()
    {
        helper.StateChanged -= Show;
        helper.TeamChanged -= Refresh;
    }

    /// <summary>The service may have brought a member to another team.</summary>
    private void Refresh()
    {
        if (helper.Session.JoinedTeam is { } team && team.Id != _teamId) Show();
        else ShowCounts();
    }

    private void Show()
    {
        _content?.Destroy();
        var team = helper.State == SocialState.JoinedToTeam ? helper.Session.JoinedTeam : null;
        _teamId = team?.Id ?? 0;
        var (top, foot) = (height / 2 - 1.15f, Edge - height / 2);
        var emblem = team == null ? Art.Ui.Team : Badges.GetBadge(team.Badge);
        _content = new SceneObject("Content") { ItemPictures.Draw(emblem, new(0, height / 2 + 0.75f), 1.5f) };
        _counts = null;
        if (team != null)
        {
            _counts = Kit.Words(Inks.Soft, 3.9f, 4.9f);
            _content.Add(new SceneObject("Counts", at: new(-0.3f, top - 0.2f)) { _counts });
            var info = Kit.RoundButton(Art.Ui.ButtonInfo, TeamInfoDialog.Show, new(2.6f, top - 0.22f));
            info.LocalScale *= 0.66f;
            _content.Add(info);
            top -= HeadHeight;
        }
        if (helper.State is SocialState.JoinedToTeam or SocialState.NotJoinedToAnyTeam) AddSheets(top - SheetTabs.Height, foot);
        else if (Notice is var (picture, message)) AddNotice(picture, message, (top + foot) / 2);
        Title title = team == null ? Term.TabTeams : new Text(team.Name ?? "") { Marks = false };
        _content.Add(Kit.Ribbon(title, new(0, height / 2 - 0.35f), Kit.PanelWidth + 1.07f));
        _content.AnswerOnMap();
        Object.Add(_content);
        ShowCounts();
    }

    private (Picture Picture, string Message)? Notice => helper.State switch
    {
        SocialState.TooEarly => (Art.Ui.Padlock, Term.TeamsOpenLater),
        SocialState.Maintenance => (Art.Ui.Maintenance, Term.MaintenanceBreakDesc),
        SocialState.NoConnection => (Art.Ui.NoConnection, Term.YouNeedInternetWithReason),
        _ => null,
    };

    private void AddNotice(Picture picture, string message, float y)
    {
        _content!.Add(ItemPictures.Draw(picture, new(0, y + 0.9f), 1.9f));
        _content.Add(Kit.Paragraph(message, new(0, y - 1.2f), Inks.Dark, 4.4f, new(5.4f, 2)));
    }

    private void AddSheets(float top, float foot)
    {
        var (at, size) = (new Vector2(0, (top + foot) / 2), new Vector2(Kit.PanelWidth - 2 * Edge, top - foot));
        (string Name, SceneObject Sheet)[] sheets = helper.State == SocialState.JoinedToTeam
            ? [(Term.Chat, ChatTab.Build(helper, at, size)), (Term.Members, MyTeamTab.Build(helper, at, size))]
            :
            [
                (Term.ForYou, TeamsTab.Build(helper, at, size)),
                (Term.Search, SearchTeamTab.Build(helper, at, size)),
                (Term.NewTeam, CreateTeamTab.Build(helper, at, size)),
            ];
        foreach (var (_, sheet) in sheets) _content!.Add(sheet);
        _content!.Add(SheetTabs.Build(new(0, top), size.X, sheets));
    }

    private void ShowCounts()
    {
        if (_counts == null || helper.Session.JoinedTeam is not { } team) return;
        var count = team.Count.ToString();
        _counts.Words = Localization.Get(Term.TeamCounts, count, Team.MostMembers, helper.Members.OnlineCount);
    }
}
