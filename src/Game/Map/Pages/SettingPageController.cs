using Lumo.Game.Backend;
using Lumo.Game.Core.Figures;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Friends;
using Lumo.Game.Reports;
using Lumo.Game.Social;

namespace Lumo.Game.Map;

/// <summary>The page with the player's account, and with music, sound and language.</summary>
public sealed class SettingPageController : Component, IUpdated, ILocalized
{
    private const float Height = 5.9f, AccountHeight = 1.45f;

    /// <summary>The longest time between two quick taps, and how many make a sign.</summary>
    private const float QuickTap = 0.3f;
    private const int QuickTaps = 3;

    /// <summary>Room for what only some players find here: the chat of a team, and the way to another device.</summary>
    private const float MoreHeight = 1.15f;

    /// <summary>Each in its own words, so that everybody finds the way back.</summary>
    private static readonly IReadOnlyList<(ELanguageID Id, string Name)> Languages =
    [
        (ELanguageID.ENGLISH, "English"), (ELanguageID.CHINESE_SIMPLIFIED, "简体中文"), (ELanguageID.CHINESE_COMPLEX, "繁體中文"),
    ];

    private readonly List<(ELanguageID Id, PushButton Button)> _languages = [];
    private readonly Text _name = Kit.Written(Inks.Dark, 5, 4.1f), _uid = Kit.Written(Inks.Soft, 3.4f, 4.1f);

    /// <summary>Seen on the button for help while the player has answers to read.</summary>
    private readonly SceneObject _answers = ItemPictures.Draw(Art.Ui.BadgeNews, new(1.65f, 0.42f), 0.55f);

    private float _lastTap;
    private int _taps;
    private bool _showsVersion;

    private static UserSettings Settings => UserSettings.Instance;

    public SettingPageController()
    {
        var settings = new SceneObject("Settings")
        {
            BuildAccount(new(0, 1.05f)),
            BuildSwitch(Term.Music, new(-1.45f, -0.4f), Settings.IsMusicEnabled(), AudioToggled),
            BuildSwitch(Term.Sound, new(1.45f, -0.4f), Settings.IsFxEnabled(), FxToggled),
        };
        var more = 0f;
        if (SocialSession.Exists)
        {
            more += MoreHeight;
            settings.Add(BuildSwitch(Term.Chat, new(0, -0.4f - more), Settings.IsChatEnabled(), static on => SocialHelper.Instance!.Chat.IsEnabled = on));
        }
        settings.Add(BuildLanguages(new(0, -1.75f - more)));
        if (SupportHelper.CanHelp)
        {
            more += MoreHeight;
            var beside = BackendCaller.Exists ? 1.45f : 0;
            var support = SmallButton(Term.Support, ButtonLook.Violet, new(-beside, -1.8f - more), 3.7f, SupportHelper.Show);
            support.Add(_answers);
            settings.Add(support);
            if (BackendCaller.Exists) settings.Add(SmallButton(Term.LinkDevice, ButtonLook.Gold, new(beside, -1.8f - more), 3.7f, LinkDeviceDialog.Show));
        }
        if (Neighbours.Friends.Exists)
        {
            more += MoreHeight;
            var isConnected = UserIdHelper.Instance.IsConnectedToFb();
            var place = new Vector2(0, -1.8f - more);
            if (!isConnected) settings.Add(SmallButton(Term.FriendsConnect, ButtonLook.Mint, place, 5, static () => LoginUtils.StartLogin("settings", FacebookDialogRequest.LoginInOk)));
            else
            {
                settings.Add(SmallButton(Term.FriendsInvite, ButtonLook.Mint, place - new Vector2(1.45f, 0), 3.7f, InviteFriendsDialog.Show));
                settings.Add(SmallButton(Term.FriendsLogout, ButtonLook.Violet, place + new Vector2(1.45f, 0), 3.7f, FacebookLogoutConfirmation.Show));
            }
        }
        settings.LocalPosition = new(0, more / 2, 0);
        // a higher panel leaves less room above it
        var mirelle = new SceneObject("Mirelle", at: new(0, -0.3f), scale: 0.85f - 0.09f * more) { MirelleLook.BuildDancing() };
        PageLook.Build(Term.TabSettings, Height + more, mirelle, settings).Add(this);
        // the way out of the game: on the full screen the window has no button for it
        Object.Add(PageLook.Corner(Kit.RoundButton(Art.Ui.ButtonQuit, LeaveGameDialog.Show, default)));
    }

