/*
 * Makes the effects of one disco ball and of two, which get their colours in different ways. Those
 * for one ball are painted: their first list of clouds takes the colour passed to
 * ParticlePlayer.SetColor. Those for two balls have nothing to paint, so SetColor does nothing to
 * them and their recipes bring colours from Rainbow. Rainbow has to stay above the fields that
 * read it, as static fields are set in the order of the text.
 */
namespace Lumo.Game.Gameplay;

/// <summary>Sparkles and bursts of disco balls.</summary>
public static class DiscoEffects
{
    /// <summary>
    /// EffectColors holds six colours, hence six numbers here. DoubleDiscoExplosion picks 0, 2 and
    /// 4 by position, so a new order of the cube colours changes its waves too.
    /// </summary>
    private static readonly Color[] Rainbow = [.. Enumerable.Range(0, 6).Select(static color => EffectColors.Of((MatchType)color))];

    /// <summary>
    /// Sets no colour, since DiscoExplosion paints it; the effect for two balls has to add one.
    /// </summary>
    private static readonly ParticleRecipe Light = Debris.Light with { Pictures = [Art.Effects.GlowWide], Size = 5, Life = 0.25f };

    private static readonly ParticleRecipe Tiles = Debris.Bits with
    {
        Pictures = [Art.Effects.Chip1, Art.Effects.Chip4, Art.Effects.Confetti1, Art.Effects.Confetti3],
        Bursts = [new(0, 26, 30)],
        Life = (0.6f, 1),
        Speed = (4, 10),
        Size = (0.14f, 0.3f),
    };

    /// <summary>
    /// With no burst, it streams out at 90 for 0.8, about 72 pieces. The last may live 2.2 more, so
    /// it can hold DoubleDiscoExplosion back from its pool until about 3.0, long after the waves.
    /// </summary>
    private static readonly ParticleRecipe Confetti = Debris.Bits with
    {
        Pictures = [Art.Effects.Confetti1, Art.Effects.Confetti2, Art.Effects.Confetti3, Art.Effects.Confetti4, Art.Effects.Streamer2],
        Bursts = [],
        Duration = 0.8f,
        Rate = 90,
        Life = (1.4f, 2.2f),
        Speed = (7, 15),
        Size = (0.2f, 0.36f),
        Spread = 70,
        Drag = 2.2f,
        Colors = Rainbow,
    };

    /// <summary>As fast as the rings of cubes go.</summary>
    private static readonly ParticleRecipe GreatWave = Debris.Wave with
    {
        Size = 23,
        Life = 1.15f,
        Growth = new(new(0, 0.06f, 0, 0.94f), new(1, 1, 0.94f)),
        Opacity = new(new(0, 0.9f), new(0.3f, 0.6f), new(1, 0)),
    };

    /// <summary>A ray has reached something.</summary>
    public static readonly Template DiscoRayReachedParticle = Debris.PaintedEffect("DiscoRayReached", [Debris.Wave with { Size = 1.7f }], Debris.Sparkles);

    /// <summary>The ball bursts into its tiles.</summary>
    public static readonly Template DiscoExplodeParticle = Debris.PaintedEffect("DiscoExplosion",
        [Light, Debris.Wave with { Size = 7, Life = 0.5f }, Tiles],
        Debris.Sparkles with { Bursts = [new(0, 16, 18)], Speed = (3, 9), Size = (0.25f, 0.6f), Life = (0.4f, 0.8f) });

    // ---- two balls

    /// <summary>Light that flows into the balls while they gather their strength.</summary>
    public static readonly Template DoubleDiscoChargeParticle = Debris.Effect("DoubleDiscoCharge", Debris.Sparkles with
    {
        Pictures = [Art.Effects.Star4Glow, Art.Effects.Star4, Art.Effects.Star],
        Bursts = [],
        Duration = 0.9f,
        Rate = 90,
        Life = 0.45f,
        Speed = (-9, -5),
        Size = (0.25f, 0.55f),
        Area = new(4),
        Radiates = true,
        Drag = 0,
        Colors = Rainbow,
    });

    /// <summary>The wave that clears the board.</summary>
    public static readonly Template DoubleDiscoExplodeParticle = Debris.Effect("DoubleDiscoExplosion",
        Light with { Size = 8, Life = 0.3f, Colors = [Rainbow[4]] },
        GreatWave with { Colors = [Rainbow[2]], Delay = 0.14f },
        GreatWave with { Colors = [Rainbow[4]], Delay = 0.07f },
        GreatWave with { Colors = [Rainbow[0]] },
        Tiles with { Bursts = [new(0, 60, 66)], Speed = (6, 17), Life = (0.9f, 1.5f), Colors = Rainbow },
        Confetti,
        Debris.Sparkles with { Bursts = [new(0, 30, 34)], Speed = (5, 16), Size = (0.35f, 0.9f), Life = (0.5f, 1) });
}
