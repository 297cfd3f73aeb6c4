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
}
