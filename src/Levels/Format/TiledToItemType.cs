namespace Lumo.Levels;

/// <summary>What the tiles of a level file stand for.</summary>
public static class TiledToItemType
{
    /// <summary>The kind of item that a tile gives; None for an empty cell and for tiles that are no items.</summary>
    public static ItemType AsItemType(this TiledEditorId tile) => tile switch
    {
        >= TiledEditorId.SolidColor1 and <= TiledEditorId.SolidColor6 => ItemType.SolidColor1 + (tile - TiledEditorId.SolidColor1),
        >= TiledEditorId.VaseYellow and <= TiledEditorId.VaseOrange => ItemType.Vase,
        >= TiledEditorId.Duck1 and <= TiledEditorId.Duck5 => ItemType.Duck,
        TiledEditorId.Frame => ItemType.Cage,
        TiledEditorId.GiftItem => ItemType.Gift,
        TiledEditorId.HanoiItem => ItemType.Hanoi,
        TiledEditorId.UfoItem => ItemType.Ufo,
        TiledEditorId.BirdHouse => ItemType.BirdHouse,
        >= TiledEditorId.PotionYellow and <= TiledEditorId.PotionOrange => ItemType.Potion,
        TiledEditorId.Pinata => ItemType.Pinata,
        TiledEditorId.Balloon => ItemType.Balloon,
        TiledEditorId.LightBulb => ItemType.LightBulb,
        TiledEditorId.Crate or TiledEditorId.CrateLayer1 or TiledEditorId.CrateLayer2 => ItemType.Crate,
        TiledEditorId.IvyItem => ItemType.Ivy,
        TiledEditorId.CanToss => ItemType.CanToss,
        TiledEditorId.EasterEgg => ItemType.EasterEgg,
        TiledEditorId.GiantPinata => ItemType.GiantPinata,
        TiledEditorId.BalloonGenerator1 or TiledEditorId.BalloonGenerator2 => ItemType.BalloonGenerator,
        TiledEditorId.Soap => ItemType.Soap,
        TiledEditorId.MoleItem => ItemType.Mole,
        TiledEditorId.PenguinItem => ItemType.Penguin,
        TiledEditorId.BarrelItem => ItemType.Barrel,
        TiledEditorId.CoconutItem => ItemType.Coconut,
        TiledEditorId.RocketHorizantal or TiledEditorId.RocketVertical => ItemType.Rocket,
        TiledEditorId.Bomb => ItemType.Bomb,
        >= TiledEditorId.DiscoBallColor1 and <= TiledEditorId.DiscoBallColor6 => ItemType.DiscoBall,
        TiledEditorId.Oyster => ItemType.Oyster,
        TiledEditorId.WaterMelon => ItemType.WaterMelon,
        TiledEditorId.MetalCrate => ItemType.MetalCrate,
        TiledEditorId.Fish1 or TiledEditorId.Fish2 => ItemType.Fish,
        TiledEditorId.Honey => ItemType.Honey,
        TiledEditorId.DiamondOpen or TiledEditorId.DiamondClose => ItemType.Diamond,
        TiledEditorId.Billboard => ItemType.Billboard,
        TiledEditorId.Stone => ItemType.Stone,
        TiledEditorId.FireworksItem => ItemType.Fireworks,
        TiledEditorId.MagicHat => ItemType.MagicHat,
        >= TiledEditorId.ColoredBallon1 and <= TiledEditorId.ColoredBallon6 => ItemType.ColoredBalloon,
        >= TiledEditorId.ColorCrateYellow0 and <= TiledEditorId.ColorCrateRed2 => ItemType.ColoredCrate,
        >= TiledEditorId.ColorCrateBlue0 and <= TiledEditorId.ColorCrateOrange2 => ItemType.ColoredCrate,
        TiledEditorId.GiantDuck => ItemType.GiantDuck,
        TiledEditorId.Jelly => ItemType.Jelly,
        TiledEditorId.Soda4 or TiledEditorId.Soda5 => ItemType.Soda,
        TiledEditorId.ColoredSodaYellow or TiledEditorId.ColoredSodaRed or TiledEditorId.ColoredSodaBlue
            or TiledEditorId.ColoredSodaGreen or TiledEditorId.ColoredSodaPurple => ItemType.ColoredSoda,
        _ when tile.IsBlaster() => ItemType.Voverez,
        _ => ItemType.None,
    };

    /// <summary>The colour of a cube; None for everything else.</summary>
    public static MatchType AsMatchType(this ItemType type) =>
        type.IsCube() ? MatchType.Yellow + (type - ItemType.SolidColor1) : MatchType.None;

    public static bool IsCube(this ItemType type) => type is >= ItemType.SolidColor1 and <= ItemType.SolidColor6;

    /// <summary>The group that a tile draws its item from; None for all that are no group tiles.</summary>
    public static GroupId AsGroupId(this TiledEditorId tile) =>
        tile is >= TiledEditorId.Group1 and <= TiledEditorId.Group10 ? GroupId.Group1 + (tile - TiledEditorId.Group1) : GroupId.None;

    private static bool IsBlaster(this TiledEditorId tile) =>
        tile is >= TiledEditorId.BlasterYellowRight and <= TiledEditorId.BlasterOrangeLeft && Enum.IsDefined(tile);
}
