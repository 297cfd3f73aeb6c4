namespace Lumo.Game.Gameplay;

/// <summary>What a watermelon looks like, and how it gives way.</summary>
public static class WatermelonLook
{
    private static readonly Color Juice = Color.Hex("#FF4D63"), Pink = Color.Hex("#FF9AA6");

    private static readonly Clip Cracks = new("Watermelon3-2", 0.42f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.78f), (0.1f, 1.12f), (0.2f, 0.94f), (0.3f, 1.03f), (0.42f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.07f, -8), (0.18f, 5), (0.3f, -2), (0.42f, 0) },
    };

    private static readonly Clip Opens = new("Watermelon2-1", 0.45f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.76f), (0.12f, 1.14f), (0.24f, 0.92f), (0.35f, 1.03f), (0.45f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.1f, 9), (0.22f, -6), (0.34f, 2), (0.45f, 0) },
    };

    private static readonly ParticleRecipe Drops = Debris.Drops with { Bursts = [new(0, 8, 10)], Colors = [Juice, Juice, Pink] };
    private static readonly ParticleRecipe Flesh = Debris.Pieces with { Pictures = [Art.Items.MelonPiece1, Art.Items.MelonPiece2], Size = (0.24f, 0.38f) };

    private static readonly ParticleRecipe Seeds = Debris.Bits with
    {
        Pictures = [Art.Items.MelonSeed],
        Bursts = [new(0, 6, 7)],
        Size = (0.09f, 0.13f),
    };

    private static readonly Template Splashes = Debris.Effect("WatermelonSplashes", Drops, Seeds, Flesh with { Bursts = [new(0, 2, 3)] });

    private static readonly Template Bursts = Debris.Effect("WatermelonBursts",
        Debris.Light with { Colors = [Juice] },
        Debris.Puff with { Colors = [Pink] },
        Drops with { Bursts = [new(0, 16, 18)] },
        Seeds with { Bursts = [new(0, 9, 11)] },
        Flesh with { Bursts = [new(0, 8, 9)] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Watermelon", static () => new WatermelonItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new Sprite() },
        }.Build()),
        Sprites = [Art.Items.WaterMelon1, Art.Items.WaterMelon2, Art.Items.WaterMelon3],
        Hits =
        [
            new(AudioTag.ItemWaterMelon2, Bursts),
            new(AudioTag.ItemWaterMelon1, Splashes) { Clip = Opens },
            new(AudioTag.ItemWaterMelon1, Splashes) { Clip = Cracks },
        ],
        GoalPicture = Art.Items.WaterMelon1,
    };
}
