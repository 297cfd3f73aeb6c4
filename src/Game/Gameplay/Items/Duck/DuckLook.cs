namespace Lumo.Game.Gameplay;

/// <summary>What rubber ducks look like. They rock and blink while they wait.</summary>
public static class DuckLook
{
    private static readonly Part Lid = new("Lid");

    /// <summary>The ducks of the tiles, and where each has its eye. One hides it behind glasses.</summary>
    public static readonly (Picture Picture, Vector2? Eye)[] Looks =
    [
        (Art.Items.Duck1, new(0.133f, 0.26f)), (Art.Items.Duck2, new(0.12f, 0.149f)), (Art.Items.Duck3, null),
        (Art.Items.Duck4, new(0.12f, 0.149f)), (Art.Items.Duck5, new(0.12f, 0.149f)),
    ];

    public static readonly Clip Idle = Waits("DuckIdle", foot: 0.44f, angle: 4);
    public static readonly Clip Lands = Falls("DuckLands", foot: 0.44f, depth: 0.14f);

    /// <summary>A jump for joy.</summary>
    private static readonly Clip Rejoices = Jumps("DuckRescued", foot: 0.44f, height: 0.22f);

    private static readonly Template Joy = Debris.Effect("DuckRescued",
        Debris.Light with { Size = 2.2f, Life = 0.3f, Colors = [Debris.Gold] },
        Debris.Drops with { Bursts = [new(0, 12, 14)], Area = new(0.35f, 0.05f), Spread = 70, Radiates = false, Speed = (2.5f, 5), Colors = [Color.Hex("#8FE0FF"), Color.White] },
        Debris.Sparkles with { Bursts = [new(0, 8, 9)], Colors = [Color.White, Debris.Gold] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Duck", static () => Build(new DuckItem(), Looks[0].Picture)),
        Hits = [new(AudioTag.Duck, Joy) { Clip = Rejoices, Lifts = true }],
        GoalPicture = Art.Items.Duck1,
        Flight = new DuckCollectStrategy(),
    };

    public static SceneObject Build(DuckItem duck, Picture picture, Vector2 eye = default, float lidScale = 1)
    {
        duck.Body.Picture = picture;
        duck.Eye.LocalPosition = new(eye, 0);
        duck.Eye.Add(new SceneObject("Lid", scale: lidScale, part: Lid, active: false) { new Sprite(Art.Items.DuckLid) { Order = 1 } });
        duck.Picture.Add(duck.Body);
        duck.Picture.Add(duck.Eye);
        return duck.Build();
    }

    /// <summary>Makes a duck look as its tile says.</summary>
    public static void Dress(DuckItem duck, int look)
    {
        var (picture, eye) = Looks[look];
        duck.Body.Picture = picture;
        duck.Eye.Active = eye is not null;
        duck.Eye.LocalPosition = new(eye ?? default, 0);
    }

    // ---- how ducks of any size move

    public static Clip Waits(string name, float foot, float angle) => new(name, 4.6f, loops: true)
    {
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.35f, angle), (0.95f, -angle), (1.5f, 0.6f * angle), (2, 0), (4.6f, 0) },
        { AnimatedItem.Whole, Moves.X, (0, 0), (0.35f, -0.01f * angle * foot), (0.95f, 0.01f * angle * foot), (1.5f, -0.006f * angle * foot), (2, 0) },
        { Lid, Moves.Active, (2.5f, 0), (2.51f, 1), (2.6f, 1), (2.61f, 0), (3.7f, 0), (3.71f, 1), (3.8f, 1), (3.81f, 0), (3.92f, 0), (3.93f, 1), (4.02f, 1), (4.03f, 0) },
    };

    public static Clip Falls(string name, float foot, float depth) => new(name, 0.42f)
    {
        { AnimatedItem.Whole, new Squash((0, 1), (0.07f, 1 - depth, Ease.OutQuad), (0.17f, 1 + 0.5f * depth), (0.27f, 1 - 0.25f * depth), (0.36f, 1)) { Foot = foot } },
    };

    public static Clip Jumps(string name, float foot, float height) => new(name, 0.5f)
    {
        { AnimatedItem.Whole, Moves.ScaleY, (0, 1), (0.1f, 0.8f, Ease.OutQuad), (0.2f, 1.12f, Ease.OutQuad), (0.36f, 0.9f), (0.44f, 1.03f), (0.5f, 1) },
        { AnimatedItem.Whole, Moves.ScaleX, (0, 1), (0.1f, 1.2f, Ease.OutQuad), (0.2f, 0.92f, Ease.OutQuad), (0.36f, 1.1f), (0.44f, 0.98f), (0.5f, 1) },
        { AnimatedItem.Whole, Moves.Y, (0, 0), (0.1f, -0.2f * foot, Ease.OutQuad), (0.22f, height, Ease.OutQuad), (0.35f, -0.1f * foot, Ease.InQuad), (0.5f, 0) },
    };

    [Showcase("Duck")]
    private static void Show(IItemStage stage) => stage.ShowFalls(TiledEditorId.Duck1, TiledEditorId.Duck2, TiledEditorId.Duck3, TiledEditorId.Duck4, TiledEditorId.Duck5);
}
