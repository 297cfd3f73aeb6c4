namespace Lumo.Game.Gameplay;

/// <summary>How cubes burst.</summary>
public static class CubeEffects
{
    private static readonly ParticleRecipe Puff = new()
    {
        Pictures = [Art.Effects.Smoke1, Art.Effects.Smoke2, Art.Effects.Smoke3],
        Bursts = [new(0, 2, 3)],
        Duration = 0.1f,
        Life = (0.3f, 0.45f),
        Speed = (0.3f, 0.9f),
        Size = (0.8f, 1.1f),
        Angle = (0, 360),
        Area = new(0.15f),
        Growth = new(new(0, 0.5f, 0, 1.5f), new(1, 1.1f)),
        Opacity = new(new(0, 0.25f), new(1, 0, -0.3f)),
    };

    /// <summary>The cube lights up for a blink before it is seen in pieces.</summary>
    private static readonly ParticleRecipe Shape = new()
    {
        Pictures = [Art.Items.SolidColorGlow],
        Bursts = [new(0, 1, 1)],
        Duration = 0.05f,
        Life = 0.09f,
        Growth = new(new(0, 1), new(1, 1.15f)),
        Opacity = new(new(0, 0.9f), new(1, 0)),
    };

    private static readonly ParticleRecipe Light = new()
    {
        Pictures = [Art.Effects.Glow],
        Bursts = [new(0, 1, 1)],
        Duration = 0.1f,
        Life = 0.22f,
        Size = 2.2f,
        Growth = EffectCurves.Wave,
        Opacity = EffectCurves.Fade,
        Glows = true,
    };

    private static readonly ParticleRecipe Pieces = new()
    {
        Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece2, Art.Effects.CubePiece3],
        Bursts = [new(0, 6, 7)],
        Duration = 0.1f,
        Life = (0.45f, 0.65f),
        Speed = (1.8f, 4.4f),
        Size = (0.3f, 0.5f),
        Angle = (0, 360),
        Spin = (-420, 420),
        Area = new(0.42f),
        Colors = [Color.White, new(0.9f, 0.9f, 0.9f)],
        Direction = 90,
        Spread = 150,
        Pull = new(0, -14),
        Drag = 0.8f,
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
    };

    private static readonly ParticleRecipe Chips = new()
    {
        Pictures = [Art.Effects.Chip1, Art.Effects.Chip2, Art.Effects.Chip3, Art.Effects.Chip4],
        Bursts = [new(0, 6, 8)],
        Duration = 0.1f,
        Life = (0.3f, 0.6f),
        Speed = (3, 6.5f),
        Size = (0.1f, 0.18f),
        Angle = (0, 360),
        Spin = (-500, 500),
        Area = new(0.3f),
        Pull = new(0, -13),
        Drag = 1.5f,
        Growth = EffectCurves.Shrink,
        Opacity = Curve.Flat(1),
    };

    private static readonly ParticleRecipe Sparkles = new()
    {
        Pictures = [Art.Effects.Star4],
        Bursts = [new(0, 2, 3)],
        Duration = 0.1f,
        Life = (0.2f, 0.4f),
        Speed = (1, 2.5f),
        Size = (0.2f, 0.36f),
        Area = new(0.3f),
        Drag = 2,
        Growth = EffectCurves.Twinkle,
        Opacity = Curve.Flat(1),
    };

    /// <summary>Pieces in the colour of the cube.</summary>
    public static readonly Template SolidColorExplosion = new("SolidColorExplosion", static () =>
    {
        Particles light = new(Light), pieces = new(Pieces), chips = new(Chips), shape = new(Shape);
        return new SceneObject { new ParticlePlayer { ParticlesToPaint = [light, pieces, chips, shape] }, new Particles(Puff), light, pieces, chips, shape, new Particles(Sparkles) };
    });
}
