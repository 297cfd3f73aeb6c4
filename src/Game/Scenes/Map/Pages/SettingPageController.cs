using Lumo.Game.Backend.Client;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;

namespace Lumo.Game.Scenes;

/// <summary>The page on which the player sets music, sound and language.</summary>
public sealed class SettingPageController : Component
{
    private const float LabelX = -1.3f, SwitchX = 1.75f;

    /// <summary>Room for the way to another device, which needs a backend.</summary>
    private const float LinkHeight = 0.76f;

    /// <summary>Each in its own words, so that everybody finds the way back.</summary>
    private static readonly IReadOnlyList<(ELanguageID Id, string Name)> Languages =
    [
        (ELanguageID.ENGLISH, "English"), (ELanguageID.CHINESE_SIMPLIFIED, "简体中文"), (ELanguageID.CHINESE_COMPLEX, "繁體中文"),
    ];

    private readonly List<(ELanguageID Id, PushButton Button)> _languages = [];

    private static UserSettings Settings => UserSettings.Instance;

    public static SceneObject Build()
    {
        var page = new SettingPageController();
        var settings = new SceneObject("Settings")
        {
            Kit.Label(Term.Music, new(LabelX, 1.85f), Inks.Dark, 5, 2.6f),
            Switch.Build(new(SwitchX, 1.85f), Settings.IsMusicEnabled(), page.AudioToggled),
            Kit.Label(Term.Sound, new(LabelX, 0.75f), Inks.Dark, 5, 2.6f),
            Switch.Build(new(SwitchX, 0.75f), Settings.IsFxEnabled(), page.FxToggled),
            page.BuildLanguages(),
        };
        var height = 7.6f;
        if (BackendCaller.Exists)
        {
            height += LinkHeight;
            settings.LocalPosition = new(0, LinkHeight / 2, 0);
            settings.Add(SmallButton(Term.LinkDevice, ButtonLook.Gold, -3.56f, LinkDeviceDialog.Show));
        }
        var built = PageLook.Build(Term.TabSettings, height, PageLook.Figure(Art.Figures.Mirelle, new(0, -0.3f), 0.85f), settings);
        built.Add(page);
        return built;
    }

    protected override void OnWake() => ShowLanguage();

    private SceneObject BuildLanguages()
    {
        var list = new SceneObject("Languages", at: new(0, -0.5f));
        // the edition for mainland shops speaks one language only
        if (GameVersionManager.GameVersion == GameVersionType.DomesticAndroid) return list;
        foreach (var (id, name) in Languages)
        {
            var button = SmallButton("", ButtonLook.Violet, -_languages.Count, () => ChangeLanguage(id));
            var push = button.Get<PushButton>()!;
            push.Caption.Words = name;
            _languages.Add((id, push));
            list.Add(button);
        }
        return list;
    }

    private static SceneObject SmallButton(string term, ButtonLook look, float y, Action onClick)
    {
        var button = PushButton.Build(term, look, new(0, y), 4.2f, onClick, 4.6f);
        button.LocalScale = new System.Numerics.Vector3(0.74f);
        return button;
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
        Neighbours.Services.SendStatusChange("MusicStatusChanged", on);
    }

    private void FxToggled(bool on)
    {
        Settings.SetFxEnabled(on);
        Neighbours.Services.SendStatusChange("SoundStatusChanged", on);
    }
}
