namespace Lumo.Engine;

/// <summary>
/// The components that get a call in every frame, in a fixed order: by their own order number, then by age.
/// Joining and leaving cost next to nothing, and a pass over it allocates nothing.
/// </summary>
internal sealed class Loop<T>(Func<T, int> order, Action<T> call) where T : class
{
    private readonly List<Entry> _entries = [];
    private readonly HashSet<Component> _members = [];
    private bool _unsorted, _left;

    public void Join(Component component)
    {
        // one that has left and come back since the last pass is still there
        if (component is not T member || !_members.Add(component)) return;
        var entry = new Entry(component, member, order(member), component.Age);
        if (_entries.Count > 0 && _entries[^1].CompareTo(entry) > 0) _unsorted = true;
        _entries.Add(entry);
    }

    /// <summary>Says that some member works no longer; it is taken out before the next pass.</summary>
    public void Leave() => _left = true;

    public void Pass(World world)
    {
        Tidy();
        var count = _entries.Count;
        for (var i = 0; i < count; i++)
        {
            var entry = _entries[i];
            if (!entry.Component.Working || !entry.Component.Started) continue;
            try
            {
                call(entry.Member);
            }
            catch (Exception e)
            {
                world.Report(e, entry.Component);
            }
        }
    }

    private void Tidy()
    {
        if (_left)
        {
            _left = false;
            var kept = 0;
            for (var i = 0; i < _entries.Count; i++)
            {
                var entry = _entries[i];
                if (entry.Component.Working) _entries[kept++] = entry;
                else _members.Remove(entry.Component);
            }
            _entries.RemoveRange(kept, _entries.Count - kept);
        }
        if (!_unsorted) return;
        _unsorted = false;
        _entries.Sort();
    }

    private readonly record struct Entry(Component Component, T Member, int Order, long Age) : IComparable<Entry>
    {
        public int CompareTo(Entry other) => Order != other.Order ? Order.CompareTo(other.Order) : Age.CompareTo(other.Age);
    }
}
