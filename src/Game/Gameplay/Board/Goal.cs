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

    /// <summary>Those that have left the board for it and have still to arrive.</summary>
    public int Flights { get; private set; }

    /// <summary>How many more have to set off.</summary>
    public int Left => Count - Flights;

    /// <summary>What shows it, if anything does. Icons fly there.</summary>
    public SceneObject? Icon { get; set; }

    /// <summary>Size of an icon that has arrived.</summary>
    public float IconScale { get; set; } = 1;

    /// <summary>There is more or less to collect. With true, more may still come, so that 0 is not the end.</summary>
    public event Action<bool>? Changed;

    /// <summary>One has arrived.</summary>
    public event Action? Collected;

    public void SendFlight() => Flights++;
    public void EndFlight() => Flights--;

    public void Collect(bool moreMayCome)
    {
        Count = Math.Max(0, Count - 1);
        Changed?.Invoke(moreMayCome);
        Collected?.Invoke();
    }

    public void Increase()
    {
        Count++;
        Changed?.Invoke(false);
    }

    public override string ToString() => $"[Goal: Type={Type}, Count={Count}]";
}
