namespace Lumo.Game.Gameplay;

/// <summary>
/// What is to be seen while a disco ball works: a fan of light that turns behind it, beams to all that it has reached, and
/// a glow on each. It changes nothing on the board.
/// </summary>
internal sealed class DiscoLight : Component
{
    private const int Order = 1640, FanRays = 9;
    private const float TrembleAngle = 7;

    private readonly List<Item> _trembling = [];
    private readonly List<SceneObject> _beams = [];
    private Color _color;
    private SceneObject _ball = null!, _fan = null!;

    /// <summary>Lights a ball up; null where nobody looks.</summary>
    /// <param name="ball">Its picture.</param>
    /// <param name="color">The colour that it clears.</param>
    public static DiscoLight? Begin(SceneObject ball, MatchType color)
    {
        if (!World.Current.Drawing.IsWatched) return null;
        var light = new DiscoLight { _ball = ball, _color = color == MatchType.None ? Color.White : EffectColors.Of(color) };
        light._fan = new SceneObject("Fan", scale: 0) { Light(Art.Effects.GlowWide, 0.5f, 2.2f) };
        for (var i = 0; i < FanRays; i++)
            light._fan.Add(new SceneObject(angle: 360f / FanRays * i) { Light(Art.Effects.Ray, 0.4f, i % 2 == 0 ? 2.6f : 1.9f) });
        new SceneObject("DiscoLight", at: new(ball.Position.X, ball.Position.Y)) { light, light._fan }.Enter();
        return light;

        Sprite Light(Picture picture, float alpha, float height) => new(picture)
        {
            Layer = Layers.Mechanics,
            Order = Order,
            Color = light._color.WithAlpha(alpha),
            Glows = true,
            Size = new Vector2(height * picture.Size.X / picture.Size.Y, height),
        };
    }

    protected override void OnWake()
    {
        _fan.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        _fan.TurnBy(360, 5).Ease(Ease.Linear).Loop(-1, Repeat.Onwards);
        _ball.ScaleTo(1.4f, 0.25f).Ease(Ease.OutBack);
        _ball.TurnTo(-8, 0.12f).Loop(-1, Repeat.BackAndForth).Ease(Ease.InOutSine);
    }

    /// <summary>A beam sets off to an item.</summary>
    public void Send(Item target, float seconds)
    {
        var way = target.Object.Position - Object.Position;
        var length = new Vector2(way.X, way.Y).Length();
        var beam = new Sprite(Art.Effects.Beam) { Layer = Layers.Mechanics, Order = Order + 1, Color = _color, Glows = true };
        var place = new SceneObject { beam };
        var root = new SceneObject("Beam", angle: MathF.Atan2(way.Y, way.X) * (180 / MathF.PI)) { place };
        Object.Add(root);
        _beams.Add(root);
        Show(0);
        // it keeps burning, but lets the board be seen
        new Sequence().Of(root)
            .Append(Tweens.Share(seconds, Show))
            .Append(root.ScaleYTo(0.5f, 0.15f))
            .Join(beam.FadeTo(0.55f, 0.15f));
        Recoil();

        void Show(float share)
        {
            beam.Size = new Vector2(MathF.Max(0.35f, share * length), 0.5f);
            place.LocalPosition = new Vector3(beam.Size.Value.X / 2, 0, 0);
        }
    }

    /// <summary>Each beam gives the ball a push.</summary>
    private void Recoil()
    {
        var whole = _ball.Parent!;
        whole.KillTweens();
        whole.LocalScale = new Vector3(1.1f);
        whole.ScaleTo(1, 0.12f);
    }

    /// <summary>A beam has reached its goal.</summary>
    /// <param name="place">Where that is.</param>
    /// <param name="item">What trembles there from now on, or null.</param>
    public void Arrive(Vector3 place, Item? item)
    {
        ParticlePool.PlayParticle(DiscoEffects.DiscoRayReachedParticle, place)?.SetColor(_color);
        var at = place - Object.Position;
        var glow = new Sprite(Art.Items.SolidColorGlow) { Layer = Layers.Mechanics, Order = Order + 2, Color = _color.WithAlpha(0.1f), Glows = true };
        Object.Add(new SceneObject("Mark", at: new(at.X, at.Y)) { glow });
        glow.FadeTo(0.45f, 0.18f).Loop(-1, Repeat.BackAndForth);
        if (item is null) return;
        _trembling.Add(item);
        item.RelativeContainer.LocalAngle = -TrembleAngle;
        item.RelativeContainer.TurnTo(TrembleAngle, 0.1f).Ease(Ease.InOutSine).Loop(-1, Repeat.BackAndForth);
    }

    /// <summary>All have been reached: the ball gathers its strength.</summary>
    public void Charge(float seconds)
    {
        _ball.ScaleTo(1.9f, seconds).Ease(Ease.InCubic);
        _fan.ScaleTo(1.7f, seconds).Ease(Ease.InCubic);
        foreach (var beam in _beams) beam.ScaleYTo(1.2f, seconds).Ease(Ease.InCubic);
    }

    /// <summary>The light goes out with a flash.</summary>
    public void End()
    {
        foreach (var item in _trembling)
        {
            item.RelativeContainer.KillTweens();
            item.RelativeContainer.LocalAngle = 0;
        }
        _ball.KillTweens();
        _ball.LocalAngle = 0;
        _ball.LocalScale = Vector3.One;
        ParticlePool.PlayParticle(DiscoEffects.DiscoExplodeParticle, Object.Position)?.SetColor(_color);
        Object.DestroyNow();
    }
}
