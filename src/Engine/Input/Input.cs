using System.Numerics;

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
    private bool _down;

    /// <summary>The touch of this frame, or null when nothing touches the screen.</summary>
    public Touch? Touch { get; private set; }

    /// <summary>Where the mouse is or was last.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>Text typed since the last frame.</summary>
    public string Typed { get; private set; } = "";

    public bool Pressed(Key key) => _keys.Contains(key);

    // ---- for whoever has the mouse and the keys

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

    internal void Step()
    {
        (Typed, _typing) = (_typing, "");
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
