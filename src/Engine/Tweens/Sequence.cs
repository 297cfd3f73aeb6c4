namespace Lumo.Engine;

/// <summary>
/// Tweens and calls on one common time line. Its own ease bends that time line, calls included.
/// Where two tweens move the same thing at once, the later one wins.
/// </summary>
public sealed class Sequence() : Tween(0, null, Engine.Ease.Linear)
{
    private readonly List<Entry> _entries = [];
    private float _lastStart, _now = -1;

    /// <summary>Adds a tween after all that is there.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Adds a tween that starts together with the last one added.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    /// <summary>Adds a tween at a time.</summary>
    public Sequence Insert(float start, Tween tween)
    {
        tween.Nested = true;
        _lastStart = start;
        return Put(new Entry(start, tween, null), start + tween.FullDuration);
    }

    /// <summary>Adds a pause at the end.</summary>
    public Sequence Interval(float seconds)
    {
        _lastStart = Duration;
        Duration += seconds;
        return this;
    }

    /// <summary>Adds a call after all that is there.</summary>
    public Sequence Call(Action action) => CallAt(Duration, action);

    public Sequence CallAt(float time, Action action) => Put(new Entry(time, null, action), time);

    private Sequence Put(Entry entry, float end)
    {
        var place = _entries.Count;
        while (place > 0 && _entries[place - 1].Start > entry.Start) place--;
        _entries.Insert(place, entry);
        Duration = MathF.Max(Duration, end);
        return this;
    }

    protected override void Begin() { }

    protected override void Show(float share)
    {
        var before = _now;
        _now = share * Duration;
        if (_now >= before) Forwards(before);
        else Backwards();
    }

    private void Forwards(float before)
    {
        // a callback may kill the sequence: then nothing further happens
        for (var i = 0; i < _entries.Count && !Ended; i++)
        {
            var (start, tween, action) = _entries[i];
            // rounding must not keep the last call from happening
            if (start > _now + 0.00001f) return;
            if (tween != null) tween.PlayTo(_now - start);
            else if (start > before + 0.00001f) Tell(action);
        }
    }

    private void Backwards()
    {
        for (var i = _entries.Count - 1; i >= 0; i--)
        {
            var (start, tween, _) = _entries[i];
            if (tween != null && start + tween.FullDuration > _now) tween.PlayTo(_now - start);
        }
    }

    protected override void NextRun(bool onwards)
    {
        for (var i = _entries.Count - 1; i >= 0; i--) _entries[i].Tween?.Restart(onwards);
        _now = -1;
    }

    private readonly record struct Entry(float Start, Tween? Tween, Action? Action);
}
