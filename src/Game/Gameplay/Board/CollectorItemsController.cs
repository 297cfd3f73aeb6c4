namespace Lumo.Game.Gameplay;

/// <summary>Knows the blasters and walls of a level: which of them takes the next cube of a colour, and which full one goes off next.</summary>
public sealed class CollectorItemsController
{
    /// <summary>Those that still take cubes, in their turn.</summary>
    private readonly List<CollectorItem> _collectors = [];

    private readonly List<CollectorItem> _full = [];

    /// <summary>One is full and has not gone off yet, so nothing else may begin.</summary>
    public bool AreAnyFull => _full.Count > 0;

    public void Register(CollectorItem collector) =>
        _collectors.Insert(_collectors.FindLastIndex(other => other.Turn.CompareTo(collector.Turn) <= 0) + 1, collector);

    public void UnRegister(CollectorItem collector) => _collectors.Remove(collector);

    /// <summary>Some of them still have room for cubes of a colour.</summary>
    public bool Want(MatchType color) => _collectors.Exists(collector => collector.Color == color && collector.IsAvailable);

    /// <summary>Sends a cleared cube into a collector that wants its colour. False when there is none.</summary>
    /// <param name="item">The cube, which leaves the board with that; other items are left alone.</param>
    /// <param name="from">The cell that it was cleared from.</param>
    /// <param name="hasMerged">It has flown into a special item before.</param>
    public bool TryCollect(Item item, Cell from, bool hasMerged)
    {
        if (item is not SolidColorItem cube || GetActiveItem(cube.GetMatchType()) is not { } collector) return false;
        cube.StopOtherAnimations();
        CollectorFlight.Start(cube, from, collector, hasMerged);
        cube.PlayExplodeAudio();
        cube.PlayOnExplodeStartedAnimation();
        cube.RemoveSelf();
        return true;
    }

    /// <summary>The one that takes the next cube of a colour. The last one goes on taking cubes when it is full.</summary>
    private CollectorItem? GetActiveItem(MatchType color)
    {
        CollectorItem? active = null;
        foreach (var collector in _collectors)
        {
            if (collector.Color != color) continue;
            // walls get nothing while there is a blaster
            if (active is not null && active.GetItemType() != collector.GetItemType()) break;
            active = collector;
            if (collector.IsAvailable) break;
        }
        return active;
    }

    // ---- those that are full

    public void AddToQueue(CollectorItem collector)
    {
        if (!_full.Contains(collector)) _full.Add(collector);
    }

    public bool IsNext(CollectorItem collector) => _full.Count > 0 && ReferenceEquals(_full[0], collector);

    public void RemoveNextLaunchItem() => _full.RemoveAt(0);
}
