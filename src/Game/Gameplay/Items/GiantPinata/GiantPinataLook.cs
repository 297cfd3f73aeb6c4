namespace Lumo.Game.Gameplay;

/// <summary>What the giant pinata looks like: a donkey that staggers away from each hit and loses sweets on that side.</summary>
public static class GiantPinataLook
{
    private const float Foot = 0.94f;

    private static readonly Part Donkey = new("Donkey");

    private static readonly Reaction
        FromLeft = Hit("Right", angle: -11, flies: 20),
        FromRight = Hit("Left", angle: 11, flies: 160),
        FromBelow = Hit("Up", angle: 5, flies: 90),
        FromAbove = Hit("Down", angle: -5, flies: 270);

    private static readonly Template Bursts = Debris.Effect("GiantPinataBursts",
        Debris.Light with { Colors = [Color.Hex("#FFE27A")], Size = 5.5f, Life = 0.28f },
        Debris.Wave with { Colors = [Color.Hex("#FFB3D1")], Size = 5, Life = 0.4f },
        Debris.Puff with { Bursts = [new(0, 9, 11)], Size = (1, 1.6f), Speed = (1.5f, 4), Area = new(0.6f) },
        PinataLook.Confetti with { Bursts = [new(0, 60, 66)], Speed = (4, 12), Size = (0.12f, 0.26f), Life = (0.9f, 1.6f), Area = new(0.7f) },
        PinataLook.Confetti with { Pictures = [Art.Effects.Streamer, Art.Effects.Streamer2], Bursts = [new(0, 12, 14)], Speed = (4, 10), Size = (0.35f, 0.6f), Life = (0.9f, 1.5f) },
        PinataLook.Sweets with { Bursts = [new(0, 20, 22)], Speed = (4, 9), Size = (0.3f, 0.48f), Life = (0.9f, 1.3f), Area = new(0.7f) },
        Debris.Sparkles with { Bursts = [new(0, 14, 16)], Speed = (2, 7), Size = (0.25f, 0.6f), Area = new(0.8f) });

    public static readonly ItemResources Resources = new()
    {
        Template = new("GiantPinata", static () => new GiantPinataItem
        {
            Picture =
            {
                new SceneObject("Donkey", at: new(0, -Foot), part: Donkey) { new SceneObject("Paper", at: new(0, Foot)) { new Sprite { Order = 1 } } },
                new SceneObject("Stage") { new Sprite(Art.Items.GiantPinataStage) },
            },
        }.Build()),
        Sprites = [Art.Items.GiantPinata2, Art.Items.GiantPinata1, Art.Items.GiantPinata],
        Hits = [new(AudioTag.ItemGiantPinata_3, Bursts)],
        GoalPicture = Art.Items.GiantPinata,
    };

    /// <summary>What a hit from a side shows.</summary>
    public static Reaction HitFrom(Direction side) => side switch
    {
        Direction.Left or Direction.LeftUp or Direction.LeftDown => FromLeft,
        Direction.Up => FromAbove,
        Direction.Down => FromBelow,
        _ => FromRight,
    };

    /// <param name="way">The side that the donkey is pushed to.</param>
    /// <param name="angle">How far it leans.</param>
    /// <param name="flies">Direction of what flies off.</param>
    private static Reaction Hit(string way, float angle, float flies) => new(AudioTag.ItemGiantPinata_1_2, Debris.Effect("GiantPinataHit" + way,
        Debris.Light with { Size = 3, Life = 0.16f, Colors = [Color.Hex("#FFE9A8")] },
        Debris.Puff with { Bursts = [new(0, 4, 5)], Direction = flies, Spread = 50, Speed = (1.5f, 4), Size = (0.7f, 1.1f), Area = new(0.5f) },
        PinataLook.Confetti with { Bursts = [new(0, 26, 30)], Radiates = false, Direction = flies, Spread = 45, Speed = (4, 10), Area = new(0.6f) },
        PinataLook.Sweets with { Bursts = [new(0, 5, 6)], Direction = flies, Spread = 35, Speed = (4, 7.5f), Size = (0.28f, 0.42f), Area = new(0.5f) }))
    {
        Clip = new Clip("GiantPinataHit" + way, 0.62f)
        {
            { Donkey, Moves.Angle, (0, 0), (0.07f, angle, Ease.OutQuad), (0.2f, -0.6f * angle), (0.34f, 0.35f * angle), (0.48f, -0.15f * angle), (0.62f, 0) },
            { Donkey, Moves.ScaleY, (0, 0.88f), (0.1f, 1.08f), (0.22f, 0.96f), (0.34f, 1.02f), (0.46f, 1) },
            { Donkey, Moves.ScaleX, (0, 1.1f), (0.1f, 0.95f), (0.22f, 1.03f), (0.34f, 0.99f), (0.46f, 1) },
        },
    };
}
