namespace Lumo.Game.Gameplay;

/// <summary>How cubes burst.</summary>
public static class CubeEffects
{
    /// <summary>A cube lights up for a blink, then it is seen in pieces of its colour.</summary>
    public static readonly Template SolidColorExplosion = Debris.PaintedEffect("SolidColorExplosion",
        painted:
        [
            Debris.Light,
            Debris.Pieces with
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
            },
            Debris.Bits with { Bursts = [new(0, 6, 8)] },
        ],
        Debris.Puff with { Bursts = [new(0, 2, 3)], Size = (0.8f, 1.1f), Opacity = new(new(0, 0.25f), new(1, 0)) },
        Debris.Light with { Pictures = [Art.Items.SolidColorGlow], Life = 0.075f, Size = 1, Growth = new(new(0, 0.95f), new(1, 1.15f)), Opacity = new(new(0, 0.75f), new(1, 0)), Glows = false },
        Debris.Sparkles with { Bursts = [new(0, 2, 3)] });
}
