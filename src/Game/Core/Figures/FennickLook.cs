namespace Lumo.Game.Core.Figures;

/// <summary>Fennick the fennec fox. He stands on the point that his object is at.</summary>
internal static class FennickLook
{
    public static readonly Part Whole = new("whole"), Body = new("body"), Tail = new("tail"), Head = new("head"), ScarfEnd = new("end of the scarf");
    public static readonly Part EarLeft = new("left ear"), EarRight = new("right ear"), ArmLeft = new("left arm"), ArmRight = new("right arm");

    /// <summary>Where the body stands; what hangs on it is placed from there.</summary>
    private static readonly Vector2 Hip = new(0, 0.15f);

    private static readonly Vector2 Neck = new(0, 2.05f);

    /// <summary>He points to something beside him, on the right.</summary>
    public static SceneObject BuildPointing() => Build(FennickClips.Point, Art.Figures.FennickEyesOpen);

    /// <summary>He waves and hops: come on, once more!</summary>
    public static SceneObject BuildCheering() => Build(FennickClips.Cheer, Art.Figures.FennickEyesHappy);

    private static SceneObject Build(Clip clip, Picture eyes) => Doll.Animate(new SceneObject("Fennick")
    {
        new SceneObject("Whole", part: Whole)
        {
            Doll.Piece(Art.Figures.FennickTail, new(0.53f, 0.71f), Tail),
            new SceneObject("Body", at: Hip, part: Body)
            {
                Doll.Piece(Art.Figures.FennickBody),
                Doll.Piece(Art.Figures.FennickArmLeft, new Vector2(-0.48f, 1.7f) - Hip, ArmLeft),
                Doll.Piece(Art.Figures.FennickScarfEnd, new Vector2(-0.48f, 1.9f) - Hip, ScarfEnd),
                Doll.Piece(Art.Figures.FennickScarf, new Vector2(0, 1.97f) - Hip),
                new SceneObject("Head", at: Neck - Hip, part: Head)
                {
                    Doll.Piece(Art.Figures.FennickEarLeft, new Vector2(-0.68f, 3.85f) - Neck, EarLeft),
                    Doll.Piece(Art.Figures.FennickEarRight, new Vector2(0.68f, 3.85f) - Neck, EarRight),
                    Doll.Piece(Art.Figures.FennickHead),
                    Doll.Piece(eyes, new Vector2(0, 3.11f) - Neck),
                    Doll.Piece(Art.Figures.FennickMouthOpen, new Vector2(0, 2.51f) - Neck),
                },
                // raised, it would vanish behind his large head
                Doll.Piece(Art.Figures.FennickArmRight, new Vector2(0.48f, 1.7f) - Hip, ArmRight),
            },
        },
    }, clip);
}
