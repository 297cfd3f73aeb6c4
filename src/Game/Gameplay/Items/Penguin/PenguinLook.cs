/*
 * Gives the penguin its four pictures and an effect for each hit. Both lists run backwards, from
 * the last layer to the first, as LayeredItem looks them up by the layers left.
 */
namespace Lumo.Game.Gameplay;

/// <summary>What the penguin in the ice looks like, and how the ice breaks.</summary>
public static class PenguinLook
{
    private static readonly ParticleRecipe Ice = Debris.Pieces with
    {
        Pictures = [Art.Items.IceChip1, Art.Items.IceChip2, Art.Items.IceChip3],
        Size = (0.14f, 0.32f),
    };

    private static readonly ParticleRecipe Snow = Debris.Puff with { Bursts = [new(0, 4, 5)], Colors = [Color.Hex("#DDF6FF")] };

    /// <summary>
    /// Mostly snow with two or three chips of ice, as the first hit only clears the snow; the later
    /// effects raise the count of chips.
    /// </summary>
    private static readonly Template LosesSnow = Debris.Effect("PenguinLosesSnow",
        Snow, Debris.Bits with { Pictures = [Art.Effects.Snow], Bursts = [new(0, 16, 18)], Size = (0.08f, 0.2f) }, Ice with { Bursts = [new(0, 2, 3)] });

    private static readonly Template LosesIce = Debris.Effect("PenguinLosesIce", Snow, Ice with { Bursts = [new(0, 8, 9)] }, Debris.Sparkles);

    private static readonly Template GetsFree = Debris.Effect("PenguinGetsFree",
        Debris.Light with { Colors = [Color.Hex("#9FE4FF")], Size = 2.8f }, Snow, Ice with { Bursts = [new(0, 13, 15)], Speed = (3, 6.5f) }, Debris.Sparkles);

    /// <summary>
    /// With four layers it starts at Sprites[3], PenguinIce. The first hit leaves three, so it
    /// shows Sprites[2], PenguinIce1, and plays Hits[3], LosesSnow. The next two play LosesIce, and
    /// the fourth plays Hits[0], GetsFree. The sprite is built empty, since UpdateView fills it
    /// when the item is created.
    /// </summary>
    public static readonly ItemResources Resources = new()
    {
        Template = new("Penguin", static () => new PenguinItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new Sprite() },
        }.Build()),
        Sprites = [Art.Items.PenguinIce3, Art.Items.PenguinIce2, Art.Items.PenguinIce1, Art.Items.PenguinIce],
        Hits =
        [
            new(AudioTag.ItemPenguinExplode, GetsFree),
            new(AudioTag.ItemPenguinTransform23, LosesIce),
            new(AudioTag.ItemPenguinTransform23, LosesIce),
            new(AudioTag.ItemPenguinTransform1, LosesSnow),
        ],
        GoalPicture = Art.Items.Penguin,
        Flight = new PenguinCollectStrategy(),
    };
}
