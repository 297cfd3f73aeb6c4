namespace Lumo.Game.Gameplay;

/// <summary>What is to be seen when items become a special item, and when special items belong together.</summary>
public static class MergeEffects
{
    private static readonly Color Warm = Color.Hex("#FFE08A");

    private static readonly ParticleRecipe Light = Debris.Light with { Pictures = [Art.Effects.GlowWide], Life = 0.25f, Size = 2, Colors = [Warm] };
    private static readonly ParticleRecipe Wave = Debris.Wave with { Size = 2.3f, Colors = [Warm] };

    private static readonly ParticleRecipe Stars = Debris.Sparkles with
    {
        Pictures = [Art.Effects.Star4Glow, Art.Effects.Star4],
        Bursts = [new(0, 9, 11)],
        Life = (0.35f, 0.65f),
        Speed = (2, 4.5f),
        Size = (0.2f, 0.45f),
        Colors = [Color.White, Warm, Color.Hex("#D9B8FF")],
    };

    /// <summary>A special item has come out of a group of cubes.</summary>
    public static readonly Template SpecialItemCreationParticle = Debris.Effect("SpecialItemCreation", Light, Wave, Stars);

    /// <summary>A special item takes the place of a cube.</summary>
    public static readonly Template RemainingMoveReplaceParticle = Debris.Effect("Replace", Light with { Size = 1.6f, Life = 0.18f }, Debris.Sparkles);

    /// <summary>Special items have become one.</summary>
    public static readonly Template ComboCreationParticle = Debris.Effect("ComboCreation",
        Light with { Size = 3.2f, Life = 0.3f }, Wave with { Size = 3.6f }, Stars with { Bursts = [new(0, 14, 16)], Speed = (3, 7) });

    /// <summary>Glimmers behind special items that would merge, without an end.</summary>
    public static readonly Template ComboHintParticle = Debris.Effect("ComboHint",
        Light with { Loops = true, Bursts = [], Duration = 1, Rate = 2.5f, Life = 0.9f, Size = 1.9f, Opacity = new(new(0, 0), new(0.4f, 0.4f), new(1, 0)) },
        Stars with { Loops = true, Bursts = [], Duration = 1, Rate = 6, Speed = (0.1f, 0.5f), Size = (0.18f, 0.34f), Area = new(0.6f) });
}
