namespace Lumo.Game.Gameplay;

/// <summary>What the bird house looks like, and its birds.</summary>
public static class BirdHouseLook
{
    /// <summary>From the last bird's start to the end of the houses.</summary>
    public const float SecondsToLeave = 0.35f;

    private const float WaitSeconds = 4.4f;

    private static readonly Part Bird = new("Bird"), Wing = new("Wing");
    private static readonly Color Wood = Color.Hex("#F3BE83"), Roof = Color.Hex("#F2566B");

    /// <summary>A bird looks out now and then.</summary>
    public static readonly Clip Idle = new("BirdHouseWaits", WaitSeconds, loops: true)
    {
        { Bird, Moves.Scale, (0, 0), (1.6f, 0), (1.85f, 1.08f, Ease.OutQuad), (2, 1), (3.5f, 1), (3.7f, 0, Ease.InQuad) },
        { Bird, Moves.Angle, (2.1f, 0), (2.3f, 9), (2.7f, 9), (2.9f, -9), (3.2f, -9), (3.4f, 0) },
    };

    private static readonly Clip Throws = new("BirdHouseThrowAnimation", 0.6f)
    {
        { Bird, Moves.Scale, (0, 0) },
        { AnimatedItem.Whole, new Squash((0, 1), (0.07f, 0.84f, Ease.OutQuad), (0.17f, 1.12f), (0.28f, 0.94f), (0.4f, 1.03f), (0.5f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.08f, 6), (0.2f, -5), (0.32f, 3), (0.46f, -1), (0.6f, 0) },
    };

    public static readonly Clip Flaps = new("BirdFlaps", 0.16f, loops: true)
    {
        { Wing, Moves.ScaleX, (0, -1) },
        { Wing, Moves.ScaleY, (0, 1), (0.08f, -0.7f), (0.16f, 1) },
    };

    private static readonly Template Feathers = Debris.Effect("BirdLeaves",
        Debris.Puff with { Bursts = [new(0, 3, 4)], Size = (0.35f, 0.55f) },
        Debris.Pieces with { Pictures = [Art.Items.BirdWing], Bursts = [new(0, 5, 6)], Life = (0.7f, 1), Speed = (1.5f, 3.5f), Size = (0.08f, 0.14f), Pull = new(0, -3), Drag = 2.5f });

    private static readonly Template Breaks = Debris.Effect("BirdHouseBreaks",
        Debris.Light with { Colors = [Debris.Gold], Size = 2.8f },
        Debris.Puff with { Colors = [Wood] },
        CrateLook.Boards with { Bursts = [new(0, 7, 8)], Colors = [Wood, Roof] },
        CrateLook.Splinters with { Bursts = [new(0, 8, 9)], Colors = [Wood] },
        Debris.Sparkles);

    private static readonly Template Flight = new("BirdFlight", static () => new SceneObject
    {
        new SceneObject("Bird")
        {
            new Sprite(Art.Items.BirdFlying),
            new SceneObject("Wing", at: new(0.02f, 0), part: Wing) { new Sprite(Art.Items.BirdWing) { Order = 1 } },
        },
        new CollectAnimation(),
        new Animator(),
        new SortingGroup { Sorting = Sorting.Collecting },
    });

    public static readonly ItemResources Resources = new()
    {
        Template = new("BirdHouse", static () => new BirdHouseItem
        {
            Picture =
            {
                new Sprite(Art.Items.BirdHouse),
                new SceneObject("Bird", at: new(0, -0.08f), part: Bird) { new SceneObject("Picture", at: new(0, 0.08f)) { new Sprite(Art.Items.BirdHouseBird) { Order = 1 } } },
            },
        }.Build()),
        Animators = [Flight],
        Hits = [new(AudioTag.ItemBirdHouseExplode, Breaks), new(AudioTag.ItemBirdHouseThrow, Feathers) { Clip = Throws }],
        Pools = [(Flight, 4)],
    };

    /// <summary>The birds that are collected.</summary>
    public static readonly ItemResources Birds = new() { GoalPicture = Art.Shared.BirdSprite, Flight = new BirdCollectStrategy() };

    [Showcase("BirdHouse")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.BirdHouse, ("birdgoal", 6), "oooooo", "oxooxo", "ooooxo", "oooooo");
}
