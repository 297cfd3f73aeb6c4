namespace Lumo.Levels;

/// <summary>The kinds of things on the board and on the way to a goal.</summary>
public enum ItemType
{
    None, Seperator, ColoredBalloon,
    RocketAndBomb, DiscoBallAndBomb, DiscoBallAndRocket, DoubleDiscoBall, DoubleBomb, DoubleRocket,
    Bomb, Rocket, DiscoBall,
    SolidColor1, SolidColor2, SolidColor3, SolidColor4, SolidColor5, SolidColor6,
    Duck, Balloon, Pinata, LightBulb, Crate, ColoredCrate, Bubble, GiantDuck, EasterEgg, MagicHat, Carrot, Jelly,
    CanToss, Cage, GiantPinata, Oyster, Soda, WaterMelon, MetalCrate, Fish, BalloonGenerator, Honey, Diamond, Billboard,
    ColoredSoda, Voverez, Soap, Mole, Penguin, BirdHouse, Bird, Potion, Barrel, Wall, Stone, Ufo, Hanoi, Gift, Coconut,
    Ivy, Fireworks, Vase,
}
