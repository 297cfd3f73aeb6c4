namespace Lumo.Game.Gameplay;

/// <summary>What honey looks like, in its comb and after it.</summary>
public static class HoneyLook
{
    private static readonly Color Gold = Color.Hex("#FFB52E");

    private static readonly Clip Spills = new("HoneyItemAnimation", 0.56f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.78f), (0.14f, 1.13f), (0.28f, 0.93f), (0.42f, 1.04f), (0.56f, 1)) },
    };

    private static readonly ParticleRecipe Drops = Debris.Drops with
    {
        Pictures = [Art.Items.HoneyDrop],
        Bursts = [new(0, 9, 10)],
        Life = (0.5f, 0.85f),
        Speed = (2.5f, 5.5f),
        Size = (0.16f, 0.32f),
    };

    private static readonly Template Splashes = Debris.Effect("HoneySplashes", Debris.Light with { Colors = [Gold] }, Drops);

    private static readonly Template Bursts = Debris.Effect("HoneyBursts",
        Debris.Light with { Colors = [Gold], Size = 2.8f },
        Debris.Pieces with { Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece2], Size = (0.2f, 0.34f), Colors = [Gold, Color.Hex("#F2960E")] },
        Drops with { Bursts = [new(0, 14, 16)] },
        Debris.Sparkles with { Colors = [Color.White, Gold] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Honey", static () => new HoneyItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new Sprite() },
        }.Build()),
        Sprites = [Art.Items.HoneyCube, Art.Items.Honey],
        Hits = [new(AudioTag.ItemHoney2, Bursts), new(AudioTag.ItemHoney1, Splashes) { Clip = Spills, Lifts = true }],
        GoalPicture = Art.Items.HoneyCube,
    };
}
