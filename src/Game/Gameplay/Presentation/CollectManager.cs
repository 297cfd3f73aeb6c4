namespace Lumo.Game.Gameplay;

/// <summary>
/// Gathers the flights that set off in a frame and tells each its place in its group, so that the group leaves column by
/// column, from the end that is nearer to the target.
/// </summary>
public sealed class CollectManager : Component, ILateUpdated
{
    private readonly List<IGroupFlight> _collects = [];

    public void Register(IGroupFlight flight) => _collects.Add(flight);

    public void LateUpdate()
    {
        if (_collects.Count == 0) return;
        foreach (var group in _collects.GroupBy(static flight => flight.TargetPosition)) Batch([.. group]);
        _collects.Clear();
    }

    private static void Batch(List<IGroupFlight> flights)
    {
        var left = flights.MinBy(static flight => flight.ReferencedCell.X)!.ReferencedCell;
        var right = flights.MaxBy(static flight => flight.ReferencedCell.X)!.ReferencedCell;
        var lowest = flights.Min(static flight => flight.ReferencedCell.Y);
        var target = flights[0].TargetPosition;
        var startsFromLeft = Vector3.Distance(target, left.GetFrozenPosition()) <= Vector3.Distance(target, right.GetFrozenPosition());
        for (var i = 0; i < flights.Count; i++)
        {
            var cell = flights[i].ReferencedCell;
            var lowestInColumn = flights.Where(other => other.ReferencedCell.X == cell.X).Min(static other => other.ReferencedCell.Y);
            flights[i].Batch(new GroupPlace(i, startsFromLeft ? cell.X - left.X : right.X - cell.X, cell.Y - lowest, cell.Y - lowestInColumn));
        }
    }
}
