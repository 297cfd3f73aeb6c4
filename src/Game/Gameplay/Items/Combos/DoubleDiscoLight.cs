namespace Lumo.Game.Gameplay;

/// <summary>
/// The show of two disco balls: it gets dark, lights of all colours wander over the board, and at last a wave of light
/// drives the darkness out. It changes nothing on the board.
/// </summary>
internal sealed class DoubleDiscoLight : Component
{
    private const int Order = 1600, Spots = 7;
    private const float Darkness = 0.62f;

    private readonly Effect _dark = new(Effects.Spotlight);
    private readonly List<SceneObject> _circles = [];
    private readonly List<Sprite> _spots = [];

    /// <summary>Turns the lights down around a ball; null where nobody looks.</summary>
    public static DoubleDiscoLight? Begin(SceneObject ball)
    {
        if (!World.Current.Drawing.IsWatched) return null;
        var light = new DoubleDiscoLight();
        var size = new Vector2(CameraHelper.Width, CameraHelper.Height);
        var place = new Vector2(ball.Position.X, ball.Position.Y);
        light._dark["_scaleX"] = size.X;
        light._dark["_scaleY"] = size.Y;
        light._dark["_x"] = place.X / size.X + 0.5f;
        light._dark["_y"] = place.Y / size.Y + 0.5f;
        light._dark["_slide"] = 0.2f;
        var root = new SceneObject("DoubleDiscoLight")
        {
            light,
            new Sprite(Picture.White) { Size = size, Effect = light._dark, Layer = Layers.Mechanics, Order = Order },
        };
        for (var circle = 0; circle < 3; circle++) root.Add(light.Circle(place, 1.8f + 1.7f * circle, circle));
        root.Enter();
        return light;
    }

    protected override void OnWake()
    {
        Tweens.Number(0, Darkness, 0.35f, value => _dark["_alpha"] = value).Ease(Ease.Linear).Of(Object);
        for (var i = 0; i < _circles.Count; i++)
        {
            _circles[i].TurnBy(i % 2 == 0 ? 360 : -360, 4 + i).Ease(Ease.Linear).Loop(-1, Repeat.Onwards);
            _circles[i].ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        }
    }

    /// <summary>The wave sets off.</summary>
    public void Burst(float seconds)
    {
        Tweens.Number(0.2f, -12, seconds, value => _dark["_slide"] = value).Ease(Ease.Linear).Of(Object).OnDone(Object.Destroy);
        foreach (var circle in _circles) circle.ScaleTo(2.5f, seconds / 2).Ease(Ease.InQuad);
        foreach (var spot in _spots) spot.FadeTo(0, seconds / 2).Ease(Ease.InQuad);
    }

    /// <summary>Spots of light in all colours around the ball.</summary>
    private SceneObject Circle(Vector2 middle, float radius, int number)
    {
        var circle = new SceneObject("Circle", at: middle, scale: 0);
        for (var i = 0; i < Spots; i++)
        {
            var (sin, cos) = MathF.SinCos((i + number * 0.4f) / Spots * MathF.Tau);
            var spot = new Sprite(Art.Effects.GlowWide)
            {
                Size = new Vector2(1.1f + 0.25f * number),
                Color = EffectColors.Of((MatchType)((i + number) % 6)).WithAlpha(0.75f),
                Glows = true,
                Layer = Layers.Mechanics,
                Order = Order + 1,
            };
            circle.Add(new SceneObject(at: new Vector2(cos, sin) * radius) { spot });
            _spots.Add(spot);
        }
        _circles.Add(circle);
        return circle;
    }
}
