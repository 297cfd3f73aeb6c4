namespace Lumo.Game.Core.Lists;

/// <summary>
/// Fills a list from data, however long. Only the rows near the visible part exist; those that leave it come back with
/// other contents at its other end.
/// </summary>
/// <param name="list">The list, which must not hold other rows.</param>
/// <param name="row">Template of a row; its place is its middle.</param>
/// <param name="rowLength">From one row to the next.</param>
public sealed class PooledScrollController<T>(ScrollController list, Template row, float rowLength, Action<SceneObject, T> show)
{
    private readonly Dictionary<int, SceneObject> _rows = [];
    private IReadOnlyList<T> _data = [];

    /// <summary>Empty length before the first row and after the last.</summary>
    public float Margin { get; init; }

    /// <summary>The rows that exist at the moment, by their place in the data. To walk over them costs no memory.</summary>
    public Dictionary<int, SceneObject> Rows => _rows;

    /// <param name="data">What the rows show.</param>
    /// <param name="keepsPosition">For somebody who reads the list already; otherwise it goes back to its start.</param>
    public void UpdateDataProvider(IReadOnlyList<T> data, bool keepsPosition = false)
    {
        var position = keepsPosition ? list.Position : 0;
        ClearAll();
        _data = data;
        row.CreatePool();
        list.SetContentSize(data.Count * rowLength + 2 * Margin, shouldUpdateScrollLock: false);
        list.ScrollTo(position);
        list.OnScroll -= Fill;
        list.OnScroll += Fill;
        Fill();
    }

    /// <summary>Shows the data of all rows again.</summary>
    public void UpdateAllEntries()
    {
        foreach (var (index, thing) in _rows) show(thing, _data[index]);
    }

    public void ClearAll()
    {
        foreach (var thing in _rows.Values) thing.Recycle();
        _rows.Clear();
    }

    /// <summary>Where the middle of a row lies, seen from the start of the list.</summary>
    public float PositionOf(int index) => Margin + (index + 0.5f) * rowLength;

    private void Fill()
    {
        // one more on each side, so that nothing is missing while the list moves
        var seen = list.Position - Margin;
        var first = Math.Max(0, (int)(seen / rowLength) - 1);
        var last = Math.Min(_data.Count - 1, (int)((seen + list.VisibleLength) / rowLength) + 1);
        foreach (var index in _rows.Keys)
        {
            if (index >= first && index <= last) continue;
            _rows[index].Recycle();
            _rows.Remove(index);
        }
        for (var index = first; index <= last; index++)
        {
            if (_rows.ContainsKey(index)) continue;
            var thing = row.Spawn();
            thing.SetParent(list.Content, keepPlace: false);
            thing.LocalPosition = new Vector3(list.PlaceOf(PositionOf(index)), 0);
            _rows[index] = thing;
            show(thing, _data[index]);
        }
    }
}
