namespace Lumo.Game.Gameplay;

/// <summary>
/// Takes the cleared cubes of its colour that no goal wants. Once it is full, nothing else may begin: it waits for the board
/// to come to rest, and goes off.
/// </summary>
public abstract class CollectorItem : SafeItem
{
    private int _count, _coming;
    private bool _isReceiving;

    public MatchType Color => Properties.MatchType;

    /// <summary>Blasters come before walls, then it is a matter of their order.</summary>
    public (bool IsWall, int Order) Turn => (GetItemType() == ItemType.Wall, Properties.Order);

    /// <summary>Cubes that fill it.</summary>
    protected int Capacity => Properties.Capacity;

    /// <summary>Cubes that it still has to get.</summary>
    protected int Missing => Math.Max(0, Capacity - _count);

    /// <summary>What the level asks of it.</summary>
    protected ItemProperties Properties => Description.Properties!;

    /// <summary>It has room for more than is already on its way.</summary>
    public bool IsAvailable => _count + _coming < Capacity;

    /// <summary>Where cubes fly to.</summary>
    public abstract Vector3 CollectTarget { get; }

    /// <summary>A cube has arrived.</summary>
    /// <param name="isFirst">The first of several that came together.</param>
    /// <param name="isLast">No other is on its way.</param>
    protected abstract void ShowArrival(bool isFirst, bool isLast);

    /// <summary>What it does when it is full. Nothing falls meanwhile.</summary>
    protected abstract IEnumerator<Wait> GoOff();

    /// <summary>Seconds from the last cube until it is ready.</summary>
    protected virtual float SecondsToGetReady => 0;

    public void StartCollectingItem()
    {
        _coming++;
        if (!IsAvailable) CurrentLevel!.Collectors.AddToQueue(this);
    }

    public void OnItemCollectCompleted()
    {
        _count++;
        _coming--;
        ShowArrival(isFirst: !_isReceiving, isLast: _coming == 0);
        _isReceiving = _coming > 0;
        if (_isReceiving || Missing > 0) return;
        CurrentLevel!.Collectors.UnRegister(this);
        Routine.InScene(GoOffWhenStill());
    }

    private IEnumerator<Wait> GoOffWhenStill()
    {
        var level = CurrentLevel!;
        yield return Wait.Seconds(SecondsToGetReady);
        // two still frames in a row: in the first one after a blast nothing falls yet
        for (var still = 0; still < 2; still = level.IsTurnOf(this) ? still + 1 : 0) yield return Wait.Frame;
        using var _ = level.Falls.HoldBoard();
        try
        {
            yield return Wait.For(GoOff());
        }
        finally
        {
            level.Collectors.RemoveNextLaunchItem();
        }
    }

    // ---- answers of all collectors

    public override bool CanFall() => false;
    public override bool CanBeInsideBubble() => false;
    public override bool CanBeEffectedByDiscoBall() => false;
    public override int GetScore() => 0;

    /// <summary>Blasters fly past.</summary>
    public override void ExplodeByBlasterItem() { }
}
