namespace Lumo.Game.Core.Lists;

/// <summary>A list that the player drags.</summary>
public interface IScrollList
{
    /// <summary>A locked list doesn't react to drags.</summary>
    bool ScrollLocked { get; set; }

    /// <summary>Lets go of the touch that it follows.</summary>
    void InvalidateScroll();
}

/// <summary>All lists on the screen, to be held still while something covers them.</summary>
public static class ScrollLists
{
    private static readonly WorldValue<List<IScrollList>> _active = new(() => []);

    public static void Join(IScrollList list) => _active.Value.Add(list);

    public static void Leave(IScrollList list) => _active.Value.Remove(list);

    public static void LockAllScrolls() => SetLocks(true);

    public static void UnlockAllScrolls() => SetLocks(false);

    public static void InvalidateScrolls()
    {
        foreach (var list in _active.Value) list.InvalidateScroll();
    }

    private static void SetLocks(bool locked)
    {
        foreach (var list in _active.Value) list.ScrollLocked = locked;
    }
}
