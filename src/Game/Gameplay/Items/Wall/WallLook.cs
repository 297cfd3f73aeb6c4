namespace Lumo.Game.Gameplay;

/// <summary>What walls look like, and the dynamite on them.</summary>
public static class WallLook
{
    private static readonly Part Whole = new("Dynamite"), Dial = new("Dial"), Glow = new("Glow"), Spark = new("Spark");
    private static readonly Color Brick = Color.Hex("#D98A78"), DarkBrick = Color.Hex("#A85A55");

    private static readonly (Picture Ribbon, Picture Dial)[] Paints =
    [
        (Art.Items.DynamiteRibbonYellow, Art.Items.DynamiteDialYellow), (Art.Items.DynamiteRibbonRed, Art.Items.DynamiteDialRed),
        (Art.Items.DynamiteRibbonBlue, Art.Items.DynamiteDialBlue), (Art.Items.DynamiteRibbonGreen, Art.Items.DynamiteDialGreen),
        (Art.Items.DynamiteRibbonPurple, Art.Items.DynamiteDialPurple), (Art.Items.DynamiteRibbonOrange, Art.Items.DynamiteDialOrange),
    ];

    /// <summary>A cube has arrived.</summary>
    public static readonly Clip Takes = new("WallCollect", 0.3f)
    {
        { Whole, Moves.Scale, (0, 1), (0.06f, 1.16f, Ease.OutQuad), (0.16f, 0.96f), (0.24f, 1.02f), (0.3f, 1) },
        { Whole, Moves.Angle, (0, 0), (0.06f, 5), (0.16f, -4), (0.3f, 0) },
        { Glow, Moves.Alpha, (0, 0.9f), (0.3f, 0) },
    };

    public static readonly Clip CountsDown = new("WallItemExplode", 1.42f)
    {
        { Spark, Moves.Active, (0, 1) },
        { Spark, Moves.X, (0, 0.17f), (1.3f, 0) },
        { Spark, Moves.Y, (0, 0.46f), (0.5f, 0.47f), (1.3f, 0.3f) },
        { Whole, Moves.Scale, (0, 1), (0.15f, 1.12f), (0.35f, 1), (0.5f, 1.14f), (0.7f, 1.02f), (0.82f, 1.18f), (0.98f, 1.05f), (1.08f, 1.22f), (1.2f, 1.1f), (1.42f, 1.45f, Ease.InQuad) },
        { Whole, Moves.Angle, (0, 0), (0.1f, 3), (0.2f, -3), (0.3f, 4), (0.4f, -4), (0.5f, 5), (0.6f, -5), (0.7f, 5), (0.8f, -6), (0.9f, 6), (1, -6), (1.1f, 7), (1.2f, -7), (1.3f, 7), (1.42f, 0) },
        { Glow, Moves.Alpha, (0, 0), (0.15f, 0.7f), (0.35f, 0), (0.5f, 0.8f), (0.7f, 0), (0.82f, 0.9f), (0.98f, 0.1f), (1.08f, 1), (1.2f, 0.3f), (1.42f, 1) },
        { Dial, Moves.Angle, (0, 0), (1.42f, -360, Ease.InQuad) },
    };

    public static readonly Template TakesEffect = Debris.Effect("DynamiteTakes",
        Debris.Wave with { Size = 1.4f, Life = 0.22f, Opacity = new(new(0, 0.5f), new(1, 0)) }, Debris.Sparkles with { Bursts = [new(0, 2, 3)], Area = new(0.4f) });

    public static readonly Template BlowsUp = Debris.Effect("DynamiteBlowsUp",
        BlastEffects.NightSmoke with { Bursts = [new(0, 18, 20)], Speed = (2, 9) },
        BlastEffects.Flames with { Bursts = [new(0, 16, 18)], Speed = (3, 10), Size = (1.2f, 2.2f) },
        Debris.Wave with { Size = 8, Life = 0.45f, Colors = [Color.Hex("#FFE2A0")] },
        Debris.Sparks with { Bursts = [new(0, 26, 30)], Speed = (12, 22), Size = (0.4f, 0.9f) },
        Debris.Flash with { Size = 6, Life = 0.2f });

