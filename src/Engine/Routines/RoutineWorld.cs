namespace Lumo.Engine;

/// <summary>The running routines of a world, resumed in the order in which they were started.</summary>
internal sealed class RoutineWorld(World world)
{
    private readonly List<(Routine Routine, bool OfScene)> _routines = [];

    public Routine Begin(IEnumerator<Wait> steps, bool ofScene = false)
    {
        var routine = new Routine(world);
        var place = _routines.Count;
        // listed before its first step, so that a routine started inside that step comes after it
        _routines.Add((routine, ofScene));
        routine.Begin(steps);
        if (routine.Ended && _routines.Count == place + 1) _routines.RemoveAt(place);
        return routine;
    }

    public void Resume(bool endOfFrame)
    {
        var count = _routines.Count;
        if (count == 0) return;
        var ended = false;
        for (var i = 0; i < count; i++)
        {
            var routine = _routines[i].Routine;
            routine.Resume(endOfFrame);
            ended |= routine.Ended;
        }
        if (ended) _routines.RemoveAll(static entry => entry.Routine.Ended);
    }

    public void EndScene() => End(withWorlds: false);

    public void EndAll() => End(withWorlds: true);

    private void End(bool withWorlds)
    {
        foreach (var (routine, ofScene) in _routines.ToArray())
            if (ofScene || withWorlds)
                routine.Stop();
    }
}
