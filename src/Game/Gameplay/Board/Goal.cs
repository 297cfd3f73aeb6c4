namespace Lumo.Game.Gameplay;

/// <summary>Something to collect in a level, and how much of it is left.</summary>
public sealed class Goal
{
    public Goal(string? goalName, int count)
    {
        var kind = ItemKinds.OfGoal(goalName);
        (Type, Order) = (kind.Type, kind.Order);
        Count = TotalCount = count;
    }

    /// <summary>What is collected; None for a name that nobody knows.</summary>
    public ItemType Type { get; }

    /// <summary>Place in the top panel, lower ones first.</summary>
    public int Order { get; }

    /// <summary>How many are still to collect.</summary>
    public int Count { get; private set; }

    /// <summary>What the level file asked for.</summary>
    public int TotalCount { get; }

    public void Decrease(int amount) => Count = Math.Max(0, Count - amount);

    public void Increase(int amount) => Count += amount;

    public override string ToString() => $"[Goal: Type={Type}, Count={Count}]";
}
