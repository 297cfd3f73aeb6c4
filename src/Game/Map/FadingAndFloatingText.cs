namespace Lumo.Game.Map;

/// <summary>A short notice that rises over the map and its dialogs and fades. A new one takes the place of the last.</summary>
public sealed class FadingAndFloatingText : Component
{
    /// <summary>Where it begins to rise, in the world.</summary>
    private const float Y = -2.8f;

    private readonly Text _textItSelf = new() { Style = Inks.Outlined("#FFFBEF", "#7A1440"), Size = 4.6f, Box = new(6.8f, 1.6f), Wraps = true, Fits = true };
    private readonly SceneObject _strip = Kit.Stretched(Art.Ui.Strip, default, new(8.6f, 1.9f));
    private Sequence? _sequence;

    public FadingAndFloatingText() => _ = new SceneObject("ErrorMessage", active: false)
    {
        new SortingGroup { Layer = Layers.Dialogs, Order = 31000 }, this, _strip, new SceneObject("Words") { _textItSelf },
    };

    /// <param name="message">In the player's language.</param>
    public void Show(string message)
    {
        var scale = Kit.ScaleFor(11, 8);
        Object.Active = true;
        Object.LocalPosition = new Vector3(0, Y, 0);
        Object.LocalScale = new Vector3(0.1f * scale);
        _textItSelf.Words = message;
        _textItSelf.Alpha = 1;
        var strip = _strip.Get<Sprite>()!;
        strip.Alpha = 1;
        _sequence?.Kill();
        _sequence = new Sequence().Of(Object)
            .Insert(0, Object.ScaleTo(scale, 0.1f).Ease(Ease.OutSine))
            .Insert(0, Object.LocalMoveYTo(Y + 1, 2))
            .Insert(2.5f, _textItSelf.FadeTo(0, 0.5f))
            .Insert(2.5f, strip.FadeTo(0, 0.5f))
            .Call(() => Object.Active = false);
    }
}
