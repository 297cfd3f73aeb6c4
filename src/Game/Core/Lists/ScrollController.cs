namespace Lumo.Game.Core.Lists;

/// <summary>
/// A list that the player drags. It follows the finger, flies on when it is let go, and springs back at its ends. All of
/// this is counted in frames. Positions run from 0, where the first rows are seen, to the end of the list.
/// </summary>
public abstract class ScrollController : Component, IUpdated
{
    /// <summary>Share of the way that the rows make up in each frame.</summary>
    private const float Smoothing = 0.5f;

    private const float FlingDecay = 0.94f, EndDecay = 0.7f, Spring = 0.098f, Standstill = 0.0001f, MostFling = 3, StretchFactor = 0.2f, CalmFling = 0.15f, Pull = 0.12f;

    /// <summary>How far a click of the mouse wheel or an arrow key takes the list.</summary>
    private const float SmallStep = 1.5f;

    private readonly Vector2 _direction;
    private readonly float _stretchOffset, _mostStep;
    private readonly float[] _dragPositions = new float[5];
    private float _dragStart, _drag, _previousDrag, _final, _fling, _length;
    private bool _touchStarted;

    /// <param name="direction">Where the rows go when the list scrolls on.</param>
    /// <param name="stretchOffset">How far it can be pulled beyond its ends.</param>
    /// <param name="mostStep">How far it follows a fast finger in a frame.</param>
    protected ScrollController(Vector2 direction, float stretchOffset, float mostStep) =>
        (_direction, _stretchOffset, _mostStep) = (direction, stretchOffset, mostStep);

    /// <summary>Holds the rows. Its origin is where the first row begins.</summary>
    public SceneObject Content { get; } = new("Content");

    /// <summary>The part of the screen that the list fills, in the units of its object.</summary>
    public required Collider ScrollArea { get; init; }

    /// <summary>Units that the finger goes before the list follows.</summary>
    public float DragTreashold { get; init; } = 0.2f;

    /// <summary>The list comes to rest at multiples of this; anywhere for 0.</summary>
    public float Step { get; init; }

    /// <summary>Null for a list in a dialog.</summary>
    public ISwipeManager? CurrentSwipeManager { get; set; }

    /// <summary>Told at the end of each frame in which the list is not locked.</summary>
    public event Action? OnScroll;

    /// <summary>A locked list doesn't react to drags.</summary>
    public bool ScrollLocked { get; set; }

