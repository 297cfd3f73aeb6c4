using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Data;

namespace Lumo.Game.Scenes;

/// <summary>The page on which the player sets music, sound and language.</summary>
public sealed class SettingPageController : Component
{
    private const float LabelX = -1.3f, SwitchX = 1.75f;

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
        var built = PageLook.Build(Term.TabSettings, 7.6f, PageLook.Figure(Art.Figures.Mirelle, new(0, -0.3f), 0.85f),
            Kit.Label(Term.Music, new(LabelX, 1.85f), Inks.Dark, 5, 2.6f),
            Switch.Build(new(SwitchX, 1.85f), Settings.IsMusicEnabled(), page.AudioToggled),
            Kit.Label(Term.Sound, new(LabelX, 0.75f), Inks.Dark, 5, 2.6f),
            Switch.Build(new(SwitchX, 0.75f), Settings.IsFxEnabled(), page.FxToggled),
            page.BuildLanguages());
        built.Add(page);
        return built;
    }

    protected override void OnWake() => ShowLanguage();

    private SceneObject BuildLanguages()
    {
        var list = new SceneObject("Languages", at: new(0, -0.75f));
        // the edition for mainland shops speaks one language only
        if (GameVersionManager.GameVersion == GameVersionType.DomesticAndroid) return list;
        foreach (var (id, name) in Languages)
        {
            var button = PushButton.Build("", ButtonLook.Violet, new(0, -1.04f * _languages.Count), 4.2f, () => ChangeLanguage(id), 4.6f);
            button.LocalScale = new System.Numerics.Vector3(0.74f);
            var push = button.Get<PushButton>()!;
            push.Caption.Words = name;
            _languages.Add((id, push));
            list.Add(button);
        }
        return list;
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
