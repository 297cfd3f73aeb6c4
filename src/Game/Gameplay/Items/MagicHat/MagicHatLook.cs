/*
 * Holds the hat's picture, its waiting and throwing clips, and what its carrots need to fly. The
 * hat and the carrots have separate resources: Resources draws the hat and brings the Flight
 * template, while Carrots has the goal picture and the strategy that moves a carrot. Both clips
 * drive the same Light part, and MagicHatItem hands Idle to its base class.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What the magic hat looks like, and the carrots that leap out of it.</summary>
public static class MagicHatLook
{
    private const float WaitSeconds = 2.8f;

    private static readonly Part Light = new("Light");

    /// <summary>
    /// The last keys equal the first ones, so the loop has no jump. The brightest point, 1.4, is
    /// half of WaitSeconds and has to be changed along with it.
    /// </summary>
    public static readonly Clip Idle = new("MagicHatWaits", WaitSeconds, loops: true)
    {
        { Light, Moves.Alpha, (0, 0.35f), (1.4f, 0.75f), (WaitSeconds, 0.35f) },
        { Light, Moves.Scale, (0, 0.92f), (1.4f, 1.03f), (WaitSeconds, 0.92f) },
    };

    /// <summary>
    /// It leaves the light at alpha 0.4 and scale 0.92, close to the 0.35 and 0.92 at which Idle
    /// begins, so going back to waiting hardly shows.
    /// </summary>
    private static readonly Clip Throws = new("MagicHatThrowAnimation", 0.55f)
    {
        { AnimatedItem.Whole, new Squash((0, 1), (0.1f, 0.82f, Ease.OutQuad), (0.19f, 1.16f), (0.31f, 0.9f), (0.43f, 1.04f), (0.55f, 1)) },
        { Light, Moves.Alpha, (0, 0.5f), (0.15f, 1), (0.35f, 1), (0.55f, 0.4f) },
        { Light, Moves.Scale, (0, 1), (0.17f, 1.35f, Ease.OutQuad), (0.55f, 0.92f) },
    };

    /// <summary>
    /// The delay of 0.13 s puts the burst between the hat's deepest squash at 0.1 s and its tallest
    /// stretch at 0.19 s in Throws.
    /// </summary>
    private static readonly Template Magic = Debris.EffectAt("MagicHatThrows", new(0, 0.27f),
        Debris.Pieces with { Pictures = [Art.Effects.Star], Delay = 0.13f, Bursts = [new(0, 9, 10)], Speed = (3, 6), Spread = 40, Area = new(0.25f, 0.05f), Size = (0.12f, 0.24f), Colors = [Debris.Gold, Color.Hex("#FF8FD0"), Color.Hex("#8FD8FF")] },
        Debris.Sparkles with { Delay = 0.13f, Bursts = [new(0, 3, 4)], Size = (0.14f, 0.26f) });

    /// <summary>
    /// The trail has no bursts but a steady rate, so it flows for as long as the carrot flies.
    /// </summary>
    private static readonly Template Flight = new("CarrotFlight", static () => new SceneObject
    {
        new CollectAnimation(),
        new SortingGroup { Sorting = Sorting.Collecting },
        new SceneObject("Trail") { new Particles(Debris.Sparkles with { Loops = true, Bursts = [], Rate = 40, Duration = 1, Trails = true, Speed = (0, 0.5f), Size = (0.12f, 0.26f), Colors = [Color.White, Debris.Gold] }) },
        new SceneObject("Carrot") { new Sprite(Art.Items.Carrot) { Order = 1 } },
    });

    public static readonly ItemResources Resources = new()
    {
        Template = new("MagicHat", static () => new MagicHatItem
        {
            Picture =
            {
                new Sprite(Art.Items.MagicHat),
                new SceneObject("Light", part: Light) { new Sprite(Art.Items.MagicHatLight) { Order = 1 } },
            },
        }.Build()),
        Animators = [Flight],
        Hits = [new(AudioTag.ItemMagichat, Magic) { Clip = Throws }],
        Pools = [(Flight, 4)],
    };

    public static readonly ItemResources Carrots = new() { GoalPicture = Art.Items.Carrot, Flight = new CarrotCollectStrategy() };

    [Showcase("MagicHat")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.MagicHat, ("carrotgoal", 20), "oooooo", "oxooxo", "ooooxo", "oooooo");
}
