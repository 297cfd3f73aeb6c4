namespace Lumo.Game.Core.Figures;

/// <summary>Mirelle the owl, with her wings spread. She stands on the point that her object is at.</summary>
internal static class MirelleLook
{
    public static readonly Part Whole = new("whole"), Body = new("body"), Tail = new("tail"), WingLeft = new("left wing"), WingRight = new("right wing");
    public static readonly Part TuftLeft = new("left tuft"), TuftRight = new("right tuft"), Glasses = new("glasses");
    public static readonly Part EyesOpen = new("open eyes"), EyesHappy = new("happy eyes");

    /// <summary>Where the body stands; what hangs on it is placed from there.</summary>
    private static readonly Vector2 Hip = new(0, 0.33f);

    public static SceneObject BuildDancing() => Doll.Animate(new SceneObject("Mirelle") { BuildWhole() }, MirelleClips.Dance);

    /// <summary>As she looks over the edge of a dialog.</summary>
    public static SceneObject BuildOnEdge() => new("Mirelle", at: new(0, -0.35f), scale: 0.8f) { BuildDancing() };

    private static SceneObject BuildWhole() => new("Whole", part: Whole)
    {
        Doll.Piece(Art.Figures.MirelleTail, new(0, 0.55f), Tail),
        Doll.Piece(Art.Figures.MirelleFeet, new(0, 0.07f)),
        new SceneObject("Body", at: Hip, part: Body)
        {
            Doll.Piece(Art.Figures.MirelleWingLeft, new Vector2(-1.05f, 1.86f) - Hip, WingLeft),
            Doll.Piece(Art.Figures.MirelleWingRight, new Vector2(1.05f, 1.86f) - Hip, WingRight),
            Doll.Piece(Art.Figures.MirelleTuftLeft, new Vector2(-0.83f, 2.81f) - Hip, TuftLeft),
            Doll.Piece(Art.Figures.MirelleTuftRight, new Vector2(0.83f, 2.81f) - Hip, TuftRight),
            Doll.Piece(Art.Figures.MirelleBody),
            Doll.Piece(Art.Figures.MirelleMouthOpen, new Vector2(0, 1.86f) - Hip),
            new SceneObject("Glasses", at: new Vector2(0, 2.36f) - Hip, part: Glasses)
            {
                new Sprite(Art.Figures.MirelleGlasses),
                Doll.Piece(Art.Figures.MirelleEyesOpen, part: EyesOpen),
                Doll.Piece(Art.Figures.MirelleEyesHappy, part: EyesHappy, shown: false),
            },
        },
    };
}
