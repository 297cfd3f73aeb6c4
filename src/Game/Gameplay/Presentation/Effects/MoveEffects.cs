namespace Lumo.Game.Gameplay;

/// <summary>What is to be seen when moves and special items that the player owns come onto the board.</summary>
public static class MoveEffects
{
    private static readonly Color Gold = Color.Hex("#FFD76A"), Cream = Color.Hex("#FFF3C4");

    private static readonly ParticleRecipe Sparks = new()
    {
        Pictures = [Art.Effects.Star4Glow, Art.Effects.Star4],
        Life = (0.3f, 0.6f),
        Speed = (0.3f, 1.2f),
        Size = (0.2f, 0.5f),
        Spin = (-90, 90),
        Colors = [Color.White, Gold, Cream],
        Growth = EffectCurves.Twinkle,
        Opacity = Curve.Flat(1),
    };

    /// <summary>A move that flies into the board after a win. It has no end.</summary>
    public static readonly Template RemainingMoveRayParticle = new("RemainingMoveRay", static () => new SceneObject
    {
        new ParticlePlayer { Order = 3000 },
        new Particles(Sparks with { Loops = true, Duration = 1, Rate = 45, Trails = true, Area = new(0.15f) }),
        new Particles(new ParticleRecipe
        {
            Pictures = [Art.Effects.GlowWide],
            Loops = true,
            Duration = 1,
            Rate = 60,
            Life = 0.25f,
            Size = 0.9f,
            Trails = true,
            Colors = [Gold],
            Growth = EffectCurves.Shrink,
            Opacity = new(new(0, 0.22f), new(1, 0)),
            Glows = true,
        }),
    });

    /// <summary>A special item that the player has brought along has landed.</summary>
    public static readonly Template SpecialItemPlaceParticle = new("SpecialItemPlace", static () => new SceneObject
    {
        new ParticlePlayer(),
        new Particles(new ParticleRecipe
        {
            Pictures = [Art.Effects.ShockRing],
            Bursts = [new(0, 1, 1)],
            Duration = 0.05f,
            Life = 0.3f,
            Size = 2,
            Colors = [Cream],
            Growth = EffectCurves.Wave,
            Opacity = EffectCurves.Fade,
            Glows = true,
        }),
        new Particles(Sparks with { Bursts = [new(0, 7, 9)], Duration = 0.05f, Speed = (2, 4), Drag = 4 }),
    });
}
