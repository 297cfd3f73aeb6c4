using Lumo.Game.Backend;
using Lumo.Game.BadWords;
using Lumo.Game.Data;
using Lumo.Game.Protocol;
using Lumo.Game.Reports;
using Lumo.Game.Rewards;

namespace Lumo.Game.Events;

/// <summary>
/// The gate of the champions league. Behind it lies the place of the league, which the map shows as soon as the player has
/// joined. Who has no name yet is asked for one.
/// </summary>
public sealed class CLEnterenceDialog : StageDialog, IUpdated
{
    private const int NickNameCharacterLimit = 15;
    private const float FirstSeconds = 0.3f, SettleSeconds = 0.7f, Pace = 1.2f, Dark = 0.6f;

    /// <summary>Where the panel for the name comes from, how far it falls at first, and where it comes to rest.</summary>
    private const float PanelFrom = 12, PanelFalls = 2.1f, PanelRests = 0.6f;

    private readonly SceneObject _welcome, _createNicknameDialog;
    private readonly PushButton _nicknameButton;
    private readonly SceneObject _blackBackground = new("BlackBackground", scale: 40, active: false) { new Sprite(Picture.White) { Color = Color.Black.WithAlpha(Dark) } };
    private readonly SceneObject _loadingIcon = LoadingIndicator.Build();
    private readonly TextField _nickInputField = InputBox.Build(Term.TeamNick, new(0, -0.3f), new(5.6f, 1.1f), limit: 0);
    private readonly Particles _confetti = WinEffects.Confetti();

    private CLEnterenceDialog()
    {
        ReferenceHeight = 13.6f;
        _loadingIcon.Get<Sprite>()!.Color = Color.White;
        _nickInputField.Changed += _ => OnTextChange();
        _nicknameButton = PushButton.Build(Term.LeagueEnter, ButtonLook.Mint, new(0, -1.95f), 4.2f, OnNicknameButtonClick).Get<PushButton>()!;
        _createNicknameDialog = BuildPanel(Term.TeamNick, new(0, PanelFrom), new(Kit.PanelWidth, 6.2f),
            Kit.Paragraph(Term.LeagueNicknameMessage, new(0, 1.3f), Inks.Dark, 4, new(5.8f, 1.2f)), _nickInputField.Object, _nicknameButton.Object);
        _welcome = BuildPanel(Term.ChampionsLeague, new(0, -4.15f), new(Kit.PanelWidth, 4.6f),
            Kit.Paragraph(Term.LeagueWelcome, new(0, 0.45f), Inks.Dark, 3.9f, new(5.8f, 1.3f)),
            PushButton.Build(Term.LeagueEnter, ButtonLook.Mint, new(0, -1.2f), 4.2f, OnEnterClicked));
    }

    /// <summary>Opens when the current dialog has closed.</summary>
    public static void Show() => DialogManager.Instance.ShowDialog(new Template("CLEnterenceDialog", static () => new CLEnterenceDialog().Build()), showAfterActiveIsClosed: true);

    /// <summary>Joins. The backend may know the player's name already.</summary>
    public void OnEnterClicked()
    {
        DisableColliders();
        ShowBackendLoading(withLoadingIcon: true);
        Join("", status =>
        {
            if (status == ClJoinStatusType.NO_NICKNAME)
            {
                ShowBackendLoading(withLoadingIcon: false);
                ShowNicknameDialog();
                return;
            }
            HideBackendLoading();
            EnableColliders();
        });
    }

    /// <summary>Joins with the name that the player has typed.</summary>
    public void OnNicknameButtonClick()
    {
        if (!ValidateInput()) return;
        _nickInputField.Enabled = false;
        _nicknameButton.DisableButton();
        Join(_nickInputField.Value, status =>
        {
            _nicknameButton.EnableButton();
            // the backend has seen the name, and the same one is sent again
            _nickInputField.Enabled = status == null;
        });
    }

    /// <summary>The player can do nothing else but type.</summary>
    public void Update()
    {
        if (_createNicknameDialog.Active) _nickInputField.Focus();
    }

