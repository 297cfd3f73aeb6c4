using System.Numerics;

namespace Lumo.Game.Gameplay;

/// <summary>Sparkles and bursts of disco balls.</summary>
public static class DiscoEffects
{
    private static readonly ParticleRecipe ReachedStars = new()
    {
        Pictures = [Art.Effects.Star4],
        Bursts = [new(0, 5, 6)],
        Duration = 0.05f,
        Life = (0.25f, 0.5f),
        Speed = (1.5f, 3.5f),
        Size = (0.15f, 0.35f),
        Spin = (-90, 90),
        Area = new(0.2f),
        Drag = 3,
        Growth = EffectCurves.Twinkle,
        Opacity = Curve.Flat(1),
    };

    private static readonly ParticleRecipe ReachedWave = new()
    {
        Pictures = [Art.Effects.ShockRing],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.28f,
        Size = 1.7f,
        Growth = EffectCurves.Wave,
        Opacity = EffectCurves.Fade,
        Glows = true,
    };

    private static readonly ParticleRecipe Tiles = new()
    {
        Pictures = [Art.Effects.Chip1, Art.Effects.Chip4, Art.Effects.Confetti1, Art.Effects.Confetti3],
        Bursts = [new(0, 26, 30)],
        Duration = 0.05f,
        Life = (0.6f, 1),
        Speed = (4, 10),
        Size = (0.14f, 0.3f),
        Angle = (0, 360),
        Spin = (-600, 600),
        Area = new(0.3f),
        Pull = new(0, -12),
        Drag = 1.6f,
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
    };

    private static readonly ParticleRecipe Light = new()
    {
        Pictures = [Art.Effects.GlowWide],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.3f,
        Size = 5,
        Growth = EffectCurves.Flash,
        Opacity = EffectCurves.Fade,
        Glows = true,
    };

    /// <summary>A ray has reached something.</summary>
    public static readonly Template DiscoRayReachedParticle = new("DiscoRayReached", static () =>
    {
        var wave = new Particles(ReachedWave);
        return new SceneObject { new ParticlePlayer { ParticlesToPaint = [wave] }, wave, new Particles(ReachedStars) };
    });

    /// <summary>The ball bursts into its tiles.</summary>
    public static readonly Template DiscoExplodeParticle = new("DiscoExplosion", static () =>
    {
        Particles light = new(Light), wave = new(ReachedWave with { Size = 7, Life = 0.5f }), tiles = new(Tiles);
        return new SceneObject
        {
            new ParticlePlayer { ParticlesToPaint = [light, wave, tiles] },
            light,
            wave,
            tiles,
            new Particles(ReachedStars with { Bursts = [new(0, 16, 18)], Speed = (3, 9), Size = (0.25f, 0.6f), Life = (0.4f, 0.8f) }),
        };
    });

    // ---- two balls

    private static readonly Color[] Rainbow = [.. Enumerable.Range(0, 6).Select(static color => EffectColors.OfCube((MatchType)color))];

    /// <summary>Light that flows into the balls while they gather their strength.</summary>
    public static readonly Template DoubleDiscoChargeParticle = new("DoubleDiscoCharge", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(new ParticleRecipe
        {
            Pictures = [Art.Effects.Star4Glow, Art.Effects.Star4, Art.Effects.Star],
            Duration = 1.1f,
            Rate = 90,
            Life = 0.45f,
            Speed = (-9, -5),
            Size = (0.25f, 0.55f),
            Spin = (-200, 200),
            Area = new(4),
            Radiates = true,
            Colors = Rainbow,
            Growth = EffectCurves.Twinkle,
            Opacity = Curve.Flat(1),
        }),
    });

    /// <summary>The wave that clears the board. It moves on with the rings of cubes.</summary>
    public static readonly Template DoubleDiscoExplodeParticle = new("DoubleDiscoExplosion", static () =>
    {
        // as fast as the rings of cubes go
        var wave = ReachedWave with
        {
            Size = 23,
            Life = 1.15f,
            Colors = [Rainbow[0]],
            Growth = new(new(0, 0.06f, 0, 0.94f), new(1, 1, 0.94f)),
            Opacity = new(new(0, 0.9f), new(0.3f, 0.6f), new(1, 0)),
        };
        return new SceneObject
        {
            new ParticlePlayer(),
            new Particles(Light with { Size = 9, Life = 0.4f }),
            new Particles(wave with { Colors = [Rainbow[2]], Delay = 0.14f }),
            new Particles(wave with { Colors = [Rainbow[4]], Delay = 0.07f }),
            new Particles(wave),
            new Particles(Tiles with { Bursts = [new(0, 60, 66)], Speed = (6, 17), Life = (0.9f, 1.5f), Colors = Rainbow, Size = (0.16f, 0.36f) }),
            new Particles(new ParticleRecipe
            {
                Pictures = [Art.Effects.Confetti1, Art.Effects.Confetti2, Art.Effects.Confetti3, Art.Effects.Confetti4, Art.Effects.Streamer2],
                Duration = 0.8f,
                Rate = 90,
                Life = (1.4f, 2.2f),
                Speed = (7, 15),
                Size = (0.2f, 0.36f),
                Angle = (0, 360),
                Spin = (-400, 400),
                Spread = 70,
                Pull = new(0, -15),
                Drag = 2.2f,
                Colors = Rainbow,
                Opacity = new(new(0, 1), new(0.8f, 1), new(1, 0)),
            }),
            new Particles(ReachedStars with { Bursts = [new(0, 30, 34)], Speed = (5, 16), Size = (0.35f, 0.9f), Life = (0.5f, 1) }),
        };
    });
}
