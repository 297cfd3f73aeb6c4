using System.Runtime.InteropServices;

namespace Lumo.Engine;

/// <summary>The working visuals in the order in which they cover each other. They are sorted only when something has changed.</summary>
internal sealed class DrawingOrder
{
    private readonly List<Visual> _visuals = [];
    private readonly List<SortingGroup> _groups = [];
    private readonly List<Entry> _top = [];
    private readonly List<Turn> _turns = [];
    private bool _stale;

    /// <summary>From the back to the front.</summary>
    public ReadOnlySpan<Turn> Turns
    {
        get
        {
            if (_stale) Sort();
            return CollectionsMarshal.AsSpan(_turns);
        }
    }

    /// <summary>Says that it may be another by now.</summary>
    public void Change() => _stale = true;

    public void Join(Visual visual)
    {
        _stale = true;
        visual.Number = _visuals.Count;
        _visuals.Add(visual);
    }

    public void Leave(Visual visual)
    {
        _stale = true;
        // the last one takes the free place, so that leaving costs the same however many there are
        var last = _visuals[^1];
        _visuals[visual.Number] = last;
        last.Number = visual.Number;
        _visuals.RemoveAt(_visuals.Count - 1);
    }

    public void Join(SortingGroup group)
    {
        _stale = true;
        _groups.Add(group);
    }

    public void Leave(SortingGroup group)
    {
        _stale = true;
        _groups.Remove(group);
    }

    private void Sort()
    {
        _stale = false;
        _top.Clear();
        foreach (var group in _groups) group.Members.Clear();
        foreach (var group in _groups) ListAbove(group.Object.Parent).Add(new Entry(group));
        foreach (var visual in _visuals) ListAbove(visual.Object).Add(new Entry(visual));
        _turns.Clear();
        Flatten(_top, null);
    }

    private List<Entry> ListAbove(SceneObject? thing)
    {
        if (_groups.Count == 0) return _top;
        while (thing is { Group: null }) thing = thing.Parent;
        return thing?.Group!.Members ?? _top;
    }

    private void Flatten(List<Entry> entries, Layer? layer)
    {
        entries.Sort();
        foreach (var entry in entries)
        {
            if (entry.Member is SortingGroup group) Flatten(group.Members, layer ?? group.Layer);
            else _turns.Add(new Turn((Visual)entry.Member, layer ?? entry.Member.Layer, Mask.Above(entry.Member.Object)));
        }
    }

    /// <param name="Visual">What is drawn.</param>
    /// <param name="Layer">The sheet that it lies on, with all its family.</param>
    /// <param name="Mask">What cuts it, or null.</param>
    public readonly record struct Turn(Visual Visual, Layer Layer, Mask? Mask);

    /// <summary>A visual or a whole family among its neighbours.</summary>
    internal readonly struct Entry(Sorted member) : IComparable<Entry>
    {
        private readonly long _place = ((long)member.Layer.Number << 32) + member.Order;
        // rounded, because places in the world are sums that differ in the last digit
        private readonly int _depth = (int)MathF.Round(member.Object.Position.Z * 1000);

        public Sorted Member => member;

        public int CompareTo(Entry other)
        {
            if (_place != other._place) return _place < other._place ? -1 : 1;
            if (_depth != other._depth) return _depth > other._depth ? -1 : 1;
            return Member.Age.CompareTo(other.Member.Age);
        }
    }
}
