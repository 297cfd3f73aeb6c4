using System.Numerics;

namespace Lumo.Game.Gameplay;

/// <summary>What is to be seen when items become a special item, and when special items belong together.</summary>
public static class MergeEffects
{
    private static readonly Color Warm = Color.Hex("#FFE08A"), Lilac = Color.Hex("#D9B8FF");

    private static readonly ParticleRecipe Wave = new()
    {
        Pictures = [Art.Effects.ShockRing],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.35f,
        Size = 2.3f,
        Colors = [Warm],
        Growth = EffectCurves.Wave,
        Opacity = EffectCurves.Fade,
        Glows = true,
    };

    private static readonly ParticleRecipe Light = new()
    {
        Pictures = [Art.Effects.GlowWide],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.25f,
        Size = 2,
        Colors = [Warm],
        Growth = EffectCurves.Flash,
        Opacity = new(new(0, 0.9f), new(1, 0, -1)),
        Glows = true,
    };

    private static readonly ParticleRecipe Stars = new()
    {
        Pictures = [Art.Effects.Star4Glow, Art.Effects.Star4],
        Bursts = [new(0, 9, 11)],
        Duration = 0.05f,
        Life = (0.35f, 0.65f),
        Speed = (2, 4.5f),
        Size = (0.2f, 0.45f),
        Spin = (-90, 90),
        Area = new(0.2f),
        Drag = 4,
        Colors = [Color.White, Warm, Lilac],
        Growth = EffectCurves.Twinkle,
        Opacity = Curve.Flat(1),
    };

    /// <summary>A special item has come out of a group of cubes.</summary>
    public static readonly Template SpecialItemCreationParticle = new("SpecialItemCreation", static () =>
        new SceneObject { new ParticlePlayer(), new Particles(Light), new Particles(Wave), new Particles(Stars) });

    /// <summary>Special items have become one.</summary>
    public static readonly Template ComboCreationParticle = new("ComboCreation", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(Light with { Size = 3.2f, Life = 0.3f }),
        new Particles(Wave with { Size = 3.6f }),
        new Particles(Stars with { Bursts = [new(0, 14, 16)], Speed = (3, 7) }),
    });

    /// <summary>Glimmers behind special items that would merge. Two clouds, without an end.</summary>
    public static readonly Template ComboHintParticle = new("ComboHint", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(Light with { Loops = true, Bursts = [], Duration = 1, Rate = 2.5f, Life = 0.9f, Size = 1.7f, Growth = new(new(0, 0.7f), new(1, 1)), Opacity = new(new(0, 0), new(0.4f, 0.55f), new(1, 0)) }),
        new Particles(Stars with { Loops = true, Bursts = [], Duration = 1, Rate = 6, Life = (0.5f, 0.9f), Speed = (0.1f, 0.5f), Size = (0.18f, 0.34f), Area = new(0.6f) }),
    });

    /// <summary>A special item takes the place of a cube.</summary>
    public static readonly Template RemainingMoveReplaceParticle = new("Replace", static () =>
        new SceneObject { new ParticlePlayer(), new Particles(Light with { Size = 1.6f, Life = 0.18f }), new Particles(Stars with { Bursts = [new(0, 5, 6)] }) });
}
