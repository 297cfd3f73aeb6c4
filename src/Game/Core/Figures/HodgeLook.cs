namespace Lumo.Game.Core.Figures;

/// <summary>Hodge the bear. He leans on the upper edge of a dialog, where his object lies then, or stands on the point that it is at.</summary>
internal static class HodgeLook
{
    public static readonly Part Back = new("back"), Head = new("head"), EarLeft = new("left ear"), EarRight = new("right ear");
    public static readonly Part Brows = new("brows"), Light = new("light");
    public static readonly Part Whole = new("whole"), Body = new("body"), ArmLeft = new("left arm"), ArmRight = new("right arm");

    /// <summary>Of the one who leans.</summary>
    private static readonly Vector2 Neck = new(0.12f, 0.54f);

    /// <summary>Where the body stands; what hangs on it is placed from there.</summary>
    private static readonly Vector2 Hip = new(0, 0.2f);

    /// <summary>He sleeps, and his lantern burns beside him.</summary>
    public static SceneObject BuildAsleep() => Build(
        HodgeClips.Doze,
        Art.Figures.HodgeEyesAsleep,
        new SceneObject("Lantern", at: new(-3.05f, 1.9f), scale: 1.35f)
        {
            new SceneObject("Light", at: new(0, -0.75f), scale: 2.6f, part: Light) { new Sprite(Art.Effects.Glow) { Color = Color.Hex("#FFB84A"), Glows = true, Alpha = 0.5f } },
            new Sprite(Art.Figures.HodgeLantern),
        });

    /// <summary>He is awake, and kind.</summary>
    public static SceneObject BuildAwake() => Build(HodgeClips.Console, Art.Figures.HodgeEyesOpen);

    private static SceneObject Build(Clip clip, Picture eyes, SceneObject? beside = null)
    {
        var hodge = new SceneObject("Hodge", scale: 0.8f);
        if (beside != null) hodge.Add(beside);
        hodge.Add(Doll.Piece(Art.Figures.HodgeBack, part: Back));
        hodge.Add(Doll.Piece(Art.Figures.HodgeArms));
        hodge.Add(BuildHead(Neck, eyes, Art.Figures.HodgeMouthSmile));
        return Doll.Animate(hodge, clip);
    }

    /// <summary>He stands, and swings his arms for joy.</summary>
    public static SceneObject BuildCheering() => Doll.Animate(new SceneObject("Hodge")
    {
        new SceneObject("Whole", part: Whole)
        {
            new SceneObject("Body", at: Hip, part: Body)
            {
                Doll.Piece(Art.Figures.HodgeBody),
                BuildHead(new Vector2(0, 2.73f) - Hip, Art.Figures.HodgeEyesHappy, Art.Figures.HodgeMouthLaugh),
                Doll.Piece(Art.Figures.HodgeArmLeft, new Vector2(-1.16f, 2.33f) - Hip, ArmLeft),
                Doll.Piece(Art.Figures.HodgeArmRight, new Vector2(1.16f, 2.33f) - Hip, ArmRight),
            },
        },
    }, HodgeClips.Cheer);

    private static SceneObject BuildHead(Vector2 neck, Picture eyes, Picture mouth) => new("Head", at: neck, part: Head)
    {
        Doll.Piece(Art.Figures.HodgeEarLeft, new(-0.89f, 1.85f), EarLeft),
        Doll.Piece(Art.Figures.HodgeEarRight, new(0.89f, 1.85f), EarRight),
        Doll.Piece(Art.Figures.HodgeHead),
        Doll.Piece(Art.Figures.HodgeBrows, new(0, 1.78f), Brows),
        Doll.Piece(eyes, new(0, 1.14f)),
        Doll.Piece(mouth, new(0, 0.46f)),
    };
}
