namespace Lumo.Game.Gameplay;

/// <summary>
/// How an item falls: ever faster through all cells that it was sent to, with one landing at the last. The
/// <see cref="FallManager"/> moves it on; an item at rest costs nothing.
/// </summary>
public sealed class FallAnimation(Item item)
{
    public const float MaxCrashSpeed = 30;
    private const float StartSpeed = 6, Acceleration = 40;

    private readonly Queue<Vector3> _routes = new();
    private Vector3 _target;
    private float _speed;
    private FallState _state;

    private enum FallState { Idle, NotStarted, StartFalling, Falling }

    public Item Item => item;

    public bool IsFalling() => _state != FallState.Idle;

    /// <summary>Its place in the manager's list.</summary>
    internal bool IsListed { get; set; }

    /// <summary>Sends the item on to a cell.</summary>
    public void AppendFallTo(Cell target)
    {
        var place = target.GetFrozenLocalPosition();
        if (_state == FallState.Idle)
        {
            _routes.Clear();
            _speed = StartSpeed;
            _state = FallState.NotStarted;
            _target = place;
            item.CurrentLevel!.Falls.Begin(this);
        }
        _routes.Enqueue(place);
        item.OnFallUpdated();
    }

    /// <summary>Ends the fall: the item lands in the cell that it was heading for.</summary>
    public void Cancel()
    {
        if (IsFalling()) Land();
    }

    /// <summary>Ends the fall of an item that leaves the board, without a landing.</summary>
    public void CleanMe()
    {
        if (!IsFalling()) return;
        _state = FallState.Idle;
        item.CurrentLevel!.Falls.End();
    }

    internal void Step(float delta)
    {
        switch (_state)
        {
            case FallState.NotStarted:
                _state = FallState.StartFalling;
                break;
            case FallState.StartFalling:
                _target = _routes.Dequeue();
                _state = FallState.Falling;
                item.FallListener?.StartFall();
                break;
            case FallState.Falling:
                Fall(delta);
                break;
        }
    }

    private void Fall(float delta)
    {
        var place = item.Object.LocalPosition;
        var height = place.Y - delta * (_speed + Acceleration * delta);
        _speed = MathF.Min(_speed + Acceleration * delta, MaxCrashSpeed);
        if (height < _target.Y)
        {
            if (_routes.Count == 0)
            {
                Land();
                return;
            }
            _target = _routes.Dequeue();
        }
        item.Object.LocalPosition = place with { Y = height };
    }

    private void Land()
    {
        item.Object.LocalPosition = _target;
        item.IsFalling = item.FilledNewly = false;
        item.FallListener?.EndFall(_speed);
        item.OnFallEnded();
        if (item.CurrentCell is { } cell) TouchDown(cell);
        CleanMe();
    }

    private static void TouchDown(Cell cell)
    {
        if (cell.JustBelowCell is { HasItem: true } below) below.CurrentItem!.ReactToUpperFall();
        CanCastShadowComponent.CastShadowIfPossible(cell);
    }
}
