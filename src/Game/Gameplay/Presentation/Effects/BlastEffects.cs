using System.Numerics;

namespace Lumo.Game.Gameplay;

/// <summary>How rockets set off and bombs burst.</summary>
public static class BlastEffects
{
    private static readonly Color Gold = Color.Hex("#FFD24A"), Fire = Color.Hex("#FF8A2B"), Night = Color.Hex("#4B35A8");

    private static readonly IReadOnlyList<Picture> Smokes = [Art.Effects.Smoke1, Art.Effects.Smoke2, Art.Effects.Smoke3];

    // ---- rockets

    /// <summary>What a flying head leaves behind. They are born at the tail and stay where they are.</summary>
    public static readonly ParticleRecipe TrailSmoke = new()
    {
        Pictures = Smokes,
        Loops = true,
        Rate = 70,
        Life = (0.3f, 0.5f),
        Speed = (0.1f, 0.6f),
        Size = (0.35f, 0.55f),
        Angle = (0, 360),
        Area = new(0.06f),
        Growth = new(new(0, 0.5f, 0, 1.5f), new(1, 1.3f)),
        Opacity = new(new(0, 0.55f), new(1, 0, -0.6f)),
        Trails = true,
    };

    public static readonly ParticleRecipe TrailSparks = new()
    {
        Pictures = [Art.Effects.Star4, Art.Effects.Star4, Art.Effects.Star],
        Loops = true,
        Rate = 75,
        Life = (0.25f, 0.6f),
        Speed = (0.3f, 2.2f),
        Size = (0.1f, 0.3f),
        Angle = (0, 90),
        Spin = (-200, 200),
        Area = new(0.12f),
        Pull = new(0, -4),
        Drag = 2,
        Colors = [Color.White, Gold, Gold, Fire],
        Growth = EffectCurves.Twinkle,
        Opacity = Curve.Flat(1),
        Trails = true,
    };

    private static readonly ParticleRecipe LaunchLight = new()
    {
        Pictures = [Art.Effects.GlowWide],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.16f,
        Size = 1.7f,
        Colors = [Color.Hex("#FFE9A8")],
        Growth = EffectCurves.Wave,
        Opacity = EffectCurves.Fade,
        Glows = true,
    };

    private static readonly ParticleRecipe LaunchSmoke = new()
    {
        Pictures = Smokes,
        Bursts = [new(0, 7, 8)],
        Duration = 0.05f,
        Life = (0.35f, 0.55f),
        Speed = (1, 2.4f),
        Size = (0.6f, 0.9f),
        Angle = (0, 360),
        Drag = 3,
        Growth = new(new(0, 0.5f, 0, 1.5f), new(1, 1.2f)),
        Opacity = new(new(0, 0.6f), new(1, 0, -0.6f)),
    };

    /// <summary>A rocket parts into its heads.</summary>
    public static readonly Template RocketLaunch = new("RocketLaunch", static () =>
        new SceneObject { new ParticlePlayer(), new Particles(LaunchSmoke), new Particles(LaunchLight) });

    // ---- bombs

    /// <summary>At the end of a burning fuse.</summary>
    public static readonly ParticleRecipe Spark = new()
    {
        Pictures = [Art.Items.BombSpark],
        Loops = true,
        Rate = 9,
        Life = 0.22f,
        Size = (0.34f, 0.5f),
        Angle = (0, 360),
        Area = new(0.02f),
        Growth = new(new(0, 0.6f), new(0.4f, 1), new(1, 0.5f)),
    };

    private static readonly ParticleRecipe BombSmoke = new()
    {
        Pictures = Smokes,
        Bursts = [new(0, 9, 11)],
        Duration = 0.05f,
        Life = (0.45f, 0.75f),
        Speed = (1.5f, 4.5f),
        Size = (0.9f, 1.4f),
        Angle = (0, 360),
        Spin = (-40, 40),
        Drag = 4,
        Colors = [Color.Hex("#8E7BE8"), Color.Hex("#B9A8FF"), Color.White],
        Growth = new(new(0, 0.4f, 0, 2), new(1, 1.2f)),
        Opacity = new(new(0, 0.6f), new(0.3f, 0.5f), new(1, 0, -0.5f)),
    };

