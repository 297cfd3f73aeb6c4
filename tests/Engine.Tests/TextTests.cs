namespace Lumo.Engine.Tests;

public class TextTests : WorldTest
{
    [Theory]
    [InlineData("Tap two or more touching cubes", 3)]
    [InlineData("点击两个或更多相连的同色方块！点击它们", 3)]
    [InlineData("one\ntwo", 2)]
    [InlineData("a-word-for-which-no-line-is-long-enough", 3)]
    public void Lines_break_at_blanks_between_ideographs_and_where_nothing_else_helps(string words, int lines)
    {
        var text = new Text(words) { Size = 4, Box = new(3, 2), Wraps = true };
        Assert.Equal(lines, text.LineCount);
        if (lines == 3) Assert.InRange(text.WordsWidth, 1, 3);
    }

    [Theory]
    [InlineData("Tap two or more touching cubes", "Tap two or more")]
    [InlineData("你刚更换了团队，9分钟后再来", "你刚更换了团队，")]
    [InlineData("Well done! Now play against me", "Now play against me")]
    [InlineData("你已通过所有关卡，来和其他冠军比赛！", "来和其他冠军比赛！")]
    [InlineData("现在到第12关去看看那里的宝箱吧", "现在到第12关去看")]
    [InlineData("Very well played! 👍 See you!", "Very well played! 👍")]
    [InlineData("the folder /home/anna/games", "the folder /home/")]
    public void Centred_lines_are_about_equally_long_and_rather_end_with_a_pause(string words, string longest)
    {
        var text = new Text(words) { Size = 4, Box = new(4.6f, 2), Wraps = true };
        Assert.Equal((2, new Text(longest) { Size = 4 }.WordsWidth), (text.LineCount, text.WordsWidth));
    }

    [Fact]
    public void While_somebody_types_lines_are_filled_one_after_the_other()
    {
        var text = new Text("Tap two or more touching cubes") { Size = 4, Box = new(5.6f, 2), Wraps = true };
        var even = text.WordsWidth;
        text.IsTyped = true;
        Assert.InRange(text.WordsWidth, even + 0.5, 5.6);
        Assert.Equal(text.EndOf(8).Y, text.EndOf(22).Y);
    }

    [Fact]
    public void Characters_that_the_game_knows_better_are_pictures_and_words()
    {
        using var world = new World(new WorldOptions { TextGuide = new Guide() });
        using var _ = world.Bind();
        Assert.Equal(0.48, new Text("⭐").WordsWidth, 0.01);
        Assert.Null(new Text("⭐⭐").Render(100));
        Assert.Equal(new Text("放在一起").WordsWidth, new Text("把放在一起") { Box = new(1.9f, 2), Wraps = true }.WordsWidth, 0.01);
    }

    [Fact]
    public void Players_can_write_any_character()
    {
        Assert.Equal(new Text("a b").WordsWidth, new Text("a\tb").WordsWidth);
        Assert.Equal(new Text("ab").WordsWidth, new Text("a\u0007b").WordsWidth);
        // the dot stands for what no font has, and for nothing else, however much of that somebody has sent
        _ = new Text(string.Concat(Enumerable.Range(0xF0000, 2000).Select(char.ConvertFromUtf32))).WordsWidth;
        Assert.NotEqual(new Text("•").WordsWidth, new Text("★").WordsWidth);
    }

    [Fact]
    public void Whatever_somebody_has_sent_others_write_with_the_same_letters_as_before()
    {
        const string words = "😀 ♥ 🅰 Привет שלום";
        var width = new Text(words).WordsWidth;
        using var world = new World(new WorldOptions());
        using var _ = world.Bind();
        // more old letters than the system is asked for, and among the Hebrew ones a character that doesn't exist
        Assert.True(new Text(string.Concat(Enumerable.Range(0x1200, 2000).Select(char.ConvertFromUtf32)) + "\u05FF").WordsWidth > 0);
        Assert.Equal(width, new Text(words).WordsWidth);
    }

    [Fact]
    public void Marks_change_size_and_colour_and_everything_else_is_text()
    {
        var plain = new Text("ab").WordsWidth;
        Assert.Equal(plain, new Text("<color=#FF0000>a</color>b").WordsWidth, 0.01);
        Assert.Equal(plain * 2, new Text("<size=200%>ab</size>").WordsWidth, 0.01);
        Assert.Equal(plain * 1.5, new Text("<size=+2>ab").WordsWidth, 0.01);
        foreach (var words in new[] { "<b>", "a < b > c", "<size=x>", "<color=#12>", "</", "<" })
            Assert.Equal(new Text(words) { Marks = false }.WordsWidth, new Text(words).WordsWidth, 0.01);
    }

    [Fact]
    public void Words_shrink_into_their_box_but_never_grow()
    {
        var text = new Text("A label that is much too long") { Size = 6, Box = new(4, 1), Fits = true };
        Assert.InRange(text.WordsWidth, 3, 4);
        text.Words = "Short";
        Assert.Equal(new Text("Short") { Size = 6 }.WordsWidth, text.WordsWidth);
    }

    [Theory]
    [InlineData("Pip\nYou have won!", 1)]
    [InlineData("W", 100_000)]
    [InlineData("\u0301", 300)]
    [InlineData(" ", 300)]
    public void What_other_players_write_covers_nothing_around_its_box(string words, int times)
    {
        var text = new Text("A" + string.Concat(Enumerable.Repeat(words, times))) { Box = new(2, 4), Fits = true, Marks = false };
        Assert.Equal(1, text.LineCount);
        Assert.InRange(text.Render(100)!.Bounds.Width, 0, 3);
    }

    [Fact]
    public void It_is_painted_anew_only_for_new_words_or_when_its_size_has_come_to_rest()
    {
        var text = new Text("23") { Style = new TextStyle { Outline = 0.1f } };
        var first = text.Render(100);
        Assert.Same(first, text.Render(100));
        Assert.Contains(first!.Texture.Pixels!, alpha => alpha == 255);
        Assert.Same(first, text.Render(120));
        Assert.Same(first, text.Render(140));
        for (var i = 0; i < 5; i++) text.Render(150);
        Assert.Equal(1.5f, (float)text.Render(150)!.Texture.Width / first.Texture.Width, 0.1);
        text.Words = "";
        Assert.Null(text.Render(150));
    }

    private sealed class Guide : ITextGuide
    {
        public string Language => "zh-CN";
        public Picture? PictureOf(string character) => character == "⭐" ? Picture.White : null;
        public int WordLength(ReadOnlySpan<char> text) => text.StartsWith("放在一起") ? 4 : 1;
    }
}
