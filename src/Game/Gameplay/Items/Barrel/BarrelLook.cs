namespace Lumo.Game.Gameplay;

/// <summary>What a barrel looks like, and how it breaks open.</summary>
public static class BarrelLook
{
    private static readonly Color Wood = Color.Hex("#E8A570"), DarkWood = Color.Hex("#B5754A");

    private static readonly Clip Cracks = new("Barrel2-1", 0.42f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.8f), (0.1f, 1.1f), (0.2f, 0.95f), (0.3f, 1.02f), (0.42f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.06f, 7), (0.17f, -6), (0.28f, 3), (0.42f, 0) },
    };

    private static readonly ParticleRecipe Staves = Debris.Pieces with { Pictures = [Art.Items.BarrelStave], Size = (0.42f, 0.58f) };
    private static readonly ParticleRecipe Splinters = CrateLook.Splinters with { Colors = [Wood, DarkWood] };

    private static readonly Template Chips = Debris.Effect("BarrelChips", Debris.Puff with { Bursts = [new(0, 3, 3)], Colors = [Wood] }, Splinters);

    private static readonly Template Bursts = Debris.Effect("BarrelBursts",
        Debris.Light with { Size = 3 },
        Debris.Puff with { Colors = [Wood] },
        Splinters with { Bursts = [new(0, 12, 14)] },
        Staves with { Bursts = [new(0, 7, 8)] },
        Debris.Pieces with { Pictures = [Art.Items.BarrelHoop], Bursts = [new(0, 2, 2)], Size = (0.2f, 0.24f) },
        Debris.Sparkles);

    public static readonly ItemResources Resources = new()
    {
        Template = new("Barrel", static () => new BarrelItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new Sprite() },
        }.Build()),
        Sprites = [Art.Items.Barrel1, Art.Items.Barrel2, Art.Items.Barrel3],
        Hits = [new(AudioTag.ItemBarrelExplode, Bursts), new(AudioTag.ItemBarrelTransform, Chips) { Clip = Cracks }],
    };

    [Showcase("Barrel")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.BarrelItem, TiledEditorId.BarrelItem, TiledEditorId.BarrelItem);
}
