using static Lumo.Levels.TiledEditorId;

namespace Lumo.Levels;

/// <summary>All kinds of items that levels know, a row for each.</summary>
public static class ItemKinds
{
    private const int First = 1, Last = 100;

    /// <summary>Stands for all that is no item.</summary>
    private static readonly ItemKind Nothing = new(ItemType.None) { Order = Last };

    private static readonly ItemKind[] All =
    [
        new(ItemType.SolidColor1, SolidColor1) { Goals = ["yellowcubegoal"], Order = Last },
        new(ItemType.SolidColor2, SolidColor2) { Goals = ["redcubegoal"], Order = Last },
        new(ItemType.SolidColor3, SolidColor3) { Goals = ["bluecubegoal"], Order = Last },
        new(ItemType.SolidColor4, SolidColor4) { Goals = ["greencubegoal"], Order = Last },
        new(ItemType.SolidColor5, SolidColor5) { Goals = ["purplecubegoal"], Order = Last },
        new(ItemType.SolidColor6, SolidColor6) { Goals = ["orangecubegoal"], Order = Last },

        new(ItemType.Rocket, RocketHorizantal, RocketVertical) { FallsAs = FallingTile.None },
        new(ItemType.Bomb, TiledEditorId.Bomb),
        new(ItemType.DiscoBall, Run(DiscoBallColor1, DiscoBallColor6)) { TilesPerColor = 1 },

        new(ItemType.Balloon, Balloon) { Goals = ["balloongoal"] },
        new(ItemType.BalloonGenerator, BalloonGenerator1, BalloonGenerator2) { Gives = ItemType.Balloon, Pieces = 0, StaysForever = true },
        new(ItemType.Barrel, BarrelItem),
        new(ItemType.Billboard, Billboard) { Goals = ["billboardgoal", "shelfgoal"] },
        new(ItemType.Bird) { Goals = ["birdgoal", "toastergoal"] },
        new(ItemType.BirdHouse, BirdHouse) { Gives = ItemType.Bird, Pieces = 0 },
        new(ItemType.Bubble) { Goals = ["bubblegoal"], Order = 10 },
        new(ItemType.Cage, Frame) { Goals = ["framegoal"], Order = 56 },
        new(ItemType.CanToss, CanToss) { Goals = ["cangoal"], Size = 4, Pieces = 9 },
        new(ItemType.Carrot) { Goals = ["carrotgoal"] },
        new(ItemType.Coconut, CoconutItem) { Goals = ["coconutgoal"] },
        new(ItemType.ColoredBalloon, Run(ColoredBallon1, ColoredBallon6)) { Goals = ["coloredballoongoal", "colorballoongoal"], TilesPerColor = 1, NeedsItsColor = true, FallsAs = FallingTile.Any },
        new(ItemType.ColoredCrate, [.. Run(ColorCrateYellow0, ColorCrateRed2), .. Run(ColorCrateBlue0, ColorCrateOrange2)])
        {
            Goals = ["coloredcrategoal", "colorcrategoal"], Order = 55, TilesPerColor = 3, NeedsItsColor = true,
        },
        new(ItemType.ColoredSoda, ColoredSodaYellow, ColoredSodaRed, ColoredSodaBlue, ColoredSodaGreen, ColoredSodaPurple)
        {
            Size = 4, Gives = ItemType.Soda, Pieces = 4, TilesPerColor = 1, NeedsItsColor = true,
        },
        new(ItemType.Crate, Crate, CrateLayer1, CrateLayer2) { Goals = ["crategoal"], Order = 56 },
        new(ItemType.Diamond, DiamondOpen, DiamondClose) { Goals = ["diamondgoal"], FallsAs = FallingTile.None },
        new(ItemType.Duck, Run(Duck1, Duck5)) { Goals = ["duckgoal"], Order = 5, NeedsFloor = true, FallsAs = FallingTile.Any },
        new(ItemType.EasterEgg, EasterEgg) { Goals = ["easteregggoal"] },
        new(ItemType.Fireworks, FireworksItem),
        new(ItemType.Fish, Fish1, Fish2) { Gives = ItemType.Bubble, Pieces = 0, StaysForever = true },
        new(ItemType.GiantDuck, GiantDuck) { Goals = ["giantduckgoal"], Order = First, Size = 4, NeedsFloor = true },
        new(ItemType.GiantPinata, GiantPinata) { Goals = ["giantpinatagoal"], Order = First, Size = 4 },
        new(ItemType.Gift, GiftItem) { Goals = ["giftgoal"] },
        new(ItemType.Hanoi, HanoiItem) { Goals = ["hanoigoal"] },
        new(ItemType.Honey, Honey) { Goals = ["honeygoal"] },
        new(ItemType.Ivy, IvyItem) { Goals = ["ivygoal"] },
        new(ItemType.Jelly, Jelly) { Goals = ["jellygoal"] },
        new(ItemType.LightBulb, LightBulb) { Goals = ["lightbulbgoal"] },
        new(ItemType.MagicHat, MagicHat) { Gives = ItemType.Carrot, Pieces = 0, StaysForever = true },
        new(ItemType.MetalCrate, MetalCrate) { Goals = ["metalcrategoal"] },
        new(ItemType.Mole, MoleItem) { Goals = ["molegoal"] },
        new(ItemType.Oyster, Oyster) { Goals = ["oystergoal"] },
        new(ItemType.Penguin, PenguinItem) { Goals = ["penguingoal"] },
        new(ItemType.Pinata, Pinata) { Goals = ["pinatagoal"] },
        new(ItemType.Potion, Run(PotionYellow, PotionOrange)) { Goals = ["potiongoal"], TilesPerColor = 1, FallsAs = FallingTile.None },
        new(ItemType.Soap, Soap) { Goals = ["soapgoal"] },
        new(ItemType.Soda, Soda4) { Goals = ["sodagoal"], Size = 4, Pieces = 4 },
        new(ItemType.Soda, Soda5) { Size = 4, Pieces = 5 },
        new(ItemType.Stone, Stone) { Goals = ["stonegoal"] },
        new(ItemType.Ufo, UfoItem) { Goals = ["ufogoal"], NeedsFloor = true },
        new(ItemType.Vase, Run(VaseYellow, VaseOrange)) { Goals = ["vasegoal"], TilesPerColor = 1, NeedsItsColor = true },
        new(ItemType.Voverez, [.. Enum.GetValues<TiledEditorId>().Where(static tile => $"{tile}".StartsWith("Blaster", StringComparison.Ordinal))]) { Size = 2 },
        new(ItemType.Wall),
        new(ItemType.WaterMelon, WaterMelon) { Goals = ["watermelongoal", "pumpkingoal"] },
    ];

