namespace Lumo.Game.Tests.Gameplay;

public class LevelFileTests
{
    private readonly LevelDataMetaSerializer _serializer = new();

    /// <summary>One cube in a cage, under a bubble and ivy; a goal and a group.</summary>
    private static readonly byte[] Small = File(
        "0A03375F61 1001 1801 2014 2A0B0A07697679676F616C1002 "
        + "32160A10080110001A0A0A056672616D6512013110011844 "
        + "3A160A0667726F757031106418002000 2A0408021000 4801 40E807 40D00F 40B817");

    [Fact]
    public void Files_are_read_and_written_byte_by_byte()
    {
        var level = _serializer.Read(Small)!;
        Assert.Equal(("7_a", 1, 1, 20), (level.Name, level.Width, level.Height, level.MoveCount));
        Assert.Equal(("ivygoal", 2), (level.GoalList[0].Name, level.GoalList[0].Count));
        var cell = Assert.Single(level.CellList);
        Assert.Equal((1, 1, 68), (cell.TiledObject!.Id, cell.BubbleCount, cell.CellItemId));
        Assert.True(new ItemProperties(cell.TiledObject.Properties).HasFrame);
        var group = Assert.Single(level.GroupList);
        Assert.Equal(("group1", 100, 1, 2, ""), (group.Name, group.Ratio, group.UseForDrop, group.Items[0].Id, group.BarrelWeights));
        Assert.Equal([1000, 2000, 3000], level.Stars);
        Assert.Equal(Small, _serializer.Write(level));
        Assert.Null(_serializer.Read([]));
    }

    [Theory]
    [InlineData("10FFFFFFFFFFFFFFFFFF01", -1, new int[0])] // negative numbers take ten bytes
    [InlineData("10FFFFFFFF0F 5A03010203 5808", -1, new int[0])] // unknown fields are passed over
    [InlineData("1002 42030A1405 400F", 2, new[] { 10, 20, 5, 15 })] // packed and single numbers
    public void Other_writers_are_understood(string hex, int width, int[] stars)
    {
        var level = _serializer.Read([.. File(hex), 7, 7])!;
        Assert.Equal(width, level.Width);
        Assert.Equal(stars, level.Stars);
    }

    [Fact]
    public void Every_damage_ends_in_a_read_error()
    {
        for (var length = 1; length < Small.Length; length++)
            Assert.Throws<DamagedMessageException>(() => _serializer.Read(Small.AsSpan(0, length)));
        foreach (var hex in (string[])["1201 31", "0A05 61", "0AFFFFFFFF0F", "00 00", "10FFFFFFFFFFFFFFFFFFFF01", "3B", "2A021A02"])
            Assert.Throws<DamagedMessageException>(() => _serializer.Read(File(hex)));

        // random damage may still give some level, but never another failure
        var chance = new Randomness(1);
        for (var i = 0; i < 2000; i++)
        {
            var damaged = Small.ToArray();
            for (var n = chance.Range(1, 5); n > 0; n--) damaged[chance.Range(4, damaged.Length)] = (byte)chance.Range(0, 256);
            try
            {
                _serializer.Read(damaged);
            }
            catch (DamagedMessageException) { }
        }
    }

    [Theory]
    [InlineData("", 0, 0f, 0f, 1f, "Yellow")]
    [InlineData("frame=0", 0, 0f, 0f, 1f, "None")]
    [InlineData("Capacity=3 capacity=5 matchtype=2 offset=0.5:-1 scale=0.8", 5, 0.5f, -1f, 0.8f, "Blue")]
    [InlineData("offset=1:2:3 offset=1 scale=", 0, 0f, 0f, 1f, "None")]
    [InlineData("offset=a:2 scale=x", 0, 0f, 2f, 1f, "None")]
    public void Properties_of_tiles(string text, int capacity, float x, float y, float scale, string color)
    {
        var entries = text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(pair => pair.Split('=')).Select(pair => new MapFieldEntry { Key = pair[0], Value = pair[1] });
        var properties = new ItemProperties([.. entries]);
        Assert.Equal((capacity, x, y, scale, color),
            (properties.Capacity, properties.Offset.X, properties.Offset.Y, properties.Scale, properties.MatchType.ToString()));
    }

    private static byte[] File(string hex)
    {
        var message = Convert.FromHexString(hex.Replace(" ", ""));
        return [0, 0, (byte)(message.Length >> 8), (byte)message.Length, .. message];
    }
}
