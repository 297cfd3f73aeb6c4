namespace Lumo.Game.Gameplay;

/// <summary>How cubes burst.</summary>
public static class CubeEffects
{
    private static readonly ParticleRecipe Shards = Debris.Pieces with
    {
        Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece2, Art.Effects.CubePiece3],
        Bursts = [new(0, 6, 7)],
        Life = (0.45f, 0.65f),
        Speed = (1.8f, 4.4f),
        Size = (0.3f, 0.5f),
        Area = new(0.42f),
        Spread = 150,
        Pull = new(0, -14),
        Colors = [Color.White, new(0.9f, 0.9f, 0.9f)],
    };

    /// <summary>The shape of the cube, for a blink.</summary>
    private static readonly ParticleRecipe Shape = Debris.Light with
    {
        Pictures = [Art.Items.SolidColorGlow],
        Life = 0.075f,
        Size = 1,
        Growth = new(new(0, 0.95f), new(1, 1.15f)),
        Opacity = new(new(0, 0.75f), new(1, 0)),
        Glows = false,
    };

    /// <summary>A cube lights up and goes to pieces of its colour.</summary>
    public static readonly Template SolidColorExplosion = Debris.PaintedEffect("SolidColorExplosion",
        painted: [Debris.Light, Shards, Debris.Bits],
        Debris.Puff with { Bursts = [new(0, 2, 3)], Size = (0.8f, 1.1f), Opacity = new(new(0, 0.25f), new(1, 0)) },
        Shape,
        Debris.Sparkles with { Bursts = [new(0, 2, 3)] });

    /// <summary>An anvil leaves smaller pieces, twice as many, and brings smoke of its own.</summary>
    public static readonly Template CrushedCube = Debris.PaintedEffect("CrushedCube",
        painted: [Debris.Light, Shards with { Bursts = [new(0, 12, 14)], Size = (0.2f, 0.35f) }, Debris.Bits with { Bursts = [new(0, 16, 20)] }],
        Shape);
}
