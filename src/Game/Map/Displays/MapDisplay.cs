namespace Lumo.Game.Map;

/// <summary>An icon beside the level button. Once there is something to get behind it, it glows until the player has taken it.</summary>
public abstract class MapDisplay : EventBasedSpriteButton
{
    private const float GlowSeconds = 0.6f;

    /// <summary>Height of a picture on it.</summary>
    protected const float PictureHeight = 80 * Kit.Pixel;

    private readonly Sprite _ground = new(Art.Ui.MapIcon), _glow = new(Art.Ui.MapIconGlow) { Glows = true, Alpha = 0 };
    private readonly SceneObject _body;
    private readonly SortingGroup _group = new() { Layer = Layers.UI };

    /// <param name="picture">What it stands for.</param>
    /// <param name="side">Where it stands.</param>
    /// <param name="caption">Tells how far it is, or null.</param>
    protected MapDisplay(Picture picture, MapSide side, SceneObject? caption = null)
        : this(Place(new Sprite(picture)), side, caption) { }

    /// <param name="thing">What it stands for, with parts that move.</param>
    /// <param name="side">Where it stands.</param>
    /// <param name="caption">Tells how far it is, or null.</param>
    protected MapDisplay(SceneObject thing, MapSide side, SceneObject? caption)
    {
        Side = side;
        OnClick = Click;
        _body = new SceneObject("Body")
        {
            new SceneObject("Ground", scale: Kit.PictureScale) { _ground },
            thing,
        };
        _ = new SceneObject(GetType().Name, tag: SpriteButtonListener.SpriteButtonTag)
        {
            _group, this, new Collider(1.25f, 1.6f, offset: new(0, -0.15f)),
            new SceneObject("Glow", scale: 1.15f * Kit.PictureScale) { _glow },
            _body,
        };
        if (caption == null) return;
        caption.LocalPosition = new Vector3(0, -57 * Kit.Pixel, 0);
        Object.Add(caption);
    }

    public MapSide Side { get; }

    /// <summary>It may stand on the other side when that makes room.</summary>
    public virtual bool CanBeSwapped => false;

    /// <summary>Called with the next tap, before anything opens.</summary>
    public Action? ClickOnce { get; set; }

    /// <summary>Brings it in line with what the player has.</summary>
    public abstract void UpdateDisplay();

    /// <summary>Holds it above the dark of a tutorial, or puts it back.</summary>
    public void Lift(bool lifted)
    {
        _group.Layer = lifted ? Layers.Tutorial : Layers.UI;
        _group.Order = lifted ? 1 : 0;
        Object.LocalPosition = Object.LocalPosition with { Z = lifted ? -3 : 0 };
    }

    /// <summary>There is something to get behind it.</summary>
    protected bool CanBeOpened { get; private set; }

    protected void ChangeState(bool canBeOpened)
    {
        if (canBeOpened == CanBeOpened) return;
        CanBeOpened = canBeOpened;
        _ground.Picture = canBeOpened ? Art.Ui.MapIconReady : Art.Ui.MapIcon;
        _body.KillTweens();
        _glow.KillTweens();
        _body.LocalScale = Vector3.One;
        _glow.Alpha = canBeOpened ? 1 : 0;
        if (!canBeOpened) return;
        _glow.FadeTo(0.4f, GlowSeconds).Ease(Ease.OutSine).Loop(repeat: Repeat.BackAndForth);
        _body.ScaleTo(0.92f, GlowSeconds).Ease(Ease.OutSine).Loop(repeat: Repeat.BackAndForth);
    }

    /// <summary>Something has been put into it.</summary>
    protected void PlayHit()
    {
        _glow.KillTweens();
        _glow.Alpha = 1;
        _glow.FadeTo(0, 0.35f);
        // the next one can come before the last has calmed down
        Object.KillTweens(complete: true);
        Object.PunchScale(0.08f, 0.25f, 8);
        MapEffects.Play(MapEffects.CoinCollectParticle, Object.Position);
    }

    /// <summary>Brings a picture to its place and size.</summary>
    protected static SceneObject Place(Sprite picture) => new("Picture", at: new(0, 0.03f), scale: PictureHeight / picture.Picture!.Size.Y) { picture };

    protected abstract void Open();

    protected override void OnStart() => UpdateDisplay();

    protected override float PressedSize => 0.92f;

    private void Click()
    {
        var once = ClickOnce;
        ClickOnce = null;
        once?.Invoke();
        Open();
    }
}
