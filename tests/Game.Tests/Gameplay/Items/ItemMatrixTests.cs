using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>What each kind answers to the questions of the board while nothing has hit it yet. One row a kind.</summary>
public class ItemMatrixTests
{
    private const string Colors = "yrbgpo";

    [Theory]
    [InlineData(TiledEditorId.SolidColor3, "falls, no groups, 10 points, shuffles, flies to its goal, takes shadows")]
    [InlineData(TiledEditorId.Balloon, "falls, all groups, 500 points, casts shadows")]
    [InlineData(TiledEditorId.BalloonGenerator1, "stays, all groups, -1 layers, 0 points")]
    [InlineData(TiledEditorId.BarrelItem, "falls, all groups, 3 layers, 0 points, casts shadows")]
    [InlineData(TiledEditorId.BlasterRedUp, "stays, no groups, 0 points, no special items, no disco balls, no boosters, no hammer, casts shadows", "+direction:1+matchtype:1+capacity:2")]
    [InlineData(TiledEditorId.Billboard, "stays, all groups, 500 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.BirdHouse, "stays, all groups, 0 layers, 500 points, casts shadows")]
    [InlineData(TiledEditorId.CanToss, "stays, all groups, 5 layers, 250 points")]
    [InlineData(TiledEditorId.CoconutItem, "falls, no groups, 2 layers, 1000 points, casts shadows")]
    [InlineData(TiledEditorId.ColoredBallon3, "falls, b groups, 500 points, no taps, no disco balls, casts shadows")]
    [InlineData(TiledEditorId.ColorCrateRed0, "stays, r groups, 500 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.ColorCrateOrange2, "stays, o groups, 3 layers, 500 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.Crate, "stays, all groups, 500 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.CrateLayer2, "stays, all groups, 3 layers, 500 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.DiamondClose, "falls, no groups, -1 layers, 500 points, flies to its goal, takes shadows")]
    [InlineData(TiledEditorId.DiamondOpen, "falls, all groups, 500 points, flies to its goal, takes shadows")]
    [InlineData(TiledEditorId.Duck3, "falls, no groups, 2500 points, no taps, no special items, no boosters, no hammer, flies to its goal, casts shadows")]
    [InlineData(TiledEditorId.EasterEgg, "falls, all groups, 2 layers, 500 points, casts shadows")]
    [InlineData(TiledEditorId.FireworksItem, "falls, all groups, 2 layers, 0 points, casts shadows")]
    [InlineData(TiledEditorId.Fish1, "stays, all groups, 0 layers, 0 points")]
    [InlineData(TiledEditorId.Frame, "stays, all groups, 0 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.GiantDuck, "stays, no groups, 10000 points, no taps, no special items, no boosters, no hammer, flies to its goal, casts shadows")]
    [InlineData(TiledEditorId.GiantPinata, "stays, no groups, 3 layers, 5000 points, takes shadows")]
    [InlineData(TiledEditorId.GiftItem, "stays, all groups, 2 layers, 500 points, takes shadows")]
    [InlineData(TiledEditorId.HanoiItem, "stays, all groups, 4 layers, 500 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.Honey, "falls, all groups, 2 layers, 500 points, casts shadows, takes shadows")]
    [InlineData(TiledEditorId.Jelly, "stays, all groups, 500 points, takes shadows")]
    [InlineData(TiledEditorId.LightBulb, "falls, all groups, 2 layers, 500 points, casts shadows")]
    [InlineData(TiledEditorId.MagicHat, "stays, all groups, 0 layers, 500 points, no taps, casts shadows")]
    [InlineData(TiledEditorId.MetalCrate, "stays, no groups, 1000 points, takes shadows")]
    [InlineData(TiledEditorId.MoleItem, "stays, all groups, 2 layers, 500 points")]
    [InlineData(TiledEditorId.Oyster, "falls, all groups, 2 layers, 500 points, casts shadows")]
    [InlineData(TiledEditorId.PenguinItem, "falls, all groups, 4 layers, 500 points, flies to its goal")]
    [InlineData(TiledEditorId.Pinata, "falls, no groups, 1000 points, casts shadows")]
    [InlineData(TiledEditorId.PotionGreen, "falls, g groups, 500 points, casts shadows")]
    [InlineData(TiledEditorId.Soap, "falls, all groups, 500 points, casts shadows")]
    [InlineData(TiledEditorId.Soda4, "stays, yrbg groups, 4 layers, 1000 points")]
    [InlineData(TiledEditorId.Soda5, "stays, yrbgp groups, 5 layers, 1000 points")]
    [InlineData(TiledEditorId.ColoredSodaGreen, "stays, g groups, 4 layers, 1000 points")]
    [InlineData(TiledEditorId.Stone, "stays, all groups, 5 layers, 500 points, no taps, takes shadows")]
    [InlineData(TiledEditorId.UfoItem, "falls, no groups, 2500 points, no taps, no special items, no boosters, no hammer, flies to its goal, casts shadows")]
    [InlineData(TiledEditorId.VasePurple, "falls, p groups, 2 layers, 500 points, no taps, no disco balls, casts shadows")]
    [InlineData(TiledEditorId.Empty, "stays, no groups, 0 points, no taps, no special items, no disco balls, no boosters, no hammer, takes shadows", "+wall:a+matchtype:1+capacity:2")]
    [InlineData(TiledEditorId.WaterMelon, "falls, all groups, 3 layers, 500 points, casts shadows")]
    public void Answers(TiledEditorId tile, string expected, string properties = "")
    {
        var isLarge = ItemKinds.Of(tile).Size > 1;
        using var game = Boards.Play(isLarge ? "y--/yi-/yyy" : "yyy/yiy/yyy", tiles: $"i={tile}{properties}", fills: "yellow green");
        game.Act(level =>
        {
            var item = level.CurrentGrid[1, 1].CurrentItem!;
            var type = tile switch { TiledEditorId.ColoredSodaGreen => ItemType.Soda, TiledEditorId.Empty => ItemType.Wall, _ => tile.AsItemType() };
            Assert.Equal(type, item.GetItemType());
            Assert.Equal(expected, string.Join(", ", Describe(item)));
            // all its cells answer alike; only what nothing can hit is paid for once
            foreach (var part in level.CurrentGrid.WalkOnExistings().Select(static cell => cell.CurrentItem).OfType<StandInItem>())
                Assert.Equal(expected.Replace("10000", "0", StringComparison.Ordinal), string.Join(", ", Describe(part)));
            return true;
        });
    }

    /// <summary>A kind that is missing among the resources would leave holes in the boards of its levels.</summary>
    [Fact]
    public void Every_kind_has_its_look() => Assert.All(Enum.GetValues<TiledEditorId>().Select(ItemKinds.Of).Where(static kind => kind.Tiles.Length > 0), static kind =>
    {
        var resources = ItemResourcesManager.GetResources(kind.Type);
        Assert.NotNull(resources?.Template);
        if (kind.Goals.Length > 0 && !kind.Type.IsCube()) Assert.NotNull(resources.GoalPicture);
    });

    private static IEnumerable<string> Describe(Item item)
    {
        var groups = string.Concat(Colors.Where((_, color) => item.CanExplodeDueToExplodeInNeigbour((MatchType)color)));
        yield return item.CanFall() ? "falls" : "stays";
        yield return (groups == Colors ? "all" : groups == "" ? "no" : groups) + " groups";
        if (item.GetLayerCount() != 1) yield return item.GetLayerCount() + " layers";
        yield return item.GetScore() + " points";
        if (item.CanShuffle()) yield return "shuffles";
        if (!item.CanBeTapped()) yield return "no taps";
        if (!item.CanBeExplodedBySpecialItem()) yield return "no special items";
        if (!item.CanBeEffectedByDiscoBall()) yield return "no disco balls";
        if (!item.CanBeExplodedByBooster()) yield return "no boosters";
        if (!item.BoosterHammerCanBeUsed()) yield return "no hammer";
        if (item.CanBeCollectedWithAnimation()) yield return "flies to its goal";
        if (item.CanCastShadow()) yield return "casts shadows";
        if (item.CanShadowDrop()) yield return "takes shadows";
    }
}
