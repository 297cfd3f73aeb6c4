using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Core;

public class HelperTests : WorldTest
{
    [Theory]
    [InlineData(0, false, "00:00", "0s")]
    [InlineData(59, false, "00:59", "59s")]
    [InlineData(61, true, "00:01:01", "1m 1s")]
    [InlineData(3600, false, "01:00:00", "1h left")]
    [InlineData(3661, false, "01:01:01", "1h 1m left")]
    [InlineData(36_060, false, "10:01:00", "10h 1m")]
    [InlineData(86_400, false, "24:00:00", "1d left")]
    [InlineData(90_061, true, "25:01:01", "1d 1h left")]
    public void Countdowns(int seconds, bool withHours, string clock, string words)
    {
        Assert.Equal(clock, StringFormatUtils.FormatSeconds(seconds, withHours));
        Assert.Equal(words, StringFormatUtils.FormatTimeLeftString(seconds, withLeftText: true));
    }

    [Theory]
    [InlineData("Don’t   stop", "Don't stop")]
    [InlineData("one\ttwo <b>Ğ₩</b> \"x\"", "onetwo bĞ₩/b x")]
    public void Names_keep_what_is_allowed(string typed, string kept) => Assert.Equal(kept, RegexLib.GetAvailableCharacters(typed));

    [Theory]
    [InlineData("plain ñ €", "plain ñ €")]
    [InlineData("a 🎉🔥 b 你", "a ? b ?")]
    public void What_can_not_be_printed_becomes_a_question_mark(string text, string printed) => Assert.Equal(printed, text.Printable());

    [Fact]
    public void Emoji_become_single_characters_with_a_picture()
    {
        var parsed = EmojiHelper.ParseEmojis("❤️ go 👍!");
        Assert.Equal(" go ", parsed[1..5]);
        Assert.Equal([Art.Emoji.Heart, Art.Emoji.Thumb, null], new[] { parsed[..1], "👍", parsed[6..] }.Select(EmojiHelper.PictureOf));
        Assert.Equal("", EmojiHelper.ParseEmojis(null));
    }

    [Fact]
    public void A_cache_forgets_by_order_of_insertion()
    {
        var cache = new SimpleLimitedCache<string, int>(2);
        foreach (var (key, value) in (ReadOnlySpan<(string, int)>)[("a", 1), ("a", 2), ("b", 3)]) cache.Put(key, value);
        Assert.Equal(["b"], cache.KeyValuePairs.Select(static pair => pair.Key));
        Assert.Equal(0, cache.Get("a"));
    }

    /// <summary>All other cells of a board lie in exactly one ring, in a fixed order.</summary>
    [Theory]
    [InlineData(0, 0, "3 4 5 7 10 11 11 12 9 8", "5,8 6,8 7,7 7,8 8,5 8,6 8,7 8,8")]
    [InlineData(4, 4, "8 12 16 24 16 4", "0,0 0,8 8,0 8,8")]
    public void Rings_around_a_cell(int x, int y, string counts, string outermost)
    {
        var cells = new Cell[9, 9];
        for (var i = 0; i < 81; i++) cells[i / 9, i % 9] = new Cell { X = i / 9, Y = i % 9, BubbleSpriteRenderer = new Sprite() };
        var rings = new HalyardGrid(cells).GetCircles(cells[x, y]);
        Assert.Equal(counts, string.Join(' ', Enumerable.Range(0, rings.Count).Select(ring => rings[ring].Count)));
        Assert.Equal(outermost, string.Join(' ', rings[rings.Count - 1].Select(static cell => $"{cell.X},{cell.Y}")));
    }

    [Fact]
    public void Steps_move_things_along_a_curve_and_end_with_them()
    {
        var bird = new SceneObject("bird", at: new(0, 0)).Enter();
        var flight = Routine.InWorld(Auto.CurveToGlobal(bird, new(0, 4, 0), new(4, 4, 0), 1));
        Seconds(0.5);
        Assert.True(Vector3.Distance(new(1, 3, 0), bird.Position) < 0.1f, $"{bird.Position}");
        Seconds(0.6);
        Assert.Equal((new Vector3(4, 4, 0), true), (bird.Position, flight.Ended));

        flight = Routine.InWorld(Auto.MoveFrom(bird, Vector3.Zero, 1));
        Assert.True(bird.Position.X < 0.1f);
        bird.DestroyNow();
        Step(2);
        Assert.True(flight.Ended);
    }

    /// <summary>Digits from the right, with their places in tenths of a unit.</summary>
    [Theory]
    [InlineData(0, "0@-2")]
    [InlineData(42, "2@-1 4@-4")]
    [InlineData(305, "5@0 0@-3 3@-6")]
    [InlineData(-4, "")]
    public void Numbers_of_pictures_stand_in_the_middle(int number, string shown)
    {
        var display = new BitmapNumberDisplay(Layers.UI, 3);
        var digits = new SceneObject { display }.Enter();
        display.Show(15);
        display.Show(number);
        Assert.Equal(shown, string.Join(' ', digits.CollectBelow<Sprite>().Where(static sprite => sprite.Enabled)
            .Select(static sprite => $"{sprite.Picture!.Name[^1]}@{(int)MathF.Round(sprite.Object.LocalPosition.X * 10)}")));
    }

    [Fact]
    public void Rays_start_opposite_to_where_they_point()
    {
        var fan = new SceneObject { new SunRays { Count = 4, Radius = 1, RotationOffset = 90, RayLength = 2, RayAngle = 90 } }.Enter();
        Assert.Equal(["0 (0, -1)", "90 (1, 0)", "180 (0, 1)", "270 (-1, 0)"],
            fan.Children.ToArray().Select(static ray => $"{ray.LocalAngle} ({(int)MathF.Round(ray.LocalPosition.X)}, {(int)MathF.Round(ray.LocalPosition.Y)})"));
        Assert.Equal(2, fan.GetBelow<Mesh>()!.Corners[3].Place.Y, 0.001f);
    }
}
