namespace Lumo.Game.Core.Dialogs;

/// <summary>What a ribbon says: a text by its id, or a label whose words the dialog sets itself, such as "Level 128".</summary>
public readonly struct Title
{
    private readonly string _term;
    private readonly Text _label;

    private Title(string term, Text label)
    {
        _term = term;
        _label = label;
    }

    /// <summary>On the violet ribbon of the champions league.</summary>
    public bool IsViolet { get; init; }

    internal Picture Ribbon => IsViolet ? Art.Ui.RibbonViolet : Art.Ui.Ribbon;

    public static implicit operator Title(string term) => new(term, new Text());

    public static implicit operator Title(Text label) => new("", label);

    internal SceneObject Build(Vector2 at, float width)
    {
        const float size = 6.2f;
        (_label.Style, _label.Size, _label.Box, _label.Fits) = (IsViolet ? Inks.TitleOnViolet : Inks.Title, size, new(width, size), true);
        return new SceneObject("Title", at: at) { _label, new FastLocalize(_term, _label) };
    }
}
