namespace Lumo.Game.Gameplay;

/// <summary>
/// The icon of a cleared item on its way to its goal, which counts it when it lands. The <see cref="CollectManager"/>
/// lets the icons of a cleared group set off one after the other.
/// </summary>
public sealed class CollectAnimation : Component, IGroupFlight
{
    private const float SecondsPerUnit = 0.045f, LeastOffset = 0.6f;

    /// <summary>The flight of most kinds; the item's goal picture is put on it.</summary>
    public static readonly Template Generic = new("Flight", static () =>
    {
        var icon = new Sprite();
        return new SceneObject { new CollectAnimation { CollectSpriteRenderer = icon }, icon };
    });

    private Goal? _goal;
    private Hold _hold;

    public Sprite? CollectSpriteRenderer { get; init; }
    public Level CurrentLevel { get; private set; } = null!;
    public ItemType GoalType { get; private set; }
    public Vector3 TargetPosition { get; private set; }

    /// <summary>Size of the icon when it arrives.</summary>
    public float GoalImageScale { get; private set; }

    /// <summary>The cell that the item was cleared from.</summary>
    public Cell ReferencedCell { get; private set; } = null!;

    /// <summary>Place among the icons of its group: columns from the end that is nearer to the goal, and rows from the lowest in its column.</summary>
    public int XDelay { get; private set; }

    public int YDelay { get; private set; }

    /// <summary>Ties the flight to its goal. From now on the item counts as on its way.</summary>
    public CollectAnimation Prepare(Level level, ItemType goalType, Sorting sorting, Picture? picture, Cell cell)
    {
        CurrentLevel = level;
        GoalType = goalType;
        ReferencedCell = cell;
        _goal = level.GetGoalFromItemType(goalType);
        _goal?.SendFlight();
        level.StopRefillIfNeeded(goalType);
        _hold = level.Falls.HoldProgress();

        // a toy that nobody asks for flies off all the same
        var shown = _goal ?? level.Goals[0];
        TargetPosition = shown.Icon?.Position ?? default;
        GoalImageScale = shown.IconScale;
        CollectSpriteRenderer?.Picture = picture ?? BoardPictures.Goal(goalType);
        UpdateSorting(sorting);
        return this;
    }

    /// <summary>Lets it fly, together with its group.</summary>
    public void StartAnimation() => CurrentLevel.Flights.Register(this);

    public void UpdateSorting(Sorting sorting) => CollectSpriteRenderer?.Sorting = sorting;

    public void Batch(GroupPlace place)
    {
        XDelay = place.Column;
        YDelay = place.RowInColumn;
        CollectSpriteRenderer?.Order += YDelay - 50;
        ItemResourcesManager.GetResources(GoalType)!.Flight.StartAnimation(this);
    }

    /// <summary>The way from a place to the goal: out to the side, then up.</summary>
    /// <param name="start">The place.</param>
    /// <param name="depth">How far below it the curve aims at first; the further the higher it lies in its group.</param>
    /// <param name="secondsPerUnit">How slow it is.</param>
    public (Vector3 Middle, float Seconds) CurveFrom(Vector3 start, float? depth = null, float secondsPerUnit = SecondsPerUnit)
    {
        var offset = 0.25f * (Object.Position.X - TargetPosition.X);
        offset = offset < 0 ? MathF.Min(offset, -LeastOffset) : MathF.Max(offset, LeastOffset);
        var middle = start - new Vector3(offset, depth ?? YDelay + 0.5f, 0);
        return (middle, (Vector3.Distance(start, middle) + Vector3.Distance(middle, TargetPosition)) * secondsPerUnit);
    }

    /// <summary>Flies along a curve to the goal, above everything on the board.</summary>
    public Tween CurveToGoal(Vector3 middle, float seconds) =>
        Object.CurveTo(middle, TargetPosition, seconds).Ease(Ease.OutQuad).OnStart(RiseAboveBoard);

    public void RiseAboveBoard() => UpdateSorting(Sorting.Collecting with { Order = Sorting.Collecting.Order - YDelay });

    /// <summary>The icon has arrived, and the goal counts it.</summary>
    public void MoveCompleted()
    {
        _goal?.EndFlight();
        CurrentLevel.DecreaseGoal(GoalType);
        _hold.Dispose();
        Object.LocalScale = Vector3.One;
        this.Recycle();
    }
}
