namespace Lumo.Engine;

/// <summary>
/// What the player does, frame by frame. The window, a test or a tour report events at any time; each frame takes
/// at most one press or release out of them, so that a quick tap is never lost.
/// </summary>
public sealed class Input
{
    private readonly Queue<(TouchPhase Phase, Vector2 Position)> _events = new();
    private readonly Queue<Key> _keyEvents = new();
    private readonly HashSet<Key> _keys = [];
    private string _typing = "";
    private float _turning;
    private bool _down;

    /// <summary>The touch of this frame, or null when nothing touches the screen.</summary>
    public Touch? Touch { get; private set; }

    /// <summary>Where the mouse is or was last.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>Text typed since the last frame.</summary>
    public string Typed { get; private set; } = "";

    /// <summary>Clicks by which the mouse wheel has turned since the last frame; above 0 away from the player.</summary>
    public float Wheel { get; private set; }

    /// <summary>Held down, the keys that move the caret select what it passes.</summary>
    public bool Selects { get; set; }

    /// <summary>Held down, keys that go or delete by a letter do so by a word.</summary>
    public bool ByWords { get; set; }

    public bool Pressed(Key key) => _keys.Contains(key);

    /// <summary>Hands text to other programs.</summary>
    public void Copy(string text) => Copied?.Invoke(text);

    // ---- for whoever has the mouse and the keys

    /// <summary>Told of text that other programs may paste.</summary>
    public event Action<string>? Copied;

    public void Press(Vector2 at) => _events.Enqueue((TouchPhase.Began, at));

    public void Move(Vector2 at)
    {
        if (at != Pointer || _events.Count > 0) _events.Enqueue((TouchPhase.Moved, at));
    }

    public void Release(Vector2 at) => _events.Enqueue((TouchPhase.Ended, at));

    /// <summary>Takes a touch back, for example when the window loses the mouse.</summary>
    public void Cancel() => _events.Enqueue((TouchPhase.Cancelled, Pointer));

    public void Press(Key key) => _keyEvents.Enqueue(key);

    public void Type(string text) => _typing += text;

    public void Turn(float clicks) => _turning += clicks;

    internal void Step()
    {
        (Typed, _typing) = (_typing, "");
        (Wheel, _turning) = (_turning, 0);
        _keys.Clear();
        while (_keyEvents.TryDequeue(out var key)) _keys.Add(key);

        Touch = null;
        var before = Pointer;
        while (_events.TryDequeue(out var next))
        {
            Pointer = next.Position;
            if (next.Phase == TouchPhase.Moved) continue;
            var begins = next.Phase == TouchPhase.Began;
            if (begins == _down) continue;
            _down = begins;
            Touch = new Touch(next.Phase, Pointer);
            return;
        }
        if (_down) Touch = new Touch(Pointer == before ? TouchPhase.Stationary : TouchPhase.Moved, Pointer);
    }
}
