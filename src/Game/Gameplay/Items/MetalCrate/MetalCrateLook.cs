/*
 * Builds the crate's picture and its one burst. The crate has a single layer, the default of
 * LayeredItem, so the first hit that gets through removes it and only the first entry of Hits is
 * played.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What a metal crate looks like, and how it bursts.</summary>
public static class MetalCrateLook
{
    private static readonly Color Steel = Color.Hex("#B9C2EE");

    private static readonly Template Bursts = Debris.Effect("MetalCrateBursts",
        Debris.Light,
        Debris.Puff with { Colors = [Steel] },
        Debris.Pieces with { Pictures = [Art.Items.MetalPlate], Bursts = [new(0, 7, 8)], Size = (0.26f, 0.4f) },
        Debris.Bits with { Pictures = [Art.Effects.GearNut], Bursts = [new(0, 6, 7)], Size = (0.14f, 0.2f), Colors = [Steel, Color.Hex("#FFD25A")] },
        Debris.Bits with { Pictures = [Art.Effects.Spark], Size = (0.25f, 0.45f), Speed = (5, 10), Life = (0.2f, 0.35f), Colors = [Color.Hex("#FFE9A0")], Points = true });

    /// <summary>
    /// It stands below Bursts because Hits reads that field at once, and static fields are set in
    /// the order of the text.
    /// </summary>
    public static readonly ItemResources Resources = new()
    {
        Template = new("MetalCrate", static () => new MetalCrateItem { Picture = { new Sprite(Art.Items.MetalCrate) } }.Build()),
        Hits = [new(AudioTag.ItemMetalCrate, Bursts)],
        GoalPicture = Art.Items.MetalCrate,
    };
}
