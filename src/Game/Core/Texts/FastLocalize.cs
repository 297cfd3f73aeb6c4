namespace Lumo.Game.Core.Texts;

/// <summary>Keeps the words of a label in the language that is spoken.</summary>
/// <param name="term">Id of the text.</param>
/// <param name="textToBeTranslated">The label; the one on the same object when none is given.</param>
public sealed class FastLocalize(string term, Text? textToBeTranslated = null) : Component, ILocalized
{
    public string Term { get; set; } = term;

    public void Localized()
    {
        var label = textToBeTranslated ?? Get<Text>();
        if (label != null && Term.Length > 0) label.Words = Localization.Get(Term);
    }

    // the words stand there from the start, so that whoever measures the label sees its true size
    protected override void OnWake() => Localized();
}
