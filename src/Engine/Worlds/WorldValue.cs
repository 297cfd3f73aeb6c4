namespace Lumo.Engine;

/// <summary>
/// What would be a static field, held once in each world. Declare it as a static readonly field;
/// reading and writing it reaches the world that is bound to the running thread. A value that holds something
/// of the machine, such as an open file, is disposed of when its world ends. What others may read and write is a property on it:
/// <code>
/// public static ref int FocusCounter => ref _focusCounter.Value;
/// </code>
/// </summary>
public sealed class WorldValue<T>(Func<T> first) : WorldSlot
{
    public WorldValue(T first = default!) : this(() => first) { }

    public ref T Value => ref Holder.Value;

    private Box Holder => World.Current.Slot(Index) as Box ?? Fill();

    private Box Fill()
    {
        var box = new Box(first());
        World.Current.SetSlot(Index, box);
        return box;
    }

    private sealed class Box(T value) : IDisposable
    {
        public T Value = value;

        public void Dispose() => (Value as IDisposable)?.Dispose();
    }
}

/// <summary>Numbers the values of all worlds, so that each world keeps them in one array.</summary>
public abstract class WorldSlot
{
    private static readonly Counter Declared = new();

    protected int Index { get; } = Declared.Next();

    /// <summary>A number that only grows and that means nothing to a game: no world can see another through it.</summary>
    private sealed class Counter
    {
        private int _count;
        public int Next() => Interlocked.Increment(ref _count) - 1;
    }
}
