using System.Numerics;

namespace Lumo.Engine.Tests;

public class TextFieldTests : WorldTest
{
    private readonly List<string> _told = [];
    private readonly Text _label = new() { Align = TextAlign.Left, Box = new(6, 1) };
    private readonly TextField _field;

    public TextFieldTests()
    {
        _ = new SceneObject { new Camera() }.Enter();
        _field = new TextField(_label) { Limit = 8 };
        _field.Changed += text => _told.Add(text);
        _field.Entered += () => _told.Add("Enter");
        _ = new SceneObject("field") { _field, new Collider(6, 1), new SceneObject { _label } }.Enter();
        Step();
    }

    [Fact]
    public void It_takes_keys_between_two_touches()
    {
        Type("lost");
        Tap(Vector2.Zero);
        Type("Mia");
        Press(Key.Left);
        Type("l");
        Press(Key.Home, Key.Delete);
        Tap(new Vector2(0, 4));
        Type("lost");
        Assert.Equal("ila", _label.Words);
        Assert.Equal(["Mia", "Mila", "ila"], _told);
    }

    [Fact]
    public void It_never_cuts_a_character_in_half()
    {
        _field.Focus();
        Type("1234567🦊");
        Assert.Equal("1234567", _field.Value);
        Press(Key.Backspace);
        Type("🦊🦊");
        Assert.Equal("123456🦊", _field.Value);
        Press(Key.Backspace);
        Assert.Equal("123456", _field.Value);
    }

    [Theory]
    [InlineData(false, "one two")]
    [InlineData(true, "one\ntwo\n")]
    public void Pasted_lines_never_grow_together(bool hasLines, string expected)
    {
        (_field.HasLines, _field.Limit) = (hasLines, 0);
        _field.Focus();
        Type("one\r\ntwo\r\n");
        Assert.Equal(expected, _field.Value);
    }

    [Fact]
    public void Whoever_is_told_may_rewrite_the_text()
    {
        _field.Changed += text => _field.Value = text.Replace(" ", "");
        _field.Focus();
        Type("a b");
        Type("c");
        Assert.Equal("abc", _label.Words);
        Press(Key.Enter);
        Assert.Equal((false, "Enter"), (_field.Focused, _told[^1]));
        Assert.DoesNotContain(_label.Object.CollectBelow<Text>(), text => text != _label && text.Enabled);
    }

    [Fact]
    public void What_is_selected_is_copied_cut_and_typed_over()
    {
        var copied = new List<string>();
        World.Input.Copied += copied.Add;
        _field.Limit = 0;
        _field.Focus();
        Type("one two 🦊");
        Press(Key.Copy);
        World.Input.ByWords = true;
        Press(Key.Left, Key.Backspace);
        World.Input.Selects = true;
        Press(Key.Left, Key.Copy);
        (World.Input.ByWords, World.Input.Selects) = (false, false);
        Type("2 ");
        Assert.Equal("2 🦊", _field.Value);
        Press(Key.SelectAll, Key.Left, Key.Delete, Key.SelectAll, Key.Cut);
        Assert.Equal("", _field.Value);
        Assert.Equal(["one ", " 🦊"], copied);
    }

    [Fact]
    public void A_touch_places_the_caret_and_a_drag_selects()
    {
        _field.Focus();
        Type("lllll");
        var letter = _label.EndOf(1).X - _label.EndOf(0).X;
        Tap(At(2.2f));
        Type("a");
        World.Input.Press(OnScreen(At(0.1f)));
        Step();
        World.Input.Move(OnScreen(At(1.1f)));
        Step();
        World.Input.Release(OnScreen(At(1.1f)));
        Type("b");
        Assert.Equal("blalll", _field.Value);

        Vector2 At(float letters) => new(_label.EndOf(0).X + letter * letters, 0);
    }

    private void Type(string text)
    {
        World.Input.Type(text);
        Step();
    }

    private void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            World.Input.Press(key);
            Step();
        }
    }
}
