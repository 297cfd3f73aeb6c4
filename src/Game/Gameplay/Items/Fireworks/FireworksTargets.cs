namespace Lumo.Game.Gameplay;

/// <summary>Finds targets for the rockets of fireworks.</summary>
public static class FireworksTargets
{
    /// <summary>One of those that matter most and don't have all the rockets yet that they need; null when there is nothing to hit.</summary>
    public static Item? Choose(HalyardGrid grid)
    {
        var best = int.MaxValue;
        var candidates = new List<Item>();
        foreach (var cell in grid.WalkOnExistings())
        {
            if ((cell.CellItem ?? (cell.HasItem ? cell.CurrentItem : null)) is not { } item) continue;
            var rank = item.GetFireworksPriority();
            if (rank < 0 || rank > best) continue;
            if (rank < best) candidates.Clear();
            best = rank;
            candidates.Add(item);
        }
        if (candidates.Count == 0) return null;
        var target = Chance.Play.Pick(candidates);
        target.SelectedByFireworks();
        return target;
    }
}
