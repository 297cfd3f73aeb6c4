namespace Lumo.Game.Gameplay;

/// <summary>What crates look like, and how they break.</summary>
public static class CrateLook
{
    private static readonly Color Wood = Color.Hex("#FFCB92"), DarkWood = Color.Hex("#E0A066");

    /// <summary>Boards that break off, without a colour of their own.</summary>
    public static readonly ParticleRecipe Boards = Debris.Pieces with
    {
        Pictures = [Art.Items.CrateBoard1, Art.Items.CrateBoard2, Art.Items.CrateBoard3],
        Size = (0.17f, 0.27f),
    };

    public static readonly ParticleRecipe Splinters = Debris.Bits with { Pictures = [Art.Effects.Splinter], Size = (0.07f, 0.12f) };

    /// <summary>What flies when something made of wood on two by two cells breaks.</summary>
    public static readonly ParticleRecipe[] LargeBreak =
    [
        Debris.Light with { Size = 5, Life = 0.25f, Colors = [Color.Hex("#FFE3A0")] },
        Debris.Puff with { Bursts = [new(0, 9, 10)], Size = (0.9f, 1.5f), Speed = (1, 3.5f), Area = new(0.7f) },
        Boards with { Bursts = [new(0, 13, 15)], Speed = (3, 8), Size = (0.3f, 0.55f), Area = new(0.8f), Colors = [Wood, DarkWood] },
        Debris.Sparkles with { Bursts = [new(0, 11, 13)], Speed = (2, 6), Size = (0.25f, 0.5f), Area = new(0.8f) },
    ];

    private static readonly Template LosesBoards = Debris.Effect("CrateLosesBoards",
        Debris.Puff with { Bursts = [new(0, 3, 3)], Colors = [Wood] },
        Boards with { Bursts = [new(0, 3, 4)], Colors = [Wood, DarkWood] },
        Splinters with { Colors = [Wood, DarkWood] });

    private static readonly Template Breaks = Debris.Effect("CrateBreaks",
        Debris.Light with { Colors = [Wood] },
        Debris.Puff with { Colors = [Wood] },
        Boards with { Bursts = [new(0, 8, 9)], Colors = [Wood, Wood, DarkWood] },
        Splinters with { Bursts = [new(0, 12, 14)], Colors = [Wood, DarkWood] });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Crate", static () => new CrateItem { Picture = { new Sprite() } }.Build()),
        Sprites = [Art.Items.Crate1, Art.Items.Crate2, Art.Items.Crate3],
        Hits = [new(AudioTag.ItemCrate1, Breaks), new(AudioTag.ItemCrate23, LosesBoards)],
        GoalPicture = Art.Items.Crate1,
    };
}
