namespace Lumo.Game.Gameplay;

/// <summary>How bubbles pop, and how new ones come to their cells.</summary>
public static class BubbleLook
{
    private static readonly Color Water = Color.Hex("#9FE3FF");

    public static readonly Reaction Pops = new(AudioTag.ItemBubble, Debris.Effect("BubblePops",
        Debris.Wave with { Size = 1.45f, Life = 0.2f, Colors = [Water] },
        Debris.Drops with { Bursts = [new(0, 9, 11)], Life = (0.3f, 0.5f), Speed = (2.5f, 4.5f), Size = (0.07f, 0.16f), Area = new(0.42f), Colors = [Color.White, Water] },
        Debris.Sparkles with { Bursts = [new(0, 2, 3)] }))
    { Variants = [Sounds.ItemBubble1, Sounds.ItemBubble2, Sounds.ItemBubble3] };

    public static readonly ItemResources Resources = new() { GoalPicture = Art.Shared.BubbleGoal };

    /// <summary>A bubble on its way.</summary>
    public static readonly Template Flight = new("BubbleFlight", static () => new SceneObject
    {
        new Sprite(Art.Board.Bubble) { Sorting = Sorting.Thrown },
    });

    /// <summary>Sends a bubble to a cell that expects it. It grows and wobbles on its way.</summary>
    /// <param name="from">Where it starts.</param>
    /// <param name="middle">A point towards which its way is bent.</param>
    /// <param name="to">The cell.</param>
    /// <param name="seconds">How long it takes.</param>
    /// <param name="ease">How it gets there.</param>
    public static Tween Send(Vector3 from, Vector3 middle, Cell to, float seconds, Ease ease)
    {
        var bubble = Flight.Spawn(from);
        bubble.LocalScale = Vector3.Zero;
        return new Sequence().Of(bubble)
            .Append(bubble.CurveTo(middle, to.GetFrozenPosition(), seconds).Ease(ease))
            .Insert(0, Tweens.Share(seconds, Swell))
            .OnDone(() =>
            {
                bubble.Recycle();
                to.ApplyReservedBubble();
            });

        void Swell(float share)
        {
            var size = 0.25f + 0.75f * Eases.At(Ease.OutQuad, MathF.Min(1, share * 1.4f));
            var wobble = 1 + 0.14f * (1 - share) * MathF.Sin(share * seconds * 30);
            bubble.LocalScale = new Vector3(size * wobble, size / wobble, 1);
        }
    }

    [Showcase("Bubble")]
    private static void Show(IItemStage stage) => stage.Show(
        new CellMetaData { TiledObject = new() { Id = (int)TiledEditorId.Group1 }, BubbleCount = 1 }, ("bubblegoal", 99), "oooooo", "oxxooo", "ooxxoo", "oooooo");
}
