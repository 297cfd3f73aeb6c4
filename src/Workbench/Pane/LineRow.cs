namespace Lumo.Workbench;

/// <summary>Shows a line of a page. The list uses it again and again.</summary>
internal sealed class LineRow : BaseButton
{
    public const float Height = 0.62f;

    private const float Margin = 0.35f, Letters = 3.1f, SmallLetters = 2.2f, ButtonWidth = 0.8f;

    private static readonly Color Ground = Color.Hex("#FFFFFF"), Pressed = Color.Hex("#D9CDF8");
    private static readonly TextStyle Words = new() { Ink = Color.Hex("#3A2A78"), Weight = 0.03f };
    private static readonly TextStyle Quiet = Words with { Ink = Color.Hex("#7C6BB5") };
    private static readonly TextStyle Fault = Words with { Ink = Color.Hex("#B3203F") };

    private readonly float _width;
    private readonly Sprite _ground;
    private readonly Text _words = new() { Align = TextAlign.Left, Fits = true, Marks = false };
    private readonly Text _value = new() { Align = TextAlign.Right, Fits = true, Marks = false, Style = Quiet };
    private readonly SceneObject _less, _more;
    private Line _line = new("");

    private LineRow(float width)
    {
        _width = width;
        _ground = new Sprite(Picture.White) { Size = new(width, Height - 0.03f), Color = Ground };
        _less = Button("–", width / 2 - 1.5f * ButtonWidth, -1);
        _more = Button("+", width / 2 - 0.5f * ButtonWidth, 1);
    }

    public static SceneObject Build(float width)
    {
        var row = new LineRow(width);
        return new SceneObject("Line", tag: SpriteButtonListener.SpriteButtonTag)
        {
            row, new Collider(width, Height), row._ground,
            new SceneObject("Words") { row._words },
            new SceneObject("Value") { row._value },
            row._less,
            row._more,
        };
    }

    public void Show(Line line)
    {
        _line = line;
        var value = line.Value?.Invoke() ?? "";
        var buttons = line.Change == null ? 0 : 2 * ButtonWidth;
        var room = _width - 2 * Margin - buttons;
        var size = line.IsLong ? SmallLetters : Letters;
        var share = value.Length == 0 ? 0 : Math.Clamp(value.Length * size * 0.055f, 0.8f, 0.5f * room);
        _words.Size = _value.Size = size;
        _words.Wraps = line.IsLong;
        (_words.Words, _words.Box) = (line.Words, new(room - share, Height));
        _words.Style = line.IsFault ? Fault : line.Tap == null && line.Change == null ? Quiet : Words;
        _words.Object.LocalPosition = new((-buttons - share) / 2, 0, 0);
        (_value.Words, _value.Box) = (value, new(Math.Max(share, 0.1f), Height));
        _value.Object.LocalPosition = new((_width - share) / 2 - Margin - buttons, 0, 0);
        _less.Active = _more.Active = line.Change != null;
    }

    public override void ButtonDown()
    {
        if (_line.Tap != null) _ground.Color = Pressed;
    }

    public override void ButtonUp(bool validClick)
    {
        _ground.Color = Ground;
        base.ButtonUp(validClick);
    }

    protected override void PerformAction() => _line.Tap?.Invoke();

    private SceneObject Button(string sign, float x, int by)
    {
        var words = new Text(sign) { Size = 5, Style = Inks.Dark };
        return new SceneObject("Button " + sign, at: new Vector2(x, 0), z: -0.1f, tag: SpriteButtonListener.SpriteButtonTag)
        {
            new RepeatButton(() =>
            {
                _line.Change?.Invoke(by);
                Show(_line);
            }),
            new Collider(ButtonWidth, Height),
            words,
        };
    }
}
