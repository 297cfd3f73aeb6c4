namespace Lumo.Game.Gameplay;

/// <summary>
/// A cleared cube on its way into a collector. It sinks first and swings up again; cubes that have merged into a special item
/// set off from there one by one.
/// </summary>
public sealed class CollectorFlight : Component, IGroupFlight
{
    private const float Speed = 13, Depth = 2.2f, SecondsBetweenColumns = 0.04f, SecondsBetweenMerged = 0.1f, Size = 0.8f;
    private const int Order = 1600;

    public static readonly Template Template = new("CollectorFlight", static () =>
    {
        var cube = new Sprite { Layer = Layers.Mechanics };
        return new SceneObject { new CollectorFlight { Cube = cube }, cube };
    });

    private CollectorItem _collector = null!;
    private bool _hasMerged;
    private Hold _hold;

    public required Sprite Cube { get; init; }

    public Cell ReferencedCell { get; private set; } = null!;
    public Vector3 TargetPosition { get; private set; }

    /// <param name="cube">The cube, which can go after that.</param>
    /// <param name="from">The cell that it was cleared from.</param>
    /// <param name="collector">Where it flies to.</param>
    /// <param name="hasMerged">It has flown into a special item before.</param>
    public static void Start(SolidColorItem cube, Cell from, CollectorItem collector, bool hasMerged)
    {
        var flight = Template.Spawn<CollectorFlight>(cube.Object.Position);
        flight.Cube.Picture = BoardPictures.Goal(cube.GetItemType());
        flight.Cube.Order = Order + cube.GetSorting().Order;
        flight.ReferencedCell = from;
        flight.TargetPosition = collector.CollectTarget;
        flight._collector = collector;
        flight._hasMerged = hasMerged;
        flight._hold = collector.CurrentLevel!.Falls.HoldProgress();
        collector.StartCollectingItem();
        collector.CurrentLevel.Flights.Register(flight);
    }

    public void Batch(GroupPlace place)
    {
        var start = Object.Position;
        var low = _hasMerged ? start : start - new Vector3(0, Depth + place.Row, 0);
        var way = TargetPosition - low;
        var middle = low + 0.2f * way - new Vector3(0, (_hasMerged ? 1 : 0.5f) * way.Length(), 0);
        // a curve is about as long as the mean of the straight way and the way round its corner
        var length = (way.Length() + Vector3.Distance(low, middle) + Vector3.Distance(middle, TargetPosition)) / 2;
        new Sequence().Of(Object)
            .After(_hasMerged ? place.Number * SecondsBetweenMerged : place.Column * SecondsBetweenColumns)
            .Append(Object.MoveTo(low, (start - low).Length() / Speed).Ease(Ease.Linear))
            .Append(Object.CurveTo(middle, TargetPosition, length / Speed).Ease(Ease.Linear))
            .Join(Object.ScaleTo(Size, length / Speed).Ease(Ease.InQuad))
            .OnDone(Land);
    }

    private void Land()
    {
        Object.LocalScale = Vector3.One;
        this.Recycle();
        _hold.Dispose();
        _collector.OnItemCollectCompleted();
    }
}
