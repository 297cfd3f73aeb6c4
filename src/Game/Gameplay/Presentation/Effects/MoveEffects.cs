namespace Lumo.Game.Gameplay;

/// <summary>What is to be seen when moves and special items that the player owns come onto the board.</summary>
public static class MoveEffects
{
    private static readonly Color Gold = Color.Hex("#FFD76A"), Cream = Color.Hex("#FFF3C4");

    private static readonly ParticleRecipe Sparks = Debris.Sparkles with
    {
        Pictures = [Art.Effects.Star4Glow, Art.Effects.Star4],
        Life = (0.3f, 0.6f),
        Size = (0.2f, 0.5f),
        Colors = [Color.White, Gold, Cream],
    };

    /// <summary>A move that flies into the board after a win. It has no end.</summary>
    public static readonly Template RemainingMoveRayParticle = new("RemainingMoveRay", static () => new SceneObject
    {
        new ParticlePlayer { Order = 3000 },
        new Particles(Sparks with { Loops = true, Bursts = [], Duration = 1, Rate = 45, Speed = (0.3f, 1.2f), Area = new(0.15f), Drag = 0, Trails = true }),
        new Particles(Debris.Light with
        {
            Pictures = [Art.Effects.GlowWide],
            Loops = true,
            Bursts = [],
            Duration = 1,
            Rate = 60,
            Life = 0.25f,
            Size = 0.9f,
            Colors = [Gold],
            Growth = EffectCurves.Shrink,
            Opacity = new(new(0, 0.22f), new(1, 0)),
            Trails = true,
        }),
    });

    /// <summary>A special item that the player has brought along has landed.</summary>
    public static readonly Template SpecialItemPlaceParticle = Debris.Effect("SpecialItemPlace",
        Debris.Wave with { Size = 2, Life = 0.3f, Colors = [Cream] }, Sparks with { Bursts = [new(0, 7, 9)], Speed = (2, 4), Area = default, Drag = 4 });
}
