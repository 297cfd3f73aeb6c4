namespace Lumo.Game.Gameplay;

/// <summary>What ivy looks like. It comes in two looks, which take turns like the fields of a chessboard, and sways a little.</summary>
public static class IvyLook
{
    private static readonly Part Vines = new("Vines"), Leaves = new("Leaves"), Top = new("Top");

    private static readonly (Picture Vines, Picture Leaves, Picture Top)[] Looks =
        [(Art.Items.Ivy1Vines, Art.Items.Ivy1Leaves, Art.Items.Ivy1Top), (Art.Items.Ivy2Vines, Art.Items.Ivy2Leaves, Art.Items.Ivy2Top)];

    public static readonly Clip Idle = new("IvyItemIdleAnimation", 3.6f, loops: true)
    {
        { Leaves, Moves.Angle, (0, 0), (0.9f, 1.6f), (2.7f, -1.6f), (3.6f, 0) },
        { Leaves, Moves.Scale, (0, 1), (1.8f, 1.015f), (3.6f, 1) },
        { Top, Moves.Angle, (0, 0), (0.9f, -1), (2.7f, 1), (3.6f, 0) },
    };

    public static readonly Clip[] Shakes = [Shake("IvyItemShakeAnimation1", 7), Shake("IvyItemShakeAnimation2", -7)];

    private static readonly Template Tears = Debris.Effect("IvyTears",
        Debris.Light with { Colors = [Color.Hex("#B6F27A")] },
        Debris.Pieces with
        {
            Pictures = [Art.Items.IvyLeaf],
            Bursts = [new(0, 11, 12)],
            Life = (0.7f, 1.1f),
            Speed = (2, 5),
            Size = (0.28f, 0.44f),
            Area = new(0.46f),
            Radiates = true,
            Pull = new(0, -7),
            Drag = 2.2f,
            Spin = (-260, 260),
        },
        Debris.Pieces with { Pictures = [Art.Effects.Splinter], Bursts = [new(0, 3, 4)], Size = (0.05f, 0.09f), Colors = [Color.Hex("#8A9A3C")] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Ivy", Build),
        Hits = [new(AudioTag.IvyExplode, Tears)],
        GoalPicture = Art.Shared.IvyGoal,
    };

    /// <summary>Lets it grow as fits its cell: at the upper end of the board it hangs over the edge.</summary>
    public static void Dress(IvyItem ivy, Cell cell)
    {
        (ivy.Vines.Picture, ivy.Leaves.Picture, var top) = Looks[(cell.X + cell.Y) % Looks.Length];
        ivy.Top.Picture = cell.JustAboveCell is null ? top : null;
        ivy.Picture.LocalScale = new(Chance.Looks.Value > 0.5f ? -1 : 1, 1, 1);
    }

    private static SceneObject Build()
    {
        var (vines, leaves, top) = (new Sprite { Order = 1 }, new Sprite { Order = 2 }, new Sprite { Order = 3 });
        return new IvyItem
        {
            Vines = vines,
            Leaves = leaves,
            Top = top,
            Picture =
            {
                new SceneObject("Shadow") { new Sprite(Art.Items.IvyShadow) { Alpha = 0.5f } },
                new SceneObject("Vines", part: Vines) { vines },
                new SceneObject("Leaves", part: Leaves) { leaves },
                new SceneObject("Top", part: Top) { top },
            },
        }.Build();
    }

    private static Clip Shake(string name, float angle) => new(name, 0.45f)
    {
        { Leaves, Moves.Angle, (0, 0), (0.07f, angle, Ease.OutQuad), (0.17f, -0.7f * angle), (0.28f, 0.4f * angle), (0.37f, -0.15f * angle), (0.45f, 0) },
        { Leaves, Moves.Scale, (0, 1), (0.07f, 1.07f, Ease.OutQuad), (0.2f, 0.98f), (0.45f, 1) },
        { Vines, Moves.Angle, (0, 0), (0.1f, -0.3f * angle), (0.24f, 0.25f * angle), (0.45f, 0) },
        { Top, Moves.Angle, (0, 0), (0.09f, 0.5f * angle), (0.22f, -0.3f * angle), (0.45f, 0) },
    };

    [Showcase("Ivy")]
    private static void Show(IItemStage stage) => stage.Show(
        new CellMetaData { TiledObject = new() { Id = (int)TiledEditorId.Group1 }, CellItemId = (int)TiledEditorId.IvyItem }, ("ivygoal", 12), "oxxxxo", "oxxooo", "oooxxo", "oooooo");
}
