namespace Lumo.Game.Data;

/// <summary>What the player has chosen for this device. It stays when another player takes over.</summary>
public sealed class UserSettings
{
    private const string KeyLang = "SelectedLang", KeyMusic = "MusicEnabled", KeyFx = "FxEnabled", KeyChatEnabled = "ChatEnabled", KeyCounter = "StartCounter";

    private static readonly WorldValue<UserSettings> _instance = new(() => new UserSettings());

    private readonly SimpleDbPropertyDao _properties = SimpleDbPropertyDao.Instance;

    private UserSettings() { }

    public static UserSettings Instance => _instance.Value;

    /// <summary>How often the game has started, this time included.</summary>
    public int PlayCount => (int)_properties.FindNumberByKey(KeyCounter);

    public void CountStart() => _properties.UpdateOrCreateValueByKey(KeyCounter, PlayCount + 1);

    /// <summary>
    /// For the bad words and for support: a stored choice, or else the language of the device. The one that the game speaks is
    /// kept by <see cref="BelmoradLocalizationManager"/>.
    /// </summary>
    public string GetLanguage() => _properties.FindValueByKey(KeyLang) ?? World.Current.Language.Split('-', '_')[0] switch
    {
        "pt" => "pt-BR",
        "fr" or "de" or "it" or "ja" or "ru" or "es" or "tr" => World.Current.Language[..2],
        _ => "en",
    };

    public void SetLanguage(string code) => _properties.UpdateOrCreateValueByKey(KeyLang, code);

    /// <summary>On until the player switches it off.</summary>
    public bool IsChatEnabled() => _properties.FindValueByKey(KeyChatEnabled, "t") == "t";

    public void SetChatEnabled(bool on) => Switch(KeyChatEnabled, on);

    /// <summary>Who has not chosen yet hears everything. That needn't be the first start: one before can have failed.</summary>
    public void SwitchOnAtFirst()
    {
        if (_properties.FindValueByKey(KeyFx) == null) SetFxEnabled(true);
        if (_properties.FindValueByKey(KeyMusic) == null) SetMusicEnabled(true);
    }

    /// <summary>Off until the first start switches it on.</summary>
    public bool IsMusicEnabled() => _properties.FindValueByKey(KeyMusic) == "t";

    public void SetMusicEnabled(bool on)
    {
        Switch(KeyMusic, on);
        AudioManager.MusicEnabled = on;
    }

    public bool IsFxEnabled() => _properties.FindValueByKey(KeyFx) == "t";

    public void SetFxEnabled(bool on)
    {
        Switch(KeyFx, on);
        AudioManager.FxEnabled = on;
    }

    /// <summary>Makes what plays the sounds, as the player wants it.</summary>
    /// <param name="library">Other sounds than those of the game.</param>
    public AudioManager CreateAudio(AudioLibrary? library = null) =>
        AudioManager.Create(library ?? new AudioLibrary(Sounds.ByName.GetValueOrDefault), IsFxEnabled(), IsMusicEnabled());

    private void Switch(string key, bool on) => _properties.UpdateOrCreateValueByKey(key, on ? "t" : "f");
}
