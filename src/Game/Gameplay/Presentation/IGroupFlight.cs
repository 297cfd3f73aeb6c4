namespace Lumo.Game.Gameplay;

/// <summary>Something that flies off the board together with others. The <see cref="CollectManager"/> tells it its place among them.</summary>
public interface IGroupFlight
{
    /// <summary>Where it comes from.</summary>
    Cell ReferencedCell { get; }

    /// <summary>Where it goes. Those that go to the same place make a group.</summary>
    Vector3 TargetPosition { get; }

    /// <summary>It knows its place now, and sets off.</summary>
    void Batch(GroupPlace place);
}

/// <param name="Number">In the order in which they came.</param>
/// <param name="Column">Columns from the end of the group that is nearer to the target.</param>
/// <param name="Row">Rows from the lowest of the group.</param>
/// <param name="RowInColumn">Rows from the lowest in its column.</param>
public readonly record struct GroupPlace(int Number, int Column, int Row, int RowInColumn);
