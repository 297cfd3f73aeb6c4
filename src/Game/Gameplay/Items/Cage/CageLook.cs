namespace Lumo.Game.Gameplay;

/// <summary>What cages look like, and how they spring open.</summary>
public static class CageLook
{
    private const int FrontOrder = 2;

    private static readonly Color Steel = Color.Hex("#C3CBEF"), Gold = Color.Hex("#FFC23D");

    /// <summary>Where the item inside is drawn: between the back and the bars.</summary>
    public static readonly Sorting Inside = new(Layers.Default, 1);

    private static readonly Template Opens = Debris.Effect("CageOpens",
        Debris.Light with { Colors = [Steel] },
        Debris.Puff with { Bursts = [new(0, 3, 4)], Colors = [Steel] },
        Debris.Pieces with { Pictures = [Art.Effects.Splinter], Bursts = [new(0, 6, 7)], Size = (0.1f, 0.16f), Speed = (3, 6), Colors = [Steel, Color.Hex("#8F99CC")] },
        Debris.Pieces with { Pictures = [Art.Effects.Chip2], Bursts = [new(0, 2, 2)], Size = (0.16f, 0.22f), Colors = [Gold] },
        Debris.Sparkles with { Colors = [Color.White, Gold] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Cage", static () => new CageItem
        {
            Picture =
            {
                new SceneObject("Back") { new Sprite(Art.Items.CageBack) },
                new SceneObject("Bars") { new Sprite(Art.Items.Cage) { Order = FrontOrder } },
            },
        }.Build()),
        Hits = [new(AudioTag.ItemFrame, Opens)],
        GoalPicture = Art.Shared.Frame,
    };

    [Showcase("Cage")]
    private static void Show(IItemStage stage) => stage.Show(
        new CellMetaData { TiledObject = new() { Id = (int)TiledEditorId.Group1, Properties = { new() { Key = "frame", Value = "1" } } } },
        ("framegoal", 9), "ooooo", "oxxxo", "oxoxo", "ooooo");
}
