namespace Lumo.Game.Gameplay;

/// <summary>What easter eggs look like, how they take their colour and how they break.</summary>
public static class EasterEggLook
{
    private static readonly Part Shell = new("Shell"), Light = new("Light"), Zigzags = new("Zigzags"), Bands = new("Bands");

    /// <summary>The egg shines, bands of light run over it, and it comes out of them in its colour.</summary>
    private static readonly Clip TakesColor = new("EasterEggTransformation", 0.55f)
    {
        { Shell, Moves.Alpha, (0, 0), (0.2f, 0), (0.4f, 1) },
        { Light, Moves.Active, (0, 1), (0.54f, 1), (0.55f, 0) },
        { Light, Moves.Alpha, (0, 1), (0.25f, 1), (0.52f, 0) },
        { Light, Moves.Scale, (0, 0.96f), (0.16f, 1.14f), (0.5f, 1) },
        { Zigzags, Moves.Active, (0, 1), (0.54f, 1), (0.55f, 0) },
        { Zigzags, Moves.Alpha, (0, 0), (0.1f, 1), (0.3f, 1), (0.45f, 0) },
        { Zigzags, Moves.Y, (0, -0.14f), (0.45f, 0.1f) },
        { Bands, Moves.Active, (0, 1), (0.54f, 1), (0.55f, 0) },
        { Bands, Moves.Alpha, (0, 0), (0.14f, 1), (0.34f, 1), (0.5f, 0) },
        { Bands, Moves.Y, (0, 0.12f), (0.5f, -0.12f) },
        { AnimatedItem.Whole, new Squash((0, 0.84f), (0.12f, 1.1f), (0.24f, 0.96f), (0.36f, 1.02f), (0.5f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.1f, 7), (0.24f, -6), (0.38f, 3), (0.52f, 0) },
    };

    private static readonly Template Sparkles = Debris.PaintedEffect("EasterEggTakesColor",
        [Debris.Light with { Size = 2.6f, Life = 0.35f }, Debris.Bits with { Pictures = [Art.Effects.Petal], Bursts = [new(0, 8, 9)], Size = (0.14f, 0.22f), Pull = new(0, -6), Drag = 2.5f }],
        Debris.Sparkles with { Bursts = [new(0, 7, 8)] });

    private static readonly Template Breaks = Debris.PaintedEffect("EasterEggBreaks",
        [
            Debris.Light,
            Debris.Pieces with { Pictures = [Art.Items.EggShell1, Art.Items.EggShell2], Bursts = [new(0, 9, 10)], Size = (0.18f, 0.34f) },
            Debris.Bits,
        ],
        Debris.Sparkles);

    public static readonly ItemResources Resources = new()
    {
        Template = new("EasterEgg", Build),
        Sprites =
        [
            Art.Items.EasterEgg, Art.Items.EasterEggYellow, Art.Items.EasterEggRed, Art.Items.EasterEggBlue,
            Art.Items.EasterEggGreen, Art.Items.EasterEggPurple, Art.Items.EasterEggOrange,
        ],
        Hits = [new(AudioTag.EasterEggExplode, Breaks), new(AudioTag.EasterEggTransform, Sparkles) { Clip = TakesColor }],
        GoalPicture = Art.Shared.EasterEggGoal,
    };

    private static SceneObject Build()
    {
        var glow = new Sprite(Art.Items.EasterEggGlow) { Order = 1 };
        return new EasterEggItem(glow)
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture =
            {
                new SceneObject("Shell", part: Shell) { new Sprite() },
                new SceneObject("Light", part: Light, active: false) { glow },
                new SceneObject("Zigzags", part: Zigzags, active: false) { new Sprite(Art.Items.EasterEggLines1) { Order = 2 } },
                new SceneObject("Bands", part: Bands, active: false) { new Sprite(Art.Items.EasterEggLines2) { Order = 2 } },
            },
        }.Build();
    }
}
