namespace Lumo.Game.Gameplay;

/// <summary>What the fish looks like that blows bubbles.</summary>
public static class FishLook
{
    private const float WaitSeconds = 2.4f, SleepSeconds = 3.2f;

    private static readonly Part Body = new("Body"), Tail = new("Tail"), Fin = new("Fin"), Lips = new("Lips"), Eye = new("Eye"), ClosedEye = new("ClosedEye");
    private static readonly Color Water = Color.Hex("#BDEBFF");

    public static readonly Vector2 Mouth = new(0.28f, -0.09f);

    public static readonly (Clip Awake, Clip Asleep) Clips = (
        new("FishWaits", WaitSeconds, loops: true)
        {
            { Body, Moves.Y, (0, 0), (0.6f, 0.018f), (1.8f, -0.018f), (WaitSeconds, 0) },
            { Tail, Moves.ScaleX, (0, 1), (0.3f, 0.75f), (0.6f, 1), (0.9f, 0.75f), (1.2f, 1), (1.5f, 0.75f), (1.8f, 1), (2.1f, 0.75f), (WaitSeconds, 1) },
            { Fin, Moves.Angle, (0, 0), (0.6f, 14), (1.2f, 0), (1.8f, 14), (WaitSeconds, 0) },
            { Eye, Moves.Active, (0, 1), (1.5f, 0), (1.6f, 1) },
            { ClosedEye, Moves.Active, (0, 0), (1.5f, 1), (1.6f, 0) },
        },
        new("BubbleGeneratorSleep", SleepSeconds, loops: true)
        {
            { Eye, Moves.Active, (0, 0) },
            { ClosedEye, Moves.Active, (0, 1) },
            { Body, Moves.Scale, (0, 1), (1.4f, 1.035f), (SleepSeconds, 1) },
            { Body, Moves.Y, (0, 0), (1.4f, 0.012f), (SleepSeconds, 0) },
            { Tail, Moves.ScaleX, (0, 1), (1.6f, 0.88f), (SleepSeconds, 1) },
            { Lips, Moves.Scale, (0, 1), (1.4f, 0.85f), (2.2f, 1.12f), (SleepSeconds, 1) },
        });

    /// <summary>It takes a deep breath and blows.</summary>
    private static readonly Clip Blows = new("BubbleGeneratorThrow", 0.5f)
    {
        { Body, Moves.ScaleX, (0, 1), (0.1f, 1.12f, Ease.OutQuad), (0.19f, 0.88f), (0.3f, 1.05f), (0.4f, 0.98f), (0.5f, 1) },
        { Body, Moves.ScaleY, (0, 1), (0.1f, 1.14f, Ease.OutQuad), (0.19f, 0.92f), (0.3f, 1.04f), (0.4f, 0.98f), (0.5f, 1) },
        { Body, Moves.X, (0, 0), (0.1f, -0.05f, Ease.OutQuad), (0.19f, 0.05f), (0.34f, -0.01f), (0.5f, 0) },
        { Lips, Moves.Scale, (0, 1), (0.1f, 0.7f), (0.18f, 1.7f, Ease.OutQuad), (0.32f, 0.9f), (0.5f, 1) },
        { Tail, Moves.ScaleX, (0, 1), (0.1f, 0.6f), (0.2f, 1.2f), (0.35f, 0.8f), (0.5f, 1) },
        { Fin, Moves.Angle, (0, 0), (0.1f, 30), (0.22f, -18), (0.5f, 0) },
    };

    private static readonly Template Splash = Debris.Effect("FishBlows",
        Debris.Drops with { Bursts = [new(0.14f, 7, 8)], Duration = 0.2f, Life = (0.3f, 0.5f), Speed = (1.5f, 3.5f), Size = (0.07f, 0.14f), Area = new(0.3f), Colors = [Color.White, Water] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Fish", static () => new FishItem
        {
            Figure =
            {
                new SceneObject("Body", part: Body)
                {
                    new SceneObject("Tail", at: new(-0.3f, -0.04f), part: Tail) { new Sprite(Art.Items.FishTail) },
                    new SceneObject("Trunk") { new Sprite(Art.Items.FishBody) { Order = 1 } },
                    new SceneObject("Eye", part: Eye) { new Sprite(Art.Items.FishEye) { Order = 2 } },
                    new SceneObject("ClosedEye", part: ClosedEye, active: false) { new Sprite(Art.Items.FishEyeAsleep) { Order = 2 } },
                    new SceneObject("Fin", at: new(-0.15f, -0.09f), part: Fin) { new Sprite(Art.Items.FishFin) { Order = 3 } },
                    new SceneObject("Lips", at: Mouth, part: Lips) { new SceneObject("Picture", at: -Mouth) { new Sprite(Art.Items.FishMouth) { Order = 4 } } },
                },
            },
        }.Build()),
        Hits = [new(AudioTag.ItemFish, Splash) { Clip = Blows }],
        Pools = [(BubbleLook.Flight, 4)],
    };

    [Showcase("Fish")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.Fish1, ("bubblegoal", 8), "oooooo", "oxoooo", "oooxoo", "oooooo");
}
