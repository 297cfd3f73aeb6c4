namespace Lumo.Game.Gameplay;

/// <summary>What flies when an item is hit: clouds for the kinds to fill with their own pieces, and effects made of them.</summary>
public static class Debris
{
    public static readonly Color Gold = Color.Hex("#FFD24A"), Fire = Color.Hex("#FF8A2B");

    /// <summary>Large pieces that are thrown up and fall.</summary>
    public static readonly ParticleRecipe Pieces = new()
    {
        Pictures = [Art.Effects.Chip1],
        Bursts = [new(0, 5, 6)],
        Duration = 0.05f,
        Life = (0.55f, 0.8f),
        Speed = (2.5f, 5.5f),
        Size = (0.28f, 0.42f),
        Angle = (0, 360),
        Spin = (-420, 420),
        Area = new(0.38f),
        Spread = 130,
        Pull = new(0, -16),
        Drag = 0.6f,
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
    };

    /// <summary>Small bits that fly further.</summary>
    public static readonly ParticleRecipe Bits = Pieces with
    {
        Pictures = [Art.Effects.Chip1, Art.Effects.Chip2, Art.Effects.Chip3, Art.Effects.Chip4],
        Bursts = [new(0, 8, 10)],
        Life = (0.35f, 0.65f),
        Speed = (3, 7),
        Size = (0.09f, 0.17f),
        Radiates = true,
        Drag = 1.5f,
    };

    /// <summary>Hangs in the air for a moment.</summary>
    public static readonly ParticleRecipe Puff = new()
    {
        Pictures = [Art.Effects.Smoke1, Art.Effects.Smoke2, Art.Effects.Smoke3],
        Bursts = [new(0, 5, 6)],
        Duration = 0.05f,
        Life = (0.3f, 0.5f),
        Speed = (0.6f, 1.8f),
        Size = (0.55f, 0.85f),
        Angle = (0, 360),
        Spin = (-50, 50),
        Area = new(0.2f),
        Drag = 2,
        Growth = new(new(0, 0.5f, 0, 1.5f), new(1, 1.15f)),
        Opacity = new(new(0, 0.5f), new(1, 0, -0.6f)),
    };

    /// <summary>A blink of light, in which the item goes to pieces.</summary>
    public static readonly ParticleRecipe Light = new()
    {
        Pictures = [Art.Effects.Glow],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.2f,
        Size = 2.3f,
        Growth = EffectCurves.Flash,
        Opacity = EffectCurves.Fade,
        Glows = true,
    };

    /// <summary>A ring of light that spreads.</summary>
    public static readonly ParticleRecipe Wave = Light with { Pictures = [Art.Effects.ShockRing], Life = 0.35f, Growth = EffectCurves.Wave };

    /// <summary>A star of light, as of a blow.</summary>
    public static readonly ParticleRecipe Flash = Light with { Pictures = [Art.Effects.Flash], Angle = (0, 45), Growth = EffectCurves.Wave, Glows = false };

    /// <summary>Streaks that shoot away.</summary>
    public static readonly ParticleRecipe Sparks = new()
    {
        Pictures = [Art.Effects.Spark],
        Bursts = [new(0, 12, 14)],
        Duration = 0.05f,
        Life = (0.2f, 0.4f),
        Speed = (9, 15),
        Size = (0.35f, 0.7f),
        Area = new(0.1f),
        Drag = 5,
        Colors = [Color.White, Gold, Fire],
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
        Points = true,
    };

    /// <summary>Little stars that light up and go out.</summary>
    public static readonly ParticleRecipe Sparkles = new()
    {
        Pictures = [Art.Effects.Star4],
        Bursts = [new(0, 4, 5)],
        Duration = 0.05f,
        Life = (0.25f, 0.5f),
        Speed = (1, 3.5f),
        Size = (0.18f, 0.36f),
        Spin = (-90, 90),
        Area = new(0.3f),
        Drag = 3,
        Growth = EffectCurves.Twinkle,
        Opacity = Curve.Flat(1),
    };

    /// <summary>Drops that fall with their point behind.</summary>
    public static readonly ParticleRecipe Drops = Bits with { Pictures = [Art.Effects.Droplet], Size = (0.14f, 0.28f), Points = true };

    /// <summary>An effect of clouds, the first one at the back.</summary>
    public static Template Effect(string name, params ParticleRecipe[] clouds) => PaintedEffect(name, painted: [], clouds);

    /// <summary>An effect that comes out of some place on its item, seen from the middle.</summary>
    public static Template EffectAt(string name, Vector2 place, params ParticleRecipe[] clouds) => new(name, () =>
    {
        var opening = new SceneObject("Opening", at: place);
        foreach (var cloud in clouds) opening.Add(new Particles(cloud));
        return new SceneObject { new ParticlePlayer(), opening };
    });

    /// <summary>An effect in the colour of its item. Only the painted clouds, which lie at the back, take that.</summary>
    public static Template PaintedEffect(string name, ParticleRecipe[] painted, params ParticleRecipe[] others) => new(name, () =>
    {
        Particles[] colored = [.. painted.Select(static cloud => new Particles(cloud))];
        var effect = new SceneObject { new ParticlePlayer { ParticlesToPaint = colored } };
        foreach (var cloud in colored) effect.Add(cloud);
        foreach (var cloud in others) effect.Add(new Particles(cloud));
        return effect;
    });
}
