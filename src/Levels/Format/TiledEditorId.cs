namespace Lumo.Levels;

/// <summary>What the level files call the things that a cell can hold.</summary>
public enum TiledEditorId
{
    /// <summary>A hole in the board.</summary>
    None = 0,

    SolidColor1 = 1, SolidColor2, SolidColor3, SolidColor4, SolidColor5, SolidColor6,

    /// <summary>A cell that starts without an item.</summary>
    Empty = 9,

    /// <summary>In the leftmost column: rows above it wait to fall into the board.</summary>
    Seperator = 10,

    /// <summary>An item drawn from the item group of that number.</summary>
    Group1 = 21, Group2, Group3, Group4, Group5, Group6, Group7, Group8, Group9, Group10, Group11,

    VaseYellow = 35, VaseRed, VaseBlue, VaseGreen, VasePurple, VaseOrange,
    Duck1 = 41, Duck2, Duck3, Duck4, Duck5,
    Frame = 46, GiftItem = 47, HanoiItem = 48, UfoItem = 51, BirdHouse = 54,
    PotionYellow = 55, PotionRed, PotionBlue, PotionGreen, PotionPurple, PotionOrange,
    Bubble = 61, Pinata = 62, Balloon = 63, LightBulb = 64,
    Crate = 65, CrateLayer1, CrateLayer2,
    IvyItem = 68, CanToss = 69, EasterEgg = 71, GiantPinata = 72,
    BalloonGenerator1 = 74, BalloonGenerator2,
    Soap = 76, MoleItem = 77, PenguinItem = 78, BarrelItem = 79, CoconutItem = 80,
    RocketHorizantal = 81, RocketVertical, Bomb = 83,
    DiscoBallColor1 = 84, DiscoBallColor2, DiscoBallColor3, DiscoBallColor4, DiscoBallColor5, DiscoBallColor6,
    Oyster = 90, WaterMelon = 91, MetalCrate = 92,
    Fish1 = 93, Fish2,
    Honey = 95,
    DiamondOpen = 96, DiamondClose,
    Billboard = 98, Stone = 99, FireworksItem = 100, MagicHat = 103,
    ColoredBallon1 = 104, ColoredBallon2, ColoredBallon3, ColoredBallon4, ColoredBallon5, ColoredBallon6,
    ColorCrateYellow0 = 110, ColorCrateYellow1, ColorCrateYellow2, ColorCrateRed0, ColorCrateRed1, ColorCrateRed2,
    GiantDuck = 121, Jelly = 123,
    ColorCrateBlue0 = 124, ColorCrateBlue1, ColorCrateBlue2, ColorCrateGreen0, ColorCrateGreen1, ColorCrateGreen2,
    ColorCratePurple0 = 130, ColorCratePurple1, ColorCratePurple2, ColorCrateOrange0, ColorCrateOrange1, ColorCrateOrange2,
    Soda4 = 136, Soda5 = 138,
    ColoredSodaYellow = 161, ColoredSodaRed = 163, ColoredSodaBlue = 165, ColoredSodaGreen = 167, ColoredSodaPurple = 169,
    BlasterYellowRight = 153, BlasterRedRight = 157, BlasterBlueRight = 183,
    BlasterGreenRight = 187, BlasterPurpleRight = 191, BlasterOrangeRight = 195,
    BlasterYellowUp = 171, BlasterYellowDown, BlasterYellowLeft,
    BlasterRedUp = 175, BlasterRedDown, BlasterRedLeft,
    BlasterBlueUp = 201, BlasterBlueDown, BlasterBlueLeft,
    BlasterGreenUp = 205, BlasterGreenDown, BlasterGreenLeft,
    BlasterPurpleUp = 209, BlasterPurpleDown, BlasterPurpleLeft,
    BlasterOrangeUp = 213, BlasterOrangeDown, BlasterOrangeLeft,
    WallYellow = 221, WallRed, WallBlue, WallGreen, WallPurple, WallOrange,
}
