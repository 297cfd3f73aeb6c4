namespace Lumo.Game.Gameplay;

/// <summary>What the small pinata looks like, and how it bursts.</summary>
public static class PinataLook
{
    private static readonly Color[] Paper = [Color.Hex("#FF6F9F"), Color.Hex("#FFC93C"), Color.Hex("#27B8B0"), Color.Hex("#9B7BF0"), Color.Hex("#FF8A3C")];

    /// <summary>Paper that flutters down.</summary>
    public static readonly ParticleRecipe Confetti = Debris.Bits with
    {
        Pictures = [Art.Effects.Confetti1, Art.Effects.Confetti2, Art.Effects.Confetti3, Art.Effects.Confetti4],
        Bursts = [new(0, 20, 24)],
        Life = (0.6f, 1),
        Speed = (3, 7.5f),
        Size = (0.1f, 0.2f),
        Pull = new(0, -7),
        Drag = 2.6f,
        Colors = Paper,
    };

    public static readonly ParticleRecipe Sweets = Debris.Pieces with
    {
        Pictures = [Art.Items.Candy1, Art.Items.Candy2, Art.Items.Candy3],
        Bursts = [new(0, 6, 7)],
        Life = (0.7f, 0.95f),
        Size = (0.24f, 0.34f),
        Spread = 100,
    };

    private static readonly Template Bursts = Debris.Effect("PinataBursts",
        Debris.Light with { Colors = [Paper[1]], Size = 2.6f }, Debris.Puff, Confetti, Sweets, Debris.Sparkles);

    public static readonly ItemResources Resources = new()
    {
        Template = new("Pinata", static () => new PinataItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new Sprite(Art.Items.Pinata) },
        }.Build()),
        Hits = [new(AudioTag.ItemPinata, Bursts)],
        GoalPicture = Art.Items.Pinata,
    };
}
