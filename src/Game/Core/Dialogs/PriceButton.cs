namespace Lumo.Game.Core.Dialogs;

/// <summary>A wide button that says what it costs.</summary>
internal static class PriceButton
{
    private const float Height = 0.7f, Coin = 0.62f;

    /// <param name="price">In coins.</param>
    public static SceneObject Build(string term, int price, ButtonLook look, Vector2 at, float width, Action onClick)
    {
        var tagWidth = 1.15f + 0.25f * price.FormatInt().Length;
        var wordsWidth = width - tagWidth - 0.75f;
        var button = PushButton.Build("", look, at, width, onClick);
        var push = button.Get<PushButton>()!;
        // on the caption, so that all of it sinks with the button
        var caption = push.Caption.Object;
        var words = Kit.Label(term, new(-width / 2 + 0.35f + wordsWidth / 2, 0), look.Ink, 6, wordsWidth);
        caption.Add(words);
        push.Caption = words.Get<Text>()!;
        caption.Add(new SceneObject("Price", at: new(width / 2 - 0.3f - tagWidth / 2, 0))
        {
            Kit.Stretched(Art.Ui.Pill, default, new(tagWidth, Height)),
            ItemPictures.Draw(Art.Ui.Coin, new(-tagWidth / 2 + 0.36f, 0.01f), Coin),
            new SceneObject(at: new(0.26f, 0)) { Kit.Words(Inks.Light, 4.4f, tagWidth - 0.85f, price.FormatInt()) },
        });
        return button;
    }
}