    protected override IEnumerator<Wait> Play()
    {
        _welcome.LocalScale = Vector3.Zero;
        yield return Wait.Seconds(0.4f);
        _confetti.Play();
        PopUp(_welcome);
    }

    /// <param name="nickname">Empty for none.</param>
    /// <param name="refused">Called when the player is not in, with null when nobody knows why.</param>
    private void Join(string nickname, Action<ClJoinStatusType?> refused) => BackendCaller.Instance.Send(new CLJoinCommand(
        reply =>
        {
            // the map can have been loaded anew meanwhile, and with it the dialog is gone
            var isThere = this != null;
            if (reply is { Status: ClJoinStatusType.SUCCESS })
            {
                ChampionsLeagueHelper.Instance.JoinChampionsLeague(reply.Leaderboard);
                Neighbours.Map.Refresh();
                BackendCaller.Instance.Send(new CLGetStatusCommand(ChampionsLeagueHelper.TakeStatusOnMapLoad));
                if (isThere) Close();
                if (nickname.Length > 0) EventSender.Listener?.Hear(EventReports.LeagueNickname(nickname));
                return;
            }
            if (!isThere) return;
            if (nickname.Length > 0 || reply?.Status != ClJoinStatusType.NO_NICKNAME) Neighbours.Map.ShowError(Term.Error_Connection);
            refused(reply?.Status);
        },
        nickname));

    // ---- the name

    private void OnTextChange()
    {
        TrimInput();
        _nicknameButton.EnableButton(when: RegexLib.IsLongEnough(_nickInputField.Value));
    }

    private void TrimInput()
    {
        var text = RegexLib.DoubleString.Replace(RegexLib.RemoveTags.Replace(_nickInputField.Value, ""), " ").TrimStart();
        text = EmojiHelper.ParseEmojis(text);
        _nickInputField.Value = TextField.Cut(text, NickNameCharacterLimit);
    }

    private bool ValidateInput()
    {
        if (!Neighbours.Backend.IsThereConnection)
        {
            Neighbours.Map.ShowError(Term.Error_Connection);
            Close();
            return false;
        }
        TrimInput();
        var name = _nickInputField.Value.Trim();
        if (name.Length <= 1) return false;
        if (BadWordFilter.GetFilter().IsWordValid(name, UserSettings.Instance.GetLanguage())) return true;
        Neighbours.Map.ShowError(Term.Error_InvalidName);
        return false;
    }

    /// <summary>The panel falls in from above and springs.</summary>
    public void ShowNicknameDialog()
    {
        _welcome.Active = false;
        _createNicknameDialog.Active = true;
        new Sequence { Speed = Pace }.Of(Object)
            .Append(_createNicknameDialog.LocalMoveYTo(PanelFalls, FirstSeconds))
            .Call(EnableColliders)
            .Append(_createNicknameDialog.LocalMoveYTo(PanelRests, SettleSeconds).Ease(Ease.OutElastic));
    }

    // ---- looks

    private void ShowBackendLoading(bool withLoadingIcon) => (_blackBackground.Active, _loadingIcon.Active) = (true, withLoadingIcon);

    private void HideBackendLoading() => _blackBackground.Active = _loadingIcon.Active = false;

    private static SceneObject BuildPanel(string title, Vector2 at, Vector2 size, params ReadOnlySpan<SceneObject> content)
    {
        var panel = new SceneObject("Panel " + title, at: at) { Kit.Panel(size) };
        foreach (var piece in content) panel.Add(piece);
        panel.Add(Kit.Ribbon((Title)title with { IsViolet = true }, new(0, size.Y / 2 - 0.24f), size.X - 0.2f));
        return panel;
    }

    private SceneObject Build()
    {
        _createNicknameDialog.Active = false;
        _nicknameButton.DisableButton();
        return new SceneObject("CLEnterenceDialog")
        {
            new SortingGroup { Layer = Layers.Dialogs },
            this,
            LeaguePlace.Build(),
            _confetti.Object,
            _welcome,
            _blackBackground,
            _loadingIcon,
            _createNicknameDialog,
            Kit.CloseButton(Close, new(3.35f, 6.3f)),
        };
    }
}
