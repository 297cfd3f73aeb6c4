namespace Lumo.Game.Core.Texts;

/// <summary>
/// Holds the language that is spoken and its texts. At the first start it is the device's own, later the one that the
/// player has chosen. Texts to be shown come from <see cref="Localization"/>.
/// </summary>
public static class BelmoradLocalizationManager
{
    internal const string SelectedLanguageKey = "SelectedLanguage";

    private static readonly WorldValue<LanguageTable> _table = new(static () => LanguageTable.Read(World.Current));
    private static readonly WorldValue<ELanguageID> _selectedLanguage = new(ChooseLanguage);
    private static readonly WorldValue<Dictionary<string, string>> _languageList = new(static () => _table.Value.In(SelectedLanguage));

    public static ELanguageID SelectedLanguage => _selectedLanguage.Value;

    private static bool IsDomestic => GameVersionManager.GameVersion == GameVersionType.DomesticAndroid;

    public static void SetLanguage(ELanguageID language)
    {
        if (language == SelectedLanguage) return;
        _selectedLanguage.Value = language;
        _languageList.Value = _table.Value.In(language);
        World.Current.Objects.Tell<ILocalized>(static shown => shown.Localized());
    }

    /// <summary>The text of an id, or an empty one for an id that is not there.</summary>
    public static string GetText(string id)
    {
        if (IsDomestic && id == "ads") id = "ads_CN";
        if (_languageList.Value.TryGetValue(id, out var text)) return text;
        // where the whole table is missing, that has been said
        if (_languageList.Value.Count > 0) World.Current.Log("缺少id:" + id);
        return "";
    }

    private static ELanguageID ChooseLanguage()
    {
        if (IsDomestic) return ELanguageID.CHINESE_SIMPLIFIED;
        var chosen = (ELanguageID)World.Current.Preferences.GetInt(SelectedLanguageKey);
        return chosen is >= ELanguageID.ENGLISH and <= ELanguageID.CHINESE_COMPLEX ? chosen : OfDevice(World.Current.Language);
    }

    /// <summary>By a name such as "en-GB", "zh-Hant" or "zh_TW.UTF-8".</summary>
    private static ELanguageID OfDevice(string name)
    {
        var parts = name.Split('-', '_', '.');
        if (!parts[0].Equals("zh", StringComparison.OrdinalIgnoreCase)) return ELanguageID.ENGLISH;
        var traditional = parts.Any(static part => part.ToUpperInvariant() is "HANT" or "TW" or "HK" or "MO")
            && !parts.Contains("Hans", StringComparer.OrdinalIgnoreCase);
        return traditional ? ELanguageID.CHINESE_COMPLEX : ELanguageID.CHINESE_SIMPLIFIED;
    }
}
