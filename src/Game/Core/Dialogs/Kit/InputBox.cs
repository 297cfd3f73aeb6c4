namespace Lumo.Game.Core.Dialogs;

/// <summary>A white hollow that the player types into.</summary>
public static class InputBox
{
    private const float Margin = 0.35f, OneLine = 0.9f;

    /// <param name="hint">Id of the words that stand there before the player types.</param>
    /// <param name="size">Of the box; one line of words fills a height of 0.9, a higher box has room for more.</param>
    /// <param name="limit">Most characters.</param>
    public static TextField Build(string hint, Vector2 at, Vector2 size, int limit)
    {
        const float letters = 4.4f;
        var room = size - new Vector2(2 * Margin, 0);
        var placeholder = Kit.Label(hint, Vector2.Zero, Inks.Soft with { Ink = Inks.Soft.Ink.WithAlpha(0.55f) }, letters, room.X);
        var words = Kit.Words(Inks.Dark, letters, room.X);
        words.IsTyped = true;
        if (size.Y > OneLine) (words.Wraps, words.Box) = (true, new(room.X, size.Y - 1.5f * Margin));
        var field = new TextField(words) { Limit = limit, Placeholder = placeholder };
        _ = new SceneObject("InputBox", at: at, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            new Collider(size.X, size.Y),
            field,
            Kit.Stretched(Art.Ui.InputField, Vector2.Zero, size),
            placeholder,
            new SceneObject("Words") { words },
        };
        return field;
    }
}
