namespace Lumo.Game.Map;

/// <summary>An icon beside the level button. Once there is something to get behind it, it glows until the player has taken it.</summary>
public abstract class MapDisplay : EventBasedSpriteButton
{
    private const float GlowSeconds = 0.6f;

    /// <summary>Height of a picture on it.</summary>
    protected const float PictureHeight = 80 * Kit.Pixel;

    private readonly Sprite _ground = new(Art.Ui.MapIcon), _glow = new(Art.Ui.MapIconGlow) { Glows = true, Alpha = 0 };
    private readonly SceneObject _halo = new("Glow");
    private readonly SortingGroup _group = new() { Layer = Layers.UI };

    /// <param name="picture">What it stands for.</param>
    /// <param name="side">Where it stands.</param>
    protected MapDisplay(Picture picture, MapSide side) : this(side) => Body.Add(Place(new Sprite(picture)));

    /// <summary>For those that build what they stand for themselves.</summary>
    /// <param name="side">Where it stands.</param>
    protected MapDisplay(MapSide side)
    {
        Side = side;
        OnClick = Click;
        Body.Add(new SceneObject("Ground", scale: Kit.PictureScale) { _ground });
        _halo.Add(_glow);
        _ = new SceneObject(GetType().Name, tag: SpriteButtonListener.SpriteButtonTag)
        {
            _group, this, new Collider(1.25f, 1.6f, offset: new(0, -0.15f)),
            _halo,
            Body,
            Caption,
        };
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
        Object.LocalPosition = Object.LocalPosition with { Z = lifted ? 2 * MapTutorial.Near : 0 };
    }

    /// <summary>Sets how wide its glow reaches, from 0 to 1.</summary>
    internal void Shine(float share) => _halo.LocalScale = new Vector3(1.15f * Kit.PictureScale * share);

    /// <summary>What it stands for lies here.</summary>
    protected SceneObject Body { get; } = new("Body");

    /// <summary>What tells how far it is lies here, below the icon.</summary>
    protected SceneObject Caption { get; } = new("Caption", at: new(0, -57 * Kit.Pixel));

    /// <summary>There is something to get behind it.</summary>
    protected bool CanBeOpened { get; private set; }

    protected void ChangeState(bool canBeOpened)
    {
        if (canBeOpened == CanBeOpened) return;
        CanBeOpened = canBeOpened;
        _ground.Picture = canBeOpened ? Art.Ui.MapIconReady : Art.Ui.MapIcon;
        Body.KillTweens();
        _glow.KillTweens();
        Body.LocalScale = Vector3.One;
        _glow.Alpha = canBeOpened ? 1 : 0;
        if (!canBeOpened) return;
        _glow.FadeTo(0.4f, GlowSeconds).Ease(Ease.OutSine).Loop(repeat: Repeat.BackAndForth);
        Body.ScaleTo(0.92f, GlowSeconds).Ease(Ease.OutSine).Loop(repeat: Repeat.BackAndForth);
    }

    /// <summary>Something has been put into it.</summary>
    protected void PlayHit()
    {
        // one that glows already goes on doing so
        if (!CanBeOpened)
        {
            _glow.KillTweens();
            _glow.Alpha = 1;
            _glow.FadeTo(0, 0.35f);
        }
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
