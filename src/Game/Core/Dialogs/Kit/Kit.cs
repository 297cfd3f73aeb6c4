namespace Lumo.Game.Core.Dialogs;

/// <summary>
/// The pieces that dialogs are made of, so that all of them look like one family. Places and sizes are in the units of
/// a dialog, of which 8 fill the width of a phone, and a piece has its middle where it is placed. What is added later covers
/// what came before.
/// </summary>
public static class Kit
{
    /// <summary>One pixel of the drawings, which show a phone 720 pixels wide.</summary>
    public const float Pixel = 8f / 720;

    public const float PanelWidth = 600 * Pixel;

    /// <summary>Size of the interface's pictures in a dialog: they have 74 pixels to their own unit.</summary>
    public const float PictureScale = 74 * Pixel;

    /// <summary>Size of something that is drawn for a height and a width, so that both fit the screen.</summary>
    public static float ScaleFor(float height, float width) => MathF.Min(CameraHelper.Height / height, CameraHelper.Width / width);

    /// <summary>A panel with a title on its upper edge and, unless only its own buttons may close the dialog, a cross in its corner.</summary>
    /// <param name="size">Of the panel.</param>
    /// <param name="content">What lies on the panel, seen from its middle.</param>
    public static SceneObject Dialog(SimpleDialog dialog, Title title, Vector2 size, params ReadOnlySpan<SceneObject> content) =>
        Dialog(dialog, size, Ribbon(title, new(0, size.Y / 2 - 0.24f), size.X - 1.35f), content);

    /// <summary>The same with someone who looks over the upper edge; the title lies below.</summary>
    /// <param name="size">Of the panel.</param>
    /// <param name="figure">Stands on the upper edge, seen from its middle, and is part of the dialog for touches.</param>
    /// <param name="content">What lies on the panel, seen from its middle.</param>
    public static SceneObject DialogWithFigure(SimpleDialog dialog, Title title, Vector2 size, SceneObject figure, params ReadOnlySpan<SceneObject> content)
    {
        const float figureHeight = 2.5f, overlap = 0.5f;
        figure.Add(new Arrival(Arrives.Rising));
        // what still lies behind the edge doesn't show in front of the panel
        var behind = new SceneObject("Behind the edge", at: new(0, size.Y / 2)) { new Mask(20, 20, new(0.5f, overlap / 20)), figure };
        dialog.TouchBounds = new TouchBounds(size + new Vector2(1, figureHeight), new(0, figureHeight / 2));
        return Dialog(dialog, size, Ribbon(title, new(0, size.Y / 2 - 1.26f), size.X + 1.07f), [behind, .. content]);
    }

    /// <summary>Someone who looks over the upper edge tells the player something, or asks.</summary>
    /// <param name="message">Id of what is said.</param>
    /// <param name="answers">One button, or two side by side.</param>
    public static SceneObject Message(
        SimpleDialog dialog, Title title, SceneObject figure, string message, params ReadOnlySpan<(string Caption, ButtonLook Look, Action Act)> answers)
    {
        var content = new SceneObject[answers.Length + 1];
        content[0] = Paragraph(message, new(0, -0.02f), Inks.Dark, 4, new(5.6f, 1.3f));
        for (var i = 0; i < answers.Length; i++)
        {
            var (caption, look, act) = answers[i];
            content[i + 1] = answers.Length == 1 ? PushButton.Build(caption, look, new(0, -1.6f), 3.6f, act) : PushButton.Build(caption, look, new(2.88f * i - 1.44f, -1.52f), 2.6f, act);
        }
        return DialogWithFigure(dialog, title, new(PanelWidth, 5.6f), figure, content);
    }

    private static SceneObject Dialog(SimpleDialog dialog, Vector2 size, SceneObject ribbon, ReadOnlySpan<SceneObject> content)
    {
        // the ribbon and the cross stand out
        dialog.TouchBounds ??= new TouchBounds(size + new Vector2(0.6f));
        var root = new SceneObject(dialog.GetType().Name)
        {
            new SortingGroup { Layer = Layers.Dialogs }, dialog, dialog.TouchBounds, new Arrival(Arrives.Growing), Panel(size),
        };
        foreach (var piece in content) root.Add(piece);
        root.Add(ribbon);
        if (dialog.CanHandleBackButton()) root.Add(CloseButton(dialog.Close, size / 2 - new Vector2(0.1f)));
        return root;
    }

    public static SceneObject Panel(Vector2 size) =>
        Stretched(Art.Ui.Panel, new(0, -5 * Pixel), size + new Vector2(60, 50) * Pixel);

    /// <summary>The band for titles.</summary>
    public static SceneObject Ribbon(Title title, Vector2 at, float width) =>
        new("Ribbon", at: at)
        {
            new Arrival(Arrives.Unrolling),
            Stretched(title.Ribbon, new(0, -18 * Pixel), new(width, 150 * Pixel)),
            title.Build(new(0, -2 * Pixel), width - 1.5f),
        };

    public static SceneObject CloseButton(Action close, Vector2 at) => RoundButton(Art.Ui.ButtonClose, close, at, closes: true);

    public static SceneObject RoundButton(Picture picture, Action onClick, Vector2 at, bool closes = false) =>
        new("Button " + picture.Name, at: at, scale: PictureScale, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            new EventBasedSpriteButton(onClick) { IsCloseButton = closes },
            new Arrival(Arrives.Springing),
            new Collider(1.4f, 1.4f),
            new Sprite(picture),
        };

    /// <summary>One line that follows the language. It shrinks until it fits.</summary>
    public static SceneObject Label(string term, Vector2 at, TextStyle style, float size, float width) =>
        new("Label " + term, at: at) { Words(style, size, width), new FastLocalize(term) };

    /// <summary>Several lines that follow the language. They shrink until they fit into their box.</summary>
    public static SceneObject Paragraph(string term, Vector2 at, TextStyle style, float size, Vector2 box) =>
        new("Paragraph " + term, at: at) { new Text { Style = style, Size = size, Box = box, Wraps = true, Fits = true }, new FastLocalize(term) };

    /// <summary>The same with words that the dialog sets itself, now or later.</summary>
    public static SceneObject Paragraph(Text words, Vector2 at, TextStyle style, float size, Vector2 box)
    {
        (words.Style, words.Size, words.Box, words.Wraps, words.Fits) = (style, size, box, true, true);
        return new SceneObject("Paragraph", at: at) { words };
    }

    /// <summary>One line of words that the dialog sets itself, now or later.</summary>
    public static Text Words(TextStyle style, float size, float width, string words = "") => new(words) { Style = style, Size = size, Box = new(width, size), Fits = true };

    /// <summary>The same for what players have written, in which nothing is a mark.</summary>
    public static Text Written(TextStyle style, float size, float width, string words = "", TextAlign align = TextAlign.Left) =>
        new(words) { Style = style, Size = size, Box = new(width, size), Fits = true, Align = align, Marks = false };

    /// <summary>A picture whose edges keep their width.</summary>
    public static SceneObject Stretched(Picture picture, Vector2 at, Vector2 size) =>
        new(picture.Name, at: at, scale: PictureScale) { new Sprite(picture) { Size = ToPicture(size) } };

    /// <summary>A size in the units of the interface's pictures.</summary>
    internal static Vector2 ToPicture(Vector2 size) => size / PictureScale;
}