    /// <summary>Looks for answers of those who help. Quick taps show what they ask for, and hide it again: the version, and the player's number at the backend.</summary>
    public void Update()
    {
        _answers.Active = SupportHelper.SupportSdkUnreadMessageCount > 0;
        if (World.Current.Input.Touch is not { Phase: TouchPhase.Began } || MapManager.Instance?.Container.GetActivePage() != MapPage.Setting) return;
        _taps = Time.Seconds - _lastTap < QuickTap ? _taps + 1 : 1;
        _lastTap = Time.Seconds;
        if (_taps < QuickTaps) return;
        _taps = 0;
        _showsVersion = !_showsVersion;
        ShowAccount();
    }

    protected override void OnWake()
    {
        ShowAccount();
        ShowLanguage();
        World.Current.Guard(SupportHelper.RequestSupportSdkUnreadMessageCount);
    }

    public void Localized() => ShowAccount();

    private SceneObject BuildAccount(Vector2 at) => new("Account", at: at)
    {
        Kit.Stretched(Art.Ui.TrayWarm, default, new(5.7f, AccountHeight)),
        new SceneObject("Name", at: new(-0.45f, 0.22f)) { _name },
        new SceneObject("Number", at: new(-0.45f, -0.33f)) { _uid },
        Kit.RoundButton(Art.Ui.ButtonEdit, () => ChangeNameUserDialog.Show(ShowAccount), new(2.2f, 0)),
    };

    private static SceneObject BuildSwitch(string term, Vector2 at, bool isOn, Action<bool> changed) => new(term, at: at)
    {
        Kit.Label(term, new(-0.7f, 0), Inks.Dark, 4, 1.35f),
        Switch.Build(new(0.72f, 0), isOn, changed),
    };

    private SceneObject BuildLanguages(Vector2 at)
    {
        const float width = 1.94f;
        var list = new SceneObject("Languages", at: at);
        // the edition for mainland shops speaks one language only
        if (GameVersionManager.GameVersion == GameVersionType.DomesticAndroid) return list;
        foreach (var (id, name) in Languages)
        {
            var button = SmallButton("", ButtonLook.Violet, new(width * (_languages.Count - 1), 0), 2.5f, () => ChangeLanguage(id));
            var push = button.Get<PushButton>()!;
            push.Caption.Words = name;
            _languages.Add((id, push));
            list.Add(button);
        }
        return list;
    }

    private static SceneObject SmallButton(string term, ButtonLook look, Vector2 at, float width, Action onClick)
    {
        var button = PushButton.Build(term, look, at, width, onClick, 4.6f);
        button.LocalScale = new Vector3(0.74f);
        return button;
    }

    private void ShowAccount()
    {
        _name.Words = Neighbours.Publisher.NickName;
        _uid.Words = Localization.Get(Term.UIDTitle, Neighbours.Publisher.UserId)
            + (_showsVersion ? $" ({GameVersionManager.Version} / {UserIdHelper.Instance.UserId})" : "");
    }

    private void ChangeLanguage(ELanguageID id)
    {
        Localization.ChangeLanguage(id);
        ShowLanguage();
    }

    private void ShowLanguage()
    {
        foreach (var (id, button) in _languages)
            button.Look = id == BelmoradLocalizationManager.SelectedLanguage ? ButtonLook.Mint : ButtonLook.Violet;
    }

    private void AudioToggled(bool on)
    {
        Settings.SetMusicEnabled(on);
        EventSender.Listener?.Hear(PlayerReports.MusicStatusChanged(on));
    }

    private void FxToggled(bool on)
    {
        Settings.SetFxEnabled(on);
        EventSender.Listener?.Hear(PlayerReports.SoundStatusChanged(on));
    }
}
