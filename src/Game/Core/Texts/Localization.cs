namespace Lumo.Game.Core.Texts;

/// <summary>A component that shows texts, and reads them again when the player has changed the language.</summary>
public interface ILocalized
{
    void Localized();
}

/// <summary>The texts that the player reads, by their ids: <c>Localization.Get(Term.Play)</c>.</summary>
public static class Localization
{
    /// <summary>Name of the language that is spoken, for example "ENGLISH".</summary>
    public static string CurrentLanguage => BelmoradLocalizationManager.SelectedLanguage.ToString();

    public static string Get(string term)
    {
        var text = term.Length == 0 ? "" : BelmoradLocalizationManager.GetText(term);
        return (text.Length == 0 ? "LostKey:" + term : text).Replace("//n", "/n", StringComparison.Ordinal);
    }

    /// <summary>A text with its places filled in.</summary>
    public static string Get(string term, params ReadOnlySpan<object?> values) =>
        string.Format(Get(term), values);

    /// <summary>Speaks another language from now on, also after the next start.</summary>
    public static void ChangeLanguage(ELanguageID language)
    {
        BelmoradLocalizationManager.SetLanguage(language);
        World.Current.Preferences.Set(BelmoradLocalizationManager.SelectedLanguageKey, (int)language);
    }
}
