namespace Lumo.Game.Gameplay;

/// <summary>What the gem in its case looks like, and how the doors move.</summary>
public static class DiamondLook
{
    // the doors shrink into the corners at the sides, which keeps them inside the case
    private static readonly Part Left = new("LeftDoor"), Right = new("RightDoor"), Lock = new("Lock"), Gem = new("Gem");
    private static readonly Color Blue = Color.Hex("#7FD6FF");

    public static readonly Clip Opens = new("DiamondOpenAnimation", 0.46f)
    {
        { Lock, Moves.Scale, (0, 1), (0.08f, 1.2f), (0.18f, 0, Ease.InQuad) },
        { Left, Moves.Scale, (0.1f, 1), (0.28f, 0, Ease.InOutQuad) },
        { Right, Moves.Scale, (0.1f, 1), (0.28f, 0, Ease.InOutQuad) },
        { Gem, Moves.Scale, (0.1f, 0.8f), (0.3f, 1.1f), (0.46f, 1) },
    };

    public static readonly Clip Closes = new("DiamondCloseAnimation", 0.42f)
    {
        { Left, Moves.Scale, (0, 0), (0.2f, 1, Ease.InQuad) },
        { Right, Moves.Scale, (0, 0), (0.2f, 1, Ease.InQuad) },
        { Lock, Moves.Scale, (0.16f, 0), (0.3f, 1.2f), (0.42f, 1) },
        { Gem, Moves.Scale, (0, 1) },
    };

    private static readonly Template Bursts = Debris.Effect("DiamondGoes",
        Debris.Light with { Colors = [Blue], Size = 2.8f },
        Debris.Pieces with { Pictures = [Art.Effects.Shard1, Art.Effects.Shard2, Art.Effects.Shard4], Bursts = [new(0, 10, 12)], Size = (0.18f, 0.32f), Colors = [Blue, Color.Hex("#8C6BE8")] },
        Debris.Sparkles with { Bursts = [new(0, 9, 10)] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Diamond", static () => new DiamondItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture =
            {
                new Sprite(Art.Items.DiamondCase),
                new SceneObject("Gem", part: Gem) { new Sprite(Art.Items.DiamondGem) { Order = 1 } },
                new SceneObject("LeftDoor", at: new(-0.38f, 0.11f), part: Left) { new Sprite(Art.Items.DiamondDoorLeft) { Order = 2 } },
                new SceneObject("RightDoor", at: new(0.38f, 0.11f), part: Right) { new Sprite(Art.Items.DiamondDoorRight) { Order = 2 } },
                new SceneObject("Lock", part: Lock) { new Sprite(Art.Items.DiamondLock) { Order = 3 } },
            },
        }.Build()),
        Hits = [new(AudioTag.ItemDiamond2, Bursts)],
        GoalPicture = Art.Items.DiamondGem,
    };

    [Showcase("Diamond")]
    private static void Show(IItemStage stage) => stage.Show([TiledEditorId.DiamondOpen, TiledEditorId.DiamondClose, TiledEditorId.DiamondOpen], turnsBeforeHit: 1);
}
