using Lumo.Game.Rewards;

namespace Lumo.Game.Dialogs;

/// <summary>One of the three stars: it comes from above like a comet and bursts into its place.</summary>
public sealed class WinStar : Component
{
    private const float FlightSeconds = 0.3f, FirstSize = 3, BeyondPlace = 0.12f;

    private readonly Sprite _star = new(Art.Ui.BigStar), _tail = new(Art.Ui.CometTail), _light = new(Art.Ui.StarLight) { Alpha = 0 };
    private readonly Particles _burst = WinEffects.StarBurst(), _glints = new(WinEffects.Glints) { PlaysOnWake = false };
    private readonly SceneObject _flyer;
    private readonly Vector2 _start;
    private readonly AudioTag _sound;

    /// <param name="at">Its place.</param>
    /// <param name="size">1 for the star as it is drawn.</param>
    /// <param name="lean">Degrees against the clock.</param>
    /// <param name="start">Where it comes from, seen from its place.</param>
    /// <param name="sound">Higher for each star.</param>
    public WinStar(Vector2 at, float size, float lean, Vector2 start, AudioTag sound)
    {
        (_start, _sound) = (start, sound);
        _flyer = new SceneObject("Flyer", active: false)
        {
            new SceneObject("Tail", angle: MathF.Atan2(start.Y, start.X) * (180 / MathF.PI) - 90, scale: 1.25f) { _tail },
            new SceneObject("Star", angle: lean) { _star },
            new SceneObject("Glints") { _glints },
        };
        _ = new SceneObject("Place of a star", at: at, scale: size * Kit.PictureScale)
        {
            this,
            new SceneObject("Light", scale: 1.35f) { _light },
            new SceneObject("Hollow", angle: lean) { new Sprite(Art.Ui.BigStarOff) },
            _burst.Object,
            _flyer,
        };
    }

    public Sequence Fly()
    {
        _flyer.LocalScale = new Vector3(FirstSize);
        _flyer.LocalPosition = new(_start, 0);
        return new Sequence().Of(Object)
            .CallAt(0, () => _flyer.Active = true)
            .Append(_flyer.ScaleTo(0.86f, FlightSeconds).Ease(Ease.InCubic))
            .Join(_flyer.LocalMoveTo(Vector2.Normalize(_start) * -BeyondPlace, FlightSeconds).Ease(Ease.InCubic))
            .Call(Land)
            .Append(_flyer.ScaleTo(1.12f, 0.09f).Ease(Ease.OutSine))
            .Join(_flyer.LocalMoveTo(Vector2.Zero, 0.09f))
            .Append(_flyer.ScaleTo(1, 0.12f).Ease(Ease.InOutSine));
    }

    /// <summary>Lets light sweep over it.</summary>
    public void Shine(int order)
    {
        StarSlider.Begin(_star, order);
        _glints.Play();
    }

    private void Land()
    {
        AudioManager.Play(_sound);
        _burst.Play();
        _tail.FadeTo(0.35f, 0.8f);
        _light.Alpha = 1;
        _light.FadeTo(0.75f, 0.6f);
        _light.Object.ScaleTo(_light.Object.LocalScale * 1.12f, 1.1f).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
    }
}
