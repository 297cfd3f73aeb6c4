namespace Lumo.Game.Core.Dialogs;

/// <summary>A wide button with words on it. It sinks under the finger, because one that swells would grow over the panel's edge.</summary>
public sealed class PushButton : EventBasedSpriteButton
{
    /// <summary>Height of the button itself; its picture has room for the shadow around it.</summary>
    private const float Height = 120 * Kit.Pixel;

    private const float ShadowWidth = 32 * Kit.Pixel;
    private const float CaptionY = 16 * Kit.Pixel, PressedBy = 5 * Kit.Pixel;

    private readonly Sprite _face;
    private readonly SceneObject _caption;
    private Text _words;
    private ButtonLook _look;

    private PushButton(ButtonLook look, float width, float fontSize, Action onClick) : base(onClick)
    {
        _look = look;
        _face = new Sprite { Size = Kit.ToPicture(new(width + ShadowWidth, 152 * Kit.Pixel)) };
        _words = Kit.Words(look.Ink, fontSize, width - 0.7f);
        _caption = new SceneObject("Caption") { _words };
        ShowPressed(false);
    }

    /// <summary>The words, for those that change or stand elsewhere. They fade with the button.</summary>
    public Text Caption
    {
        get => _words;
        set
        {
            _words = value;
            ShowPressed(false);
        }
    }

    public ButtonLook Look
    {
        get => _look;
        set
        {
            _look = value;
            ShowPressed(false);
        }
    }

    /// <param name="term">Id of the words; empty for words that the dialog sets itself.</param>
    /// <param name="width">Of the button itself.</param>
    /// <param name="fontSize">Of the words, as long as they fit.</param>
    public static SceneObject Build(string term, ButtonLook look, Vector2 at, float width, Action onClick, float fontSize = 6.6f)
    {
        var button = new PushButton(look, width, fontSize, onClick);
        if (term.Length > 0) button._caption.Add(new FastLocalize(term));
        return new SceneObject("Button " + term, at: at, tag: SpriteButtonListener.SpriteButtonDialogTag)
        {
            button,
            new Arrival(Arrives.Springing),
            new Collider(width, Height, offset: new(0, 8 * Kit.Pixel)),
            new SceneObject("Face", scale: Kit.PictureScale) { button._face },
            button._caption,
        };
    }

    protected override float PressedSize => 0.96f;

    protected override void ShowClickable(bool clickable) => ShowPressed(false);

    protected override void ShowPressed(bool pressed)
    {
        var look = CanBeClicked ? _look : ButtonLook.Disabled;
        _face.Picture = pressed ? look.PressedFace : look.Face;
        _words.Style = pressed ? look.PressedInk : look.Ink;
        _caption.LocalPosition = new(0, CaptionY - (pressed ? PressedBy : 0), 0);
    }
}