    private static readonly Template Crumbles = Debris.Effect("WallCrumbles",
        Debris.Puff with { Bursts = [new(0, 3, 4)], Colors = [Brick] },
        Debris.Pieces with { Pictures = [Art.Items.BrickPiece], Bursts = [new(0, 7, 8)], Speed = (3, 8), Size = (0.24f, 0.42f), Life = (0.7f, 1.1f), Colors = [Color.White, new(0.85f, 0.85f, 0.85f)] },
        Debris.Bits with { Colors = [Brick, DarkBrick] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Wall", Build),
        Hits = [new(AudioTag.ItemWallExplode, Crumbles)],
        Pools = [(CollectorFlight.Template, 10)],
    };

    /// <summary>Lets the bricks of a piece run over into the one below.</summary>
    /// <param name="piece">The piece.</param>
    /// <param name="has">Whether the wall goes on in a direction.</param>
    public static void Join(WallItem piece, Func<Direction, bool> has)
    {
        var isLeftEnd = !has(Direction.Left) || has(Direction.Right) && !has(Direction.LeftDown);
        var isRightEnd = !has(Direction.Right) || !has(Direction.RightDown);
        piece.Joint.Picture = !has(Direction.Down) ? null
            : isLeftEnd ? Art.Items.WallJointLeft
            : isRightEnd ? Art.Items.WallJointRight
            : Art.Items.WallJointMiddle;
        var (x, y) = (piece.CurrentCell!.X, piece.CurrentCell.Y);
        piece.Mark.Picture = ((5 * x + 3 * y) % 7) switch
        {
            1 => Art.Items.WallCrack,
            4 => Art.Items.WallMoss,
            2 or 6 when !has(Direction.Right) => Art.Items.WallSideVine,
            _ => null,
        };
    }

    private static SceneObject Build()
    {
        var (mark, joint) = (new Sprite { Order = 1 }, new Sprite { Order = 2 });
        return new WallItem
        {
            Mark = mark,
            Joint = joint,
            Picture = { new Sprite(Art.Items.Wall), new SceneObject("Mark") { mark }, new SceneObject("Joint") { joint } },
        }.Build();
    }

    public static Dynamite BuildDynamite(MatchType color)
    {
        var (ribbon, dial) = Paints[(int)color];
        var count = new Text { Style = Inks.Dark, Size = 3.4f, Box = new(0.34f, 0.3f), Fits = true, Order = 6 };
        var animator = new Animator();
        var dynamite = new Dynamite(count, animator);
        _ = new SceneObject("Dynamite")
        {
            dynamite,
            animator,
            new SceneObject("Whole", part: Whole)
            {
                new Sprite(Art.Items.DynamiteShadow) { Alpha = 0.5f },
                new SceneObject("Sticks") { new Sprite(Art.Items.Dynamite) { Order = 1 } },
                new SceneObject("Ribbon") { new Sprite(ribbon) { Order = 2 } },
                new SceneObject("Dial", part: Dial) { new Sprite(dial) { Order = 3 } },
                new SceneObject("Face") { new Sprite(Art.Items.DynamiteDialFace) { Order = 4 } },
                new SceneObject("Glow", part: Glow) { new Sprite(Art.Items.DynamiteDialGlow) { Order = 5, Alpha = 0, Glows = true } },
                new SceneObject("Count", at: new(0, -0.025f)) { count },
                new SceneObject("Glass") { new Sprite(Art.Items.DynamiteDialGlass) { Order = 7 } },
                new SceneObject("Spark", at: new(0.17f, 0.46f), part: Spark, active: false) { new Sprite(Art.Items.DynamiteSpark) { Order = 8 }, new Particles(BlastEffects.Spark) { Order = 9 } },
            },
        };
        return dynamite;
    }

    [Showcase("Wall")]
    private static void Show(IItemStage stage) => stage.ShowCollectors(8, static (x, y) => (x, y) switch
    {
        ( <= 2, >= 1 and <= 3) => Tile("a", MatchType.Yellow, x == 1 ? TiledEditorId.Duck2 : TiledEditorId.SolidColor2),
        ( >= 5, 3) or (6, 2) or (7, 4) => Tile("b", MatchType.Red, TiledEditorId.Empty),
        _ => null,
    });

    private static TiledObjectMetaData Tile(string wall, MatchType color, TiledEditorId hidden) => new()
    {
        Id = (int)hidden,
        Properties =
        {
            new() { Key = "wall", Value = wall },
            new() { Key = "matchtype", Value = $"{(int)color}" },
            new() { Key = "capacity", Value = "8" },
        },
    };
}
