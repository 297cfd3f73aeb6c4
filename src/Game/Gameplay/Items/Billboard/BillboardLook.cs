namespace Lumo.Game.Gameplay;

/// <summary>What lit signs look like: a board with a lamp in each cell.</summary>
public static class BillboardLook
{
    private const float BlinkSeconds = 1.6f;

    private static readonly Part Lamp = new("Lamp"), Glow = new("Glow");
    private static readonly Color Violet = Color.Hex("#5B3FA8");

    public static readonly Outline Outline = new(
        new([Art.Items.BillboardAUp], [Art.Items.BillboardBUp], [Art.Items.BillboardEUp], [Art.Items.BillboardDUp], Art.Items.BillboardCUp),
        new([Art.Items.BillboardADown], [Art.Items.BillboardBDown], [Art.Items.BillboardEDown], [Art.Items.BillboardDDown], Art.Items.BillboardCDown));

    /// <summary>The light comes and goes.</summary>
    public static readonly Clip Idle = new("BillboardShines", BlinkSeconds, loops: true)
    {
        { Glow, Moves.Alpha, (0, 0.1f), (0.8f, 0.38f), (BlinkSeconds, 0.1f) },
    };

    public static readonly Reaction GoesDark = new(AudioTag.ItemBillboard1, Debris.Effect("BillboardGoesDark",
        Debris.Light with { Colors = [Debris.Gold], Size = 1.9f },
        Debris.Pieces with { Pictures = [Art.Effects.Shard1, Art.Effects.Shard2, Art.Effects.Shard4], Bursts = [new(0, 8, 9)], Size = (0.12f, 0.24f), Colors = [Debris.Gold, Color.Hex("#FF6B78"), Color.White] },
        Debris.Sparks with { Bursts = [new(0, 6, 7)], Speed = (4, 8), Size = (0.2f, 0.35f) }))
    {
        Clip = new("BillboardGoesDark", 0.3f)
        {
            { Lamp, Moves.Active, (0, 1), (0.16f, 0) },
            { Lamp, Moves.Alpha, (0, 1), (0.04f, 0.3f), (0.08f, 1), (0.16f, 0) },
            { Glow, Moves.Alpha, (0, 0.6f), (0.04f, 0), (0.08f, 0.6f), (0.16f, 0) },
        },
    };

    public static readonly Reaction ComesDown = new(AudioTag.ItemBillboard2);

    private static readonly Template Breaks = Debris.Effect("BillboardBreaks",
        Debris.Light with { Colors = [Debris.Gold], Size = 2.8f },
        Debris.Puff with { Colors = [Violet] },
        CrateLook.Boards with { Bursts = [new(0, 7, 8)], Colors = [Violet, Color.Hex("#7A5CD0")] },
        Debris.Sparkles with { Colors = [Color.White, Debris.Gold] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Billboard", static () => new BillboardItem
        {
            Picture =
            {
                new SceneObject("Plug") { new Sprite(Art.Items.BillboardPlug) { Order = 1 } },
                new SceneObject("Lamp", part: Lamp) { new Sprite(Art.Items.BillboardPanel) { Order = 2 } },
                new SceneObject("Glow", part: Glow) { new Sprite(Art.Items.BillboardGlow) { Order = 3, Glows = true } },
            },
        }.Build()),
        Hits = [new(AudioTag.None, Breaks) { Variants = [Sounds.ItemBillboard3] }],
        GoalPicture = Art.Shared.BillboardGoal,
    };

    [Showcase("Billboard")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.Billboard, ("billboardgoal", 99), "oooooo", "oxxxoo", "oxoooo", "oooooo", "oooxxo");
}