    private static readonly ParticleRecipe BombFire = new()
    {
        Pictures = Smokes,
        Bursts = [new(0, 8, 9)],
        Duration = 0.05f,
        Life = (0.18f, 0.32f),
        Speed = (2, 5),
        Size = (1, 1.6f),
        Angle = (0, 360),
        Drag = 5,
        Colors = [Gold, Fire, Fire],
        Growth = new(new(0, 0.5f, 0, 2), new(1, 1)),
        Opacity = new(new(0, 1), new(1, 0, -1.5f)),
        Glows = true,
    };

    private static readonly ParticleRecipe BombWave = new()
    {
        Pictures = [Art.Effects.ShockRing],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.34f,
        Size = 4.6f,
        Colors = [Color.Hex("#FFE2A0")],
        Growth = EffectCurves.Wave,
        Opacity = EffectCurves.Fade,
        Glows = true,
    };

    private static readonly ParticleRecipe BombFlash = new()
    {
        Pictures = [Art.Effects.Flash],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.17f,
        Size = 3.6f,
        Angle = (0, 45),
        Growth = EffectCurves.Wave,
        Opacity = EffectCurves.Fade,
    };

    private static readonly ParticleRecipe BombDebris = new()
    {
        Pictures = [Art.Effects.Chip1, Art.Effects.Chip2, Art.Effects.Chip4, Art.Effects.Shard3, Art.Effects.Shard4],
        Bursts = [new(0, 12, 14)],
        Duration = 0.05f,
        Life = (0.5f, 0.8f),
        Speed = (4, 8.5f),
        Size = (0.16f, 0.34f),
        Angle = (0, 360),
        Spin = (-600, 600),
        Pull = new(0, -15),
        Drag = 1.2f,
        Colors = [Night, Night, Gold],
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
    };

    private static readonly ParticleRecipe BombSparks = new()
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

    public static readonly Template BombExplodeParticle = new("BombExplosion", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(BombSmoke),
        new Particles(BombFire),
        new Particles(BombWave),
        new Particles(BombDebris),
        new Particles(BombSparks),
        new Particles(BombFlash),
    });

    // ---- combos

    /// <summary>A rocket and a bomb have spun up and let go.</summary>
    public static readonly Template RocketAndBombParticle = new("RocketAndBombExplosion", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(BombSmoke),
        new Particles(BombFire),
        new Particles(BombWave with { Size = 7, Life = 0.45f }),
        new Particles(BombDebris),
        new Particles(BombSparks with { Bursts = [new(0, 24, 26)], Speed = (12, 20) }),
        new Particles(BombFlash with { Size = 5, Life = 0.22f }),
    });

    /// <summary>Sparks that fly off something that spins or burns down.</summary>
    public static readonly Template FuseParticle = new("Fuse", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(BombSparks with { Loops = true, Bursts = [], Duration = 1, Rate = 60, Speed = (3, 7), Size = (0.2f, 0.45f) }),
        new Particles(TrailSparks with { Speed = (1, 4) }),
    });

    public static readonly Template DoubleBombExplodeParticle = new("DoubleBombExplosion", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(BombSmoke with { Bursts = [new(0, 26, 28)], Speed = (3, 13), Size = (1.4f, 2.4f), Life = (0.6f, 1) }),
        new Particles(BombFire with { Bursts = [new(0, 20, 22)], Speed = (3, 14), Size = (1.6f, 2.8f), Life = (0.25f, 0.5f) }),
        new Particles(BombWave with { Size = 12, Life = 0.5f }),
        new Particles(BombWave with { Size = 9, Life = 0.5f, Delay = 0.08f }),
        new Particles(BombDebris with { Bursts = [new(0, 26, 30)], Speed = (6, 15), Size = (0.2f, 0.45f), Life = (0.7f, 1.1f) }),
        new Particles(BombSparks with { Bursts = [new(0, 34, 36)], Speed = (14, 28), Size = (0.5f, 1.1f) }),
        new Particles(BombFlash with { Size = 9, Life = 0.25f }),
    });
}
