/*
 * Builds the looks of rockets and bombs by copying shared Debris clouds with a few values changed,
 * then joining such clouds into named effect templates. Debris.Effect lays the clouds from back to
 * front in the order given, so moving an argument changes what covers what. Static fields are set
 * in the order of the text, so a recipe has to stand above whatever copies it.
 */
namespace Lumo.Game.Gameplay;

/// <summary>How rockets set off and bombs burst.</summary>
public static class BlastEffects
{
    /// <summary>
    /// A change here also reaches NightSmoke, Flames and TrailSmoke, except where they set the same
    /// property. What it leaves out, such as spin and growth, comes from Puff.
    /// </summary>
    private static readonly ParticleRecipe Smoke = Debris.Puff with
    {
        Pictures = [Art.Effects.Smoke1, Art.Effects.Smoke2],
        Bursts = [new(0, 7, 8)],
        Speed = (1, 2.4f),
        Size = (0.6f, 0.9f),
        Drag = 3,
    };

    public static readonly ParticleRecipe NightSmoke = Smoke with
    {
        Bursts = [new(0, 9, 11)],
        Life = (0.45f, 0.75f),
        Speed = (1.5f, 4.5f),
        Size = (0.9f, 1.4f),
        Drag = 4,
        Colors = [Color.Hex("#8E7BE8"), Color.Hex("#B9A8FF"), Color.White],
    };

    /// <summary>
    /// Copies Smoke and not NightSmoke, so it keeps the burst of 7 to 8. Its longest life, 0.32, is
    /// over before NightSmoke's shortest, 0.45, so smoke is left when the fire has gone.
    /// </summary>
    public static readonly ParticleRecipe Flames = Smoke with
    {
        Life = (0.18f, 0.32f),
        Speed = (2, 5),
        Size = (1, 1.6f),
        Drag = 5,
        Colors = [Debris.Gold, Debris.Fire, Debris.Fire],
        Opacity = new(new(0, 1), new(1, 0, -1.5f)),
        Glows = true,
    };

    private static readonly ParticleRecipe Shell = Debris.Bits with
    {
        Bursts = [new(0, 12, 14)],
        Life = (0.5f, 0.8f),
        Speed = (4, 8.5f),
        Size = (0.16f, 0.34f),
        Colors = [Color.Hex("#4B35A8"), Color.Hex("#4B35A8"), Debris.Gold],
    };

    /// <summary>
    /// This size counts for the single bomb alone, as the combos set 7, 12 and 9 themselves; the
    /// colour reaches them all.
    /// </summary>
    private static readonly ParticleRecipe Wave = Debris.Wave with { Size = 4.6f, Colors = [Color.Hex("#FFE2A0")] };

    // ---- rockets

    /// <summary>What a flying head leaves behind: born at its tail, it stays where it is.</summary>
    public static readonly ParticleRecipe TrailSmoke = Smoke with
    {
        Loops = true,
        Bursts = [],
        Rate = 70,
        Speed = (0.1f, 0.6f),
        Size = (0.35f, 0.55f),
        Area = new(0.06f),
        Trails = true,
    };

    /// <summary>
    /// Bursts is emptied because the copy would otherwise carry the burst of Sparkles along with
    /// its steady rate.
    /// </summary>
    public static readonly ParticleRecipe TrailStars = Debris.Sparkles with
    {
        Pictures = [Art.Effects.Star4, Art.Effects.Star4, Art.Effects.Star],
        Loops = true,
        Bursts = [],
        Rate = 75,
        Life = (0.25f, 0.6f),
        Speed = (0.3f, 2.2f),
        Size = (0.1f, 0.3f),
        Area = new(0.12f),
        Pull = new(0, -4),
        Colors = [Color.White, Debris.Gold, Debris.Gold, Debris.Fire],
        Trails = true,
    };

    /// <summary>A rocket parts into its heads.</summary>
    public static readonly Template RocketLaunch = Debris.Effect("RocketLaunch",
        Smoke, Debris.Light with { Pictures = [Art.Effects.GlowWide], Life = 0.16f, Size = 1.7f, Colors = [Color.Hex("#FFE9A8")] });

    // ---- bombs

    /// <summary>The end of a burning fuse.</summary>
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

    /// <summary>
    /// Shell can live longest, up to 0.8, and holds the effect back from its pool until it has
    /// finished.
    /// </summary>
    public static readonly Template BombExplodeParticle = Debris.Effect("BombExplosion",
        NightSmoke, Flames, Wave, Shell, Debris.Sparks, Debris.Flash with { Size = 3.6f, Life = 0.17f });

    // ---- combos

    /// <summary>Flies off something that spins or burns down, without an end.</summary>
    public static readonly Template FuseParticle = Debris.Effect("Fuse",
        Debris.Sparks with { Loops = true, Bursts = [], Duration = 1, Rate = 60, Speed = (3, 7), Size = (0.2f, 0.45f) },
        TrailStars with { Speed = (1, 4) });

    /// <summary>A rocket and a bomb have spun up and let go.</summary>
    public static readonly Template RocketAndBombParticle = Debris.Effect("RocketAndBombExplosion",
        NightSmoke,
        Flames,
        Wave with { Size = 7, Life = 0.45f },
        Shell,
        Debris.Sparks with { Bursts = [new(0, 24, 26)], Speed = (12, 20) },
        Debris.Flash with { Size = 5, Life = 0.22f });

    /// <summary>
    /// The second wave has the same life but starts 0.08 later, so it ends at 0.58 against 0.5 and
    /// follows inside the larger one.
    /// </summary>
    public static readonly Template DoubleBombExplodeParticle = Debris.Effect("DoubleBombExplosion",
        NightSmoke with { Bursts = [new(0, 30, 34)], Speed = (3, 17), Size = (1.2f, 2.2f), Life = (0.5f, 0.9f) },
        Flames with { Bursts = [new(0, 22, 24)], Speed = (3, 17), Size = (1.6f, 2.8f), Life = (0.25f, 0.5f) },
        Wave with { Size = 12, Life = 0.5f },
        Wave with { Size = 9, Life = 0.5f, Delay = 0.08f },
        Shell with { Bursts = [new(0, 26, 30)], Speed = (6, 15), Size = (0.2f, 0.45f), Life = (0.7f, 1.1f) },
        Debris.Sparks with { Bursts = [new(0, 34, 36)], Speed = (14, 28), Size = (0.5f, 1.1f) },
        Debris.Flash with { Size = 9, Life = 0.25f });
}
