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
        _field.Ended += text => _told.Add("end " + text);
        _ = new SceneObject("field") { _field, new Collider(6, 1), new SceneObject { _label } }.Enter();
        Step();
    }

    [Fact]
    public void It_takes_keys_between_two_touches()
    {
        Type("lost");
        Tap(0.5f, 0.5f);
        Type("Mia");
        Press(Key.Left);
        Type("l");
        Press(Key.Home, Key.Delete);
        Tap(0.5f, 0.9f);
        Type("lost");
        Assert.Equal("ila", _label.Words);
        Assert.Equal(["Mia", "Mila", "ila", "end ila"], _told);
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

    [Fact]
    public void Whoever_is_told_may_rewrite_the_text()
    {
        _field.Changed += text => _field.Value = text.Replace(" ", "");
        _field.Focus();
        Type("a b");
        Type("c");
        Assert.Equal("abc", _label.Words);
        Press(Key.Enter);
        Assert.False(_field.Focused);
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

    private void Tap(float x, float y)
    {
        World.Input.Press(new System.Numerics.Vector2(x, y) * World.Screen.Size);
        World.Input.Release(World.Input.Pointer);
        Step(2);
    }
}
