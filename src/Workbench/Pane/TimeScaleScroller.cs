namespace Lumo.Workbench;

/// <summary>Slows the game down with a handle on a track, from the usual speed at its right end to a hundredth. A button makes it fast.</summary>
internal sealed class TimeScaleScroller : Component, IUpdated
{
    private const float MinVal = 0.01f, MaxVal = 1, Fast = 5;
    private const float Height = 0.6f, ButtonWidth = 0.9f, LabelWidth = 1.1f;

    private static readonly TextStyle Ink = new() { Ink = Color.White, Weight = 0.05f };

    private readonly Bench _bench;
    private readonly Collider _hitArea;
    private readonly float _left, _right;
    private readonly SceneObject _content;
    private readonly Text _valueText = new() { Style = Ink, Size = 3.2f };
    private bool _isDragging;

    private TimeScaleScroller(Bench bench, float width)
    {
        _bench = bench;
        (_left, _right) = (-width / 2 + LabelWidth + 0.2f, width / 2 - 2 * ButtonWidth - 0.3f);
        _hitArea = new Collider(_right - _left + 0.4f, Height, offset: new((_left + _right) / 2, 0));
        _content = new SceneObject("Handle") { new Sprite(Art.Ui.KnobMint) { Size = new(0.42f, 0.42f) } };
    }

    public static SceneObject Build(Bench bench, Vector2 at, float width)
    {
        var scroller = new TimeScaleScroller(bench, width);
        var track = new Sprite(Picture.White) { Size = new(scroller._right - scroller._left, 0.08f), Color = Color.Hex("#7C6BB5") };
        return new SceneObject("Time", at: at, z: -1)
        {
            scroller, scroller._hitArea,
            new SceneObject("Value", at: new((LabelWidth - width) / 2, 0)) { scroller._valueText },
            new SceneObject("Track", at: scroller._hitArea.Offset) { track },
            scroller._content,
            Button("1×", width / 2 - 1.5f * ButtonWidth, scroller.ResetTime),
            Button("5×", width / 2 - 0.5f * ButtonWidth, scroller.FastForward),
        };
    }

    public void FastForward() => Set(Fast);

    public void ResetTime() => Set(1);

    public void Update()
    {
        if (World.Current.Input.Touch is not { } touch) return;
        var point = Camera.Main!.ToWorld(touch.Position);
        if (touch.Phase == TouchPhase.Began) _isDragging = _hitArea.Contains(point);
        if (!_isDragging) return;
        var share = Math.Clamp((Object.ToLocal(point).X - _left) / (_right - _left), 0, 1);
        Set(MinVal + MathF.Truncate(share * (MaxVal - MinVal) * 1000) / 1000);
        _isDragging = touch.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled);
    }

    protected override void OnWake() => Set(_bench.TimeScale);

    private void Set(float scale)
    {
        _bench.TimeScale = scale;
        _valueText.Words = scale.ToString() + "×";
        var share = Math.Clamp((scale - MinVal) / (MaxVal - MinVal), 0, 1);
        _content.LocalPosition = new(_left + share * (_right - _left), 0, -0.1f);
    }

    private static SceneObject Button(string words, float x, Action onClick) =>
        new("Button " + words, at: new(x, 0), z: -0.1f, tag: SpriteButtonListener.SpriteButtonTag)
        {
            new EventBasedButton(onClick), new Collider(ButtonWidth, Height), new Text(words) { Style = Ink, Size = 3.6f },
        };
}
