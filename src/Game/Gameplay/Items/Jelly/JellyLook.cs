namespace Lumo.Game.Gameplay;

/// <summary>What jellies look like, and how they reach over into the next cell.</summary>
public static class JellyLook
{
    public const float SpreadSeconds = 0.55f;

    /// <summary>By then the tongue has covered the cell.</summary>
    private const float Covered = 0.26f;

    private static readonly Part Jelly = new("Jelly"), Tongue = new("Tongue"), Swallowed = new("Swallowed");
    private static readonly Color Green = Color.Hex("#A6DC2E");

    private static readonly Clip Across = Grow("JellySpreadsAcross", Moves.ScaleX, Moves.ScaleY), Upright = Grow("JellySpreadsUpright", Moves.ScaleY, Moves.ScaleX);

    private static readonly ParticleRecipe Drops = Debris.Drops with { Pictures = [Art.Items.JellyDrop], Bursts = [new(0, 7, 8)], Life = (0.35f, 0.6f), Speed = (2, 4.5f), Size = (0.1f, 0.2f) };

    private static readonly Template Splash = Debris.Effect("JellySpreads", Drops);

    private static readonly Template Breaks = Debris.Effect("JellyBreaks",
        Debris.Light with { Colors = [Green] },
        Debris.Puff with { Bursts = [new(0, 3, 4)], Colors = [Green] },
        Drops with { Bursts = [new(0, 14, 16)], Life = (0.45f, 0.8f), Speed = (2.5f, 6), Size = (0.16f, 0.34f) },
        Debris.Sparkles with { Colors = [Color.White, Green] });

    /// <summary>It leans back before it lets its offshoot go.</summary>
    public static readonly Clip Stretches = new("JellyStretches", SpreadSeconds)
    {
        { AnimatedItem.Whole, new Squash((0, 1), (0.08f, 0.86f, Ease.OutQuad), (0.22f, 1.08f), (0.34f, 0.96f), (0.46f, 1.02f), (SpreadSeconds, 1)) },
    };

    public static readonly ItemResources Resources = new()
    {
        Template = new("Jelly", static () =>
        {
            var (tongue, swallowed) = (new Sprite { Order = 1 }, new Sprite());
            return new JellyItem(tongue, swallowed)
            {
                FallListener = new BalloonSquashAndStretchOnFall(),
                Picture =
                {
                    new SceneObject("Swallowed", part: Swallowed, active: false) { swallowed },
                    new SceneObject("Root") { new SceneObject("Tongue", part: Tongue, active: false) { tongue } },
                    new SceneObject("Jelly", part: Jelly) { new Sprite(Art.Items.Jelly) { Order = 2 } },
                },
            }.Build();
        }),
        Hits = [new(AudioTag.ItemJelly2, Breaks)],
        GoalPicture = Art.Items.Jelly,
    };

    /// <summary>How one spreads in a direction: what reaches over, where that begins, what splashes, and how it moves.</summary>
    public static (Picture Tongue, Vector2 Root, Template Splash, Clip Clip) Spreads(Direction direction) => direction switch
    {
        Direction.Up => (Art.Items.JellySpreadUp, new(0, -0.62f), Splash, Upright),
        Direction.Down => (Art.Items.JellySpreadDown, new(0, 0.62f), Splash, Upright),
        Direction.Left => (Art.Items.JellySpreadSide, new(0.6f, 0), Splash, Across),
        _ => (Art.Items.JellySpreadSide, new(-0.6f, 0), Splash, Across),
    };

    private static Clip Grow(string name, Moves along, Moves across) => new(name, SpreadSeconds)
    {
        { Jelly, Moves.Active, (0, 0), (Covered, 1) },
        { Tongue, Moves.Active, (0, 1), (Covered, 0) },
        { Tongue, along, (0, 0.12f), (0.2f, 1.1f, Ease.OutQuad), (Covered, 1.04f) },
        { Tongue, across, (0, 0.75f), (0.12f, 0.95f), (Covered, 1.06f) },
        { Swallowed, Moves.Active, (0, 1), (Covered, 0) },
        { Jelly, new Squash((Covered, 0.88f), (Covered + 0.09f, 1.1f), (Covered + 0.18f, 0.95f), (SpreadSeconds, 1)) },
    };

    [Showcase("Jelly")]
    private static void Show(IItemStage stage) => stage.Show([TiledEditorId.SolidColor1, TiledEditorId.Jelly, TiledEditorId.SolidColor2, TiledEditorId.Jelly, TiledEditorId.SolidColor3], turnsBeforeHit: 3);
}
