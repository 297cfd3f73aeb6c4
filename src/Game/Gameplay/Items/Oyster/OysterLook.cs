/*
 * Builds the oyster's picture and the clips that open and shut it. The picture holds two groups,
 * Shut and Open, of which one is active at a time; Opens and Closes swap them at Turn, when the
 * lid is at its flattest. With two layers from ShyItem, the first hit plays Opens and the second
 * plays Breaks. When a move passes without a hit, ShyItem restores the layer and plays Closing.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What an oyster looks like. Its lid is one picture while it is shut, and another while it stands open behind the pearl.</summary>
public static class OysterLook
{
    /// <summary>Time at which the lid stands upright and the one picture takes over from the other.</summary>
    private const float Turn = 0.1f;

    private static readonly Part Shut = new("Shut"), ShutLid = new("ShutLid"), Open = new("Open"), Lid = new("Lid"), Pearl = new("Pearl");
    private static readonly Color Lilac = Color.Hex("#B9A1FF");

    /// <summary>
    /// Both lids are at a height of 0.3 when they swap, so the two pictures look like one lid that
    /// swings. ShutLid stays at 0.3 after that, unseen, and Closes takes it up from there.
    /// </summary>
    private static readonly Clip Opens = new("OysterOpenAnimation", 0.5f)
    {
        { Shut, Moves.Active, (Turn, 1), (Turn + 0.01f, 0) },
        { ShutLid, Moves.ScaleY, (0, 1), (Turn, 0.3f, Ease.InQuad) },
        { Open, Moves.Active, (Turn, 0), (Turn + 0.01f, 1) },
        { Lid, Moves.ScaleY, (Turn, 0.3f), (0.23f, 1.14f, Ease.OutQuad), (0.35f, 0.95f), (0.46f, 1) },
        { Pearl, Moves.Scale, (Turn, 0.4f), (0.27f, 1.2f, Ease.OutQuad), (0.38f, 0.95f), (0.48f, 1) },
        { AnimatedItem.Whole, new Squash((0, 0.86f), (0.14f, 1.07f), (0.26f, 0.97f), (0.4f, 1)) },
    };

    /// <summary>
    /// The mirror of Opens: the open lid sinks to 0.3, the groups swap, and the shut lid grows from
    /// 0.3 to 1. The squash waits until 0.16 s because the lid lands at 0.17 s.
    /// </summary>
    private static readonly Clip Closes = new("OysterCloseAnimation", 0.4f)
    {
        { Open, Moves.Active, (Turn, 1), (Turn + 0.01f, 0) },
        { Lid, Moves.ScaleY, (0, 1), (Turn, 0.3f, Ease.InQuad) },
        { Shut, Moves.Active, (Turn, 0), (Turn + 0.01f, 1) },
        { ShutLid, Moves.ScaleY, (Turn, 0.3f), (0.17f, 1, Ease.InQuad) },
        { AnimatedItem.Whole, new Squash((0.16f, 1), (0.22f, 0.9f), (0.31f, 1.03f), (0.4f, 1)) },
    };

    /// <summary>
    /// The pull points upwards, so the bubbles rise, and without spin or angle they stay upright.
    /// </summary>
    private static readonly Template Bubbles = Debris.Effect("OysterBubbles", Debris.Pieces with
    {
        Pictures = [Art.Effects.Bubble],
        Bursts = [new(0, 5, 6)],
        Life = (0.5f, 0.9f),
        Speed = (0.6f, 1.6f),
        Size = (0.1f, 0.2f),
        Spread = 60,
        Pull = new(0, 1.5f),
        Spin = 0,
        Angle = 0,
    });

    /// <summary>
    /// Delayed by Turn, since the pearl can't be seen before the groups swap.
    /// </summary>
    private static readonly Template Shines = Debris.Effect("OysterOpens", Debris.Sparkles with { Bursts = [new(0, 6, 7)], Delay = Turn });

    /// <summary>
    /// The burst of exactly one piece is the pearl itself, which springs up from among the shards.
    /// </summary>
    private static readonly Template Breaks = Debris.Effect("OysterGoes",
        Debris.Light with { Colors = [Lilac], Size = 2.6f },
        Debris.Puff with { Colors = [Lilac] },
        Debris.Pieces with { Pictures = [Art.Effects.Shard2, Art.Effects.Shard3, Art.Effects.Chip2], Bursts = [new(0, 9, 11)], Size = (0.16f, 0.32f), Colors = [Lilac, Color.Hex("#FFB3DC")] },
        Debris.Pieces with { Pictures = [Art.Shared.Pearl], Bursts = [new(0, 1, 1)], Size = 0.5f, Life = 0.7f, Speed = 4.5f, Spread = 20, Spin = 0, Angle = 0 },
        Debris.Sparkles with { Bursts = [new(0, 8, 9)] });

    /// <summary>
    /// Played by ShyItem once the count of moves differs from the one at the last hit. After a hit
    /// at 20 moves left, a call with 20 does nothing and one with 19 closes it.
    /// </summary>
    public static readonly Reaction Closing = new(AudioTag.None, Bubbles) { Clip = Closes, Lifts = true };

    public static readonly ItemResources Resources = new()
    {
        Template = new("Oyster", static () => new OysterItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture =
            {
                new SceneObject("Shut", part: Shut)
                {
                    // Both lids are objects named Lid. Their parts tell them apart, so each clip
                    // can scale the right one.
                    new Sprite(Art.Items.OysterBowlShut),
                    new SceneObject("Lid", at: new(0, -0.15f), part: ShutLid) { new Sprite(Art.Items.OysterLidShut) { Order = 1 } },
                },
                new SceneObject("Open", part: Open, active: false)
                {
                    new SceneObject("Lid", at: new(0, -0.1f), part: Lid) { new Sprite(Art.Items.OysterLid) },
                    new SceneObject("Pearl", at: new(0, 0.06f), part: Pearl) { new Sprite(Art.Items.OysterPearl) { Order = 1 } },
                    new SceneObject("Bowl") { new Sprite(Art.Items.OysterBowl) { Order = 2 } },
                },
            },
        }.Build()),
        Hits = [new(AudioTag.ItemOyster2, Breaks), new(AudioTag.ItemOyster1, Shines) { Clip = Opens, Lifts = true }],
        GoalPicture = Art.Shared.Pearl,
    };

    [Showcase("OysterCloses")]
    private static void ShowClosing(IItemStage stage) => stage.Show([TiledEditorId.Oyster, TiledEditorId.Oyster, TiledEditorId.Oyster], turnsBeforeHit: 1);
}
