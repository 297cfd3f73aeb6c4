namespace Lumo.Game.Gameplay;

/// <summary>What a potion looks like, how it changes its colour and how it breaks.</summary>
public static class PotionLook
{
    private static readonly Part Liquid = new("Liquid");

    /// <summary>How the liquid takes a landing.</summary>
    public static readonly Clip[] Drops = [Drop(1, 12), Drop(2, -12), Drop(3, 7)];

    public static readonly Reaction Changes = new(AudioTag.ItemPotionTranform, Debris.PaintedEffect("PotionChanges",
        [Debris.Sparkles with { Bursts = [new(0, 6, 7)] }],
        Debris.Pieces with
        {
            Pictures = [Art.Effects.Bubble],
            Bursts = [new(0, 4, 5)],
            Life = (0.5f, 0.8f),
            Speed = (0.5f, 1.4f),
            Size = (0.08f, 0.16f),
            Spread = 40,
            Pull = new(0, 1.2f),
        }))
    { Clip = Drops[2], Variants = [Sounds.ItemPotionTranform1, Sounds.ItemPotionTranform2, Sounds.ItemPotionTranform3] };

    private static readonly Template Breaks = Debris.PaintedEffect("PotionBreaks",
        [Debris.Light with { Size = 2.8f }, Debris.Puff, Debris.Drops with { Bursts = [new(0, 18, 20)] }],
        Debris.Pieces with { Pictures = [Art.Effects.Shard1, Art.Effects.Shard3, Art.Effects.Shard4], Bursts = [new(0, 8, 9)], Size = (0.18f, 0.3f), Colors = [Color.Hex("#E9E2FF")] },
        Debris.Sparkles);

    public static readonly ItemResources Resources = new()
    {
        Template = new("Potion", Build),
        Sprites =
        [
            Art.Items.PotionLiquidYellow, Art.Items.PotionLiquidRed, Art.Items.PotionLiquidBlue,
            Art.Items.PotionLiquidGreen, Art.Items.PotionLiquidPurple, Art.Items.PotionLiquidOrange,
        ],
        Hits = [new(AudioTag.ItemPotionExplode, Breaks)],
        GoalPicture = Art.Shared.PotionGoal,
    };

    private static SceneObject Build()
    {
        Sprite liquid = new() { Order = 1 }, next = new() { Order = 2 };
        return new PotionItem(liquid, next)
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture =
            {
                new Sprite(Art.Items.Potion),
                new SceneObject("Liquid", part: Liquid) { liquid, next },
                new SceneObject("Glass") { new Sprite(Art.Items.PotionFront) { Order = 3 } },
            },
        }.Build();
    }

    private static Clip Drop(int number, float angle) => new("PotionDropAnimation" + number, 0.6f)
    {
        { Liquid, Moves.Angle, (0, 0), (0.1f, angle), (0.24f, -0.7f * angle), (0.38f, 0.4f * angle), (0.5f, -0.15f * angle), (0.6f, 0) },
    };

    [Showcase("Potion")]
    private static void Show(IItemStage stage) => stage.Show([TiledEditorId.PotionYellow, TiledEditorId.PotionRed, TiledEditorId.PotionBlue, TiledEditorId.PotionGreen], turnsBeforeHit: 1);
}
