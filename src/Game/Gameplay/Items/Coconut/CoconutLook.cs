namespace Lumo.Game.Gameplay;

/// <summary>What a coconut looks like, and how it takes hits.</summary>
public static class CoconutLook
{
    private static readonly Color Shell = Color.Hex("#A56B45"), Milk = Color.Hex("#FFF6E8");

    /// <summary>It rocks in one of several ways.</summary>
    public static readonly Clip[] Hits = [Rock(1, -14), Rock(2, 14), Rock(3, -20), Rock(4, 20), Rock(5, 9)];

    public static readonly Clip HitFromAbove = new("CoconutHitAnimation6", 0.67f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.6f), (0.14f, 1.18f), (0.28f, 0.9f), (0.42f, 1.05f), (0.55f, 0.98f), (0.67f, 1)) },
    };

    private static readonly ParticleRecipe Shells = Debris.Pieces with { Pictures = [Art.Items.CoconutShell], Bursts = [new(0, 2, 3)], Size = (0.24f, 0.34f) };
    private static readonly ParticleRecipe Fibres = CrateLook.Splinters with { Colors = [Shell] };

    private static readonly Template Cracks = Debris.Effect("CoconutCracks",
        Debris.Light, Fibres, Debris.Drops with { Bursts = [new(0, 6, 7)], Colors = [Milk] }, Shells);

    private static readonly Template Bursts = Debris.Effect("CoconutBursts",
        Debris.Light with { Colors = [Milk] },
        Debris.Puff with { Colors = [Milk] },
        Fibres with { Bursts = [new(0, 10, 12)] },
        Debris.Drops with { Bursts = [new(0, 12, 14)], Colors = [Milk] },
        Shells with { Bursts = [new(0, 6, 7)] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Coconut", static () => new CoconutItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new Sprite() },
        }.Build()),
        Sprites = [Art.Items.CoconutCracked, Art.Items.Coconut],
        Hits = [new(AudioTag.CoconutExplode, Bursts), new(AudioTag.CoconutTransform, Cracks)],
        GoalPicture = Art.Items.Coconut,
    };

    private static Clip Rock(int number, float angle) => new("CoconutHitAnimation" + number, 0.67f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.84f), (0.12f, 1.08f), (0.26f, 0.96f), (0.4f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.08f, angle), (0.24f, -0.6f * angle), (0.4f, 0.3f * angle), (0.55f, -0.1f * angle), (0.67f, 0) },
    };
}
