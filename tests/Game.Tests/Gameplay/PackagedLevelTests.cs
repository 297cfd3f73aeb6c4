using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay;

/// <summary>The first levels teach by things that stand in certain cells, whatever chance makes of the rest.</summary>
public class PackagedLevelTests
{
    private const int MostLevels = 1800;

    [Theory]
    [InlineData(1, 3, 3, null)]
    [InlineData(2, 3, 4, ItemType.Rocket)]
    [InlineData(3, 4, 4, ItemType.Bomb)]
    [InlineData(4, 4, 4, ItemType.DiscoBall)]
    [InlineData(5, 4, 4, null)]
    [InlineData(15, 3, 3, null)]
    public void Lessons_work(int number, int x, int y, ItemType? leaves)
    {
        for (var seed = 1ul; seed <= 20; seed++)
        {
            using var game = new LevelGame(Read(number), number, seed);
            var tapped = game.Level.CurrentGrid[x, y];
            Assert.Equal(number == 5, tapped.CurrentItem is SpecialItem { ShowsComboHint: true });
            Assert.True(game.Tap(x, y));
            if (leaves != null) Assert.Equal(leaves, tapped.CurrentItem!.GetItemType());
            if (number == 2) Assert.IsType<VerticalRocketItem>(tapped.CurrentItem);
            if (number == 1) Assert.Equal(20, game.Score);
            Assert.False(tapped.HasBubble);
            Assert.Equal(GameState.Playing, game.State);
        }
    }

    /// <summary>What a lesson points at stays, however many special items the player brings along.</summary>
    [Theory]
    [InlineData(10, 1)]
    [InlineData(15, 25)]
    public void Lessons_keep_their_cells(int number, int kept)
    {
        using var game = new LevelGame(Read(number), number, seed: 1);
        game.Act(static level =>
        {
            PreLevelItems.Place(level, [], [.. Enumerable.Repeat(ItemType.Bomb, 81)]);
            return true;
        });
        var cubes = game.Level.CurrentGrid.WalkOnExistings().Where(static cell => cell.CurrentItem is SolidColorItem).ToList();
        Assert.Equal(kept, cubes.Count);
        Assert.All(cubes, cell => Assert.True(Lessons.Needs(number, cell)));
    }

    [Fact]
    public void All_levels_can_be_played()
    {
        Parallel.ForEach(Numbers, static number =>
        {
            var level = Read(number);
            // the stars of a draft, which nobody has tuned
            Assert.NotEqual([1, 2, 3], level.Stars);
            using var game = new LevelGame(level, number, seed: 1);
            Assert.True(game.TapAs(new Bot(1)));
            Boards.Check(game);
        });
    }

    /// <summary>Players meet a kind of item first where a tutorial explains it.</summary>
    [Theory]
    [InlineData(6, ItemType.Balloon)]
    [InlineData(21, ItemType.Crate)]
    [InlineData(31, ItemType.LightBulb)]
    [InlineData(41, ItemType.MagicHat)]
    [InlineData(51, ItemType.ColoredBalloon)]
    [InlineData(61, ItemType.ColoredCrate)]
    [InlineData(71, ItemType.Jelly)]
    [InlineData(81, ItemType.Pinata)]
    [InlineData(101, ItemType.CanToss)]
    [InlineData(121, ItemType.EasterEgg)]
    [InlineData(141, ItemType.Cage)]
    [InlineData(161, ItemType.GiantPinata)]
    [InlineData(181, ItemType.Oyster)]
    [InlineData(201, ItemType.Soda)]
    [InlineData(241, ItemType.WaterMelon)]
    [InlineData(281, ItemType.MetalCrate)]
    [InlineData(321, ItemType.Fish)]
    [InlineData(351, ItemType.Honey)]
    [InlineData(401, ItemType.Diamond)]
    [InlineData(451, ItemType.Billboard)]
    [InlineData(501, ItemType.ColoredSoda)]
    [InlineData(551, ItemType.BalloonGenerator)]
    [InlineData(601, ItemType.Voverez)]
    [InlineData(651, ItemType.Soap)]
    [InlineData(701, ItemType.Mole)]
    [InlineData(751, ItemType.Penguin)]
    [InlineData(801, ItemType.BirdHouse)]
    [InlineData(851, ItemType.Potion)]
    [InlineData(901, ItemType.Barrel)]
    [InlineData(951, ItemType.Wall)]
    [InlineData(1001, ItemType.Stone)]
    [InlineData(1101, ItemType.Ufo)]
    [InlineData(1201, ItemType.Hanoi)]
    [InlineData(1301, ItemType.Gift)]
    [InlineData(1401, ItemType.Coconut)]
    [InlineData(1501, ItemType.Ivy)]
    [InlineData(1601, ItemType.Fireworks)]
    [InlineData(1701, ItemType.Vase)]
    public void New_things_come_with_their_lesson(int lesson, ItemType kind) => Assert.Equal(lesson, FirstLevels.Value[kind]);

    /// <summary>The first level that holds each kind.</summary>
    private static readonly Lazy<Dictionary<ItemType, int>> FirstLevels = new(static () => Numbers
        .SelectMany(static number => LevelKinds.Of(Read(number)).Select(kind => (Kind: kind, Number: number)))
        .GroupBy(static place => place.Kind, static place => place.Number)
        .ToDictionary(static places => places.Key, static places => places.First()));

    /// <summary>Of all levels. A gap among them would not hide those behind it.</summary>
    private static IEnumerable<int> Numbers => Enumerable.Range(1, MostLevels).Where(static number => File.Exists(FileOf(number)));

    private static string FileOf(int number) => Path.Combine(ContentFolder.Find(), LevelFiles.PathOf(number));

    private static LevelMetaData Read(int number) => new LevelDataMetaSerializer().Read(File.ReadAllBytes(FileOf(number)))!;
}