    public float Position { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>The length that is seen at once.</summary>
    public float VisibleLength => MathF.Abs(Vector2.Dot(ScrollArea.Size, _direction));

    private float End => MathF.Max(0, _length - VisibleLength);

    /// <summary>Tells how long all rows are together. The list goes back to its start.</summary>
    /// <param name="shouldUpdateScrollLock">Locks a list whose rows can all be seen, and unlocks others.</param>
    public void SetContentSize(float length, bool shouldUpdateScrollLock)
    {
        _length = length;
        if (shouldUpdateScrollLock) ScrollLocked = length <= VisibleLength;
        ScrollTo(0);
    }

    public void ScrollTo(float position)
    {
        _fling = 0;
        _final = Math.Clamp(position, 0, End);
        Place(_final);
    }

    public void ScrollToBottom() => ScrollTo(End);

    /// <summary>Lets go of the touch that it follows.</summary>
    public void InvalidateScroll()
    {
        if (IsDragging) CurrentSwipeManager?.EnableScroll(true);
        _touchStarted = IsDragging = false;
    }

    /// <summary>Where something lies that is so far from the start of the list.</summary>
    public Vector2 PlaceOf(float distance) => -_direction * distance;

    public void Update()
    {
        if (ScrollLocked) return;
        if (World.Current.Input.Touch is { } touch) Follow(touch.Phase, Camera.Main!.ToWorld(touch.Position));
        if (IsDragging) FollowFinger();
        else if (!_touchStarted)
        {
            FollowWheelAndKeys();
            FlyOn();
        }
        OnScroll?.Invoke();
    }

    protected override void OnWake() => Object.Add(Content);

    protected override void OnDisabled() => InvalidateScroll();

    private void Follow(TouchPhase phase, Vector2 point)
    {
        var along = Vector2.Dot(Object.ToLocal(point), _direction);
        switch (phase)
        {
            case TouchPhase.Began:
                // any touch stops a list that flies
                _fling = 0;
                _touchStarted = ScrollArea.Contains(point);
                _dragStart = _previousDrag = along;
                break;
            case TouchPhase.Moved when _touchStarted:
                if (!IsDragging && MathF.Abs(along - _dragStart) > DragTreashold) BeginDrag(along);
                if (IsDragging) _drag = along;
                break;
            case TouchPhase.Ended or TouchPhase.Cancelled when _touchStarted:
                LetGo();
                break;
        }
    }

    private void BeginDrag(float along)
    {
        IsDragging = true;
        _drag = along;
        Array.Fill(_dragPositions, along);
        CurrentSwipeManager?.EnableScroll(false);
        SpriteButtonListener.Instance?.InvalidateTouch();
    }

    private void LetGo()
    {
        // beyond an end it only springs back
        var isInside = _final > 0 && _final < End;
        if (IsDragging && isInside) _fling = Math.Clamp(0.98f * (_dragPositions[0] - _dragPositions[^1]) / (_dragPositions.Length - 1), -MostFling, MostFling);
        InvalidateScroll();
    }

    private void FollowFinger()
    {
        var step = Math.Clamp(_drag - _previousDrag, -_mostStep, _mostStep);
        _previousDrag = _drag;
        Array.Copy(_dragPositions, 0, _dragPositions, 1, _dragPositions.Length - 1);
        _dragPositions[0] = _drag;
        // it resists only a finger that pulls further out
        var overshoot = step < 0 ? -_final : _final - End;
        if (step != 0 && overshoot >= 0) step *= Math.Clamp((_stretchOffset - overshoot) * StretchFactor, 0, 1);
        _final += step;
        Place(Position + (_final - Position) * Smoothing);
    }

    private void FollowWheelAndKeys()
    {
        var (input, camera) = (World.Current.Input, Camera.Main!);
        var small = Step > 0 ? Step : SmallStep;
        var step = input.Wheel != 0 && ScrollArea.Contains(camera.ToWorld(input.Pointer)) ? -input.Wheel * small : 0;
        // other pages of the map have lists too
        if (camera.ToView(ScrollArea.Bounds.Centre) is { X: > 0 and < 1, Y: > 0 and < 1 })
        {
            var (back, on) = _direction.X == 0 ? (Key.Up, Key.Down) : (Key.Left, Key.Right);
            if (input.Pressed(back)) step -= small;
            if (input.Pressed(on)) step += small;
            if (input.Pressed(Key.PageUp)) step -= VisibleLength - SmallStep;
            if (input.Pressed(Key.PageDown)) step += VisibleLength - SmallStep;
        }
        if (step == 0) return;
        _fling = 0;
        _final = Math.Clamp(_final + step, 0, End);
    }

    private void FlyOn()
    {
        _fling = MathF.Abs(_fling) > Standstill ? _fling * FlingDecay : 0;
        _final += _fling;
        var overshoot = Math.Clamp(_final - Math.Clamp(_final, 0, End), -_stretchOffset, _stretchOffset);
        if (overshoot != 0) _fling *= EndDecay;
        _final -= Spring * overshoot;
        if (Step > 0 && overshoot == 0 && MathF.Abs(_fling) < CalmFling)
        {
            _fling = 0;
            _final += (MathF.Round(_final / Step) * Step - _final) * Pull;
        }
        Place(Position + (_final - Position) * Smoothing);
    }

    private void Place(float position)
    {
        Position = position;
        Content.LocalPosition = new Vector3(_direction * (position + VisibleLength / 2), 0);
    }
}

/// <summary>Rows below each other. While something covers the screen it is held still with all others of its kind.</summary>
public sealed class VerticalScrollController() : ScrollController(Vector2.UnitY, stretchOffset: 3, mostStep: 3)
{
    private static readonly WorldValue<List<VerticalScrollController>> _active = new(static () => []);

    public static void LockAllScrolls() => _active.Value.ForEach(static list => list.ScrollLocked = true);

    public static void UnlockAllScrolls() => _active.Value.ForEach(static list => list.ScrollLocked = false);

    public static void InvalidateScrolls() => _active.Value.ForEach(static list => list.InvalidateScroll());

    /// <summary>What comes to the front again may have been covered meanwhile.</summary>
    protected override void OnEnabled()
    {
        ScrollLocked = false;
        _active.Value.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _active.Value.Remove(this);
    }
}

/// <summary>Rows side by side.</summary>
public sealed class HorizontalScrollController() : ScrollController(-Vector2.UnitX, stretchOffset: 2, mostStep: 5);
