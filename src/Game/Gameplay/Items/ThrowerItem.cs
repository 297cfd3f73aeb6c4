namespace Lumo.Game.Gameplay;

/// <summary>Throws what it makes into other cells. With the last one that is needed, all of its kind fall asleep.</summary>
public abstract class ThrowerItem : DispenserItem
{
    private bool _isAsleep;

    protected ThrowerItem() => Picture.Add(Figure);

    /// <summary>Its parts, looking to the right.</summary>
    public SceneObject Figure { get; } = new("Figure");

    /// <summary>1 when it looks to the right, -1 to the left.</summary>
    protected int Side { get; private set; } = 1;

    /// <summary>What it does awake and asleep.</summary>
    protected abstract (Clip Awake, Clip Asleep) Clips { get; }

    protected sealed override Clip Idle => _isAsleep ? Clips.Asleep : Clips.Awake;

    /// <summary>A cell for the next one; null when there is none at the moment.</summary>
    protected abstract Cell? FindTarget();

    /// <summary>Reserves the cell and throws.</summary>
    protected abstract void ThrowTo(Cell target);

    /// <summary>Makes it look to the other side when its tile is not the one that looks right.</summary>
    protected void TurnTo(bool right)
    {
        Side = right ? 1 : -1;
        Figure.LocalScale = new Vector3(Side, 1, 1);
    }

    protected override void Send(Hit hit) => Run(Throw());

    private IEnumerator<Wait> Throw()
    {
        // the hit may still empty cells
        yield return Wait.Frame;
        if (Needed <= 0 || FindTarget() is not { } target) yield break;
        var throws = Resources.Hits[0];
        React(throws);
        ThrowTo(target);
        if (Needed > 0) yield break;
        yield return Wait.Seconds(throws.Clip.Seconds);
        foreach (var item in AllOfKind()) ((ThrowerItem)item).Sleep();
    }

    protected virtual void Sleep()
    {
        if (_isAsleep) return;
        _isAsleep = true;
        Play(Idle);
    }

    /// <summary>The others may have done all the work while it was shut in.</summary>
    public override void OnSubItemCreated()
    {
        if (Needed <= 0) Sleep();
    }
}
