using System.Numerics;

namespace Lumo.Game.Gameplay;

/// <summary>
/// Gathers the flights that set off in a frame and tells each its place in its group, so that the group leaves column by
/// column, from the end that is nearer to the goal.
/// </summary>
public sealed class CollectManager : Component, ILateUpdated
{
    private static readonly WorldValue<CollectManager?> _instance = new();

    private readonly List<CollectAnimation> _collects = [];

    public static CollectManager? Instance => _instance.Value is { Destroyed: false } manager ? manager : null;

    protected override void OnWake() => _instance.Value = this;

    public void Register(CollectAnimation flight) => _collects.Add(flight);

    public void LateUpdate()
    {
        if (_collects.Count == 0) return;
        foreach (var goal in _collects.GroupBy(static flight => flight.TopPanelGoalId)) Batch([.. goal]);
        _collects.Clear();
    }

    private static void Batch(List<CollectAnimation> flights)
    {
        var left = flights.MinBy(static flight => flight.ReferencedCell.X)!.ReferencedCell;
        var right = flights.MaxBy(static flight => flight.ReferencedCell.X)!.ReferencedCell;
        var goal = flights[0].TargetPosition;
        var startsFromLeft = Vector3.Distance(goal, left.GetFrozenPosition()) <= Vector3.Distance(goal, right.GetFrozenPosition());
        foreach (var flight in flights)
        {
            var cell = flight.ReferencedCell;
            var lowest = flights.Where(other => other.ReferencedCell.X == cell.X).Min(static other => other.ReferencedCell.Y);
            flight.Batch(startsFromLeft ? cell.X - left.X : right.X - cell.X, cell.Y - lowest);
        }
    }
}