    private static readonly Dictionary<ItemType, ItemKind> ByType = All.DistinctBy(static kind => kind.Type).ToDictionary(static kind => kind.Type);

    private static readonly Dictionary<TiledEditorId, ItemKind> ByTile =
        All.SelectMany(static kind => kind.Tiles, static (kind, tile) => (kind, tile)).ToDictionary(static row => row.tile, static row => row.kind);

    private static readonly Dictionary<string, ItemKind> ByGoal =
        All.SelectMany(static kind => kind.Goals, static (kind, goal) => (kind, goal)).ToDictionary(static row => row.goal, static row => row.kind, StringComparer.OrdinalIgnoreCase);

    public static ItemKind Of(ItemType type) => ByType.GetValueOrDefault(type, Nothing);

    /// <summary>What a tile gives; a kind of type None for an empty cell and for tiles that are no items.</summary>
    public static ItemKind Of(TiledEditorId tile) => ByTile.GetValueOrDefault(tile, Nothing);

    /// <summary>What a goal collects; a kind of type None when nobody knows its key. Case doesn't matter.</summary>
    public static ItemKind OfGoal(string? key) => ByGoal.GetValueOrDefault(key ?? "", Nothing);

    private static TiledEditorId[] Run(TiledEditorId first, TiledEditorId last) => [.. Enumerable.Range((int)first, last - first + 1).Select(static id => (TiledEditorId)id)];
}
