namespace Lumo.Levels;

/// <summary>What level files call the goals, and in which order the top panel shows them.</summary>
public static class GoalKeys
{
    public const int LastOrder = 100;

    /// <summary>The collected item and the place among the goals; None for a key that nobody knows. Case doesn't matter.</summary>
    public static (ItemType Type, int Order) Find(string? key) => key?.ToLowerInvariant() switch
    {
        "yellowcubegoal" => (ItemType.SolidColor1, LastOrder),
        "redcubegoal" => (ItemType.SolidColor2, LastOrder),
        "bluecubegoal" => (ItemType.SolidColor3, LastOrder),
        "greencubegoal" => (ItemType.SolidColor4, LastOrder),
        "purplecubegoal" => (ItemType.SolidColor5, LastOrder),
        "orangecubegoal" => (ItemType.SolidColor6, LastOrder),
        "giantduckgoal" => (ItemType.GiantDuck, 1),
        "giantpinatagoal" => (ItemType.GiantPinata, 1),
        "duckgoal" => (ItemType.Duck, 5),
        "bubblegoal" => (ItemType.Bubble, 10),
        "balloongoal" => (ItemType.Balloon, 50),
        "pumpkingoal" or "watermelongoal" => (ItemType.WaterMelon, 50),
        "carrotgoal" => (ItemType.Carrot, 50),
        "coloredballoongoal" or "colorballoongoal" => (ItemType.ColoredBalloon, 50),
        "lightbulbgoal" => (ItemType.LightBulb, 50),
        "jellygoal" => (ItemType.Jelly, 50),
        "pinatagoal" => (ItemType.Pinata, 50),
        "cangoal" => (ItemType.CanToss, 50),
        "easteregggoal" => (ItemType.EasterEgg, 50),
        "oystergoal" => (ItemType.Oyster, 50),
        "sodagoal" => (ItemType.Soda, 50),
        "metalcrategoal" => (ItemType.MetalCrate, 50),
        "honeygoal" => (ItemType.Honey, 50),
        "diamondgoal" => (ItemType.Diamond, 50),
        "shelfgoal" or "billboardgoal" => (ItemType.Billboard, 50),
        "soapgoal" => (ItemType.Soap, 50),
        "molegoal" => (ItemType.Mole, 50),
        "penguingoal" => (ItemType.Penguin, 50),
        "toastergoal" or "birdgoal" => (ItemType.Bird, 50),
        "potiongoal" => (ItemType.Potion, 50),
        "stonegoal" => (ItemType.Stone, 50),
        "ufogoal" => (ItemType.Ufo, 50),
        "hanoigoal" => (ItemType.Hanoi, 50),
        "giftgoal" => (ItemType.Gift, 50),
        "coconutgoal" => (ItemType.Coconut, 50),
        "ivygoal" => (ItemType.Ivy, 50),
        "vasegoal" => (ItemType.Vase, 50),
        "coloredcrategoal" or "colorcrategoal" => (ItemType.ColoredCrate, 55),
        "crategoal" => (ItemType.Crate, 56),
        "framegoal" => (ItemType.Cage, 56),
        _ => (ItemType.None, LastOrder),
    };
}
