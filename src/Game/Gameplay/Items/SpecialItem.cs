namespace Lumo.Game.Gameplay;

/// <summary>
/// Rockets, bombs, disco balls and what they make together. A hit sets one off: it leaves its cell at once, and its
/// blast hits other cells, which may hold the next one.
/// </summary>
public abstract class SpecialItem : SpriteBasedItem
{
    /// <summary>Above the row in front of it.</summary>
    private const int HintOrder = 150, HintClouds = 2;

    private readonly MoveToSpecialItemAnimation _merge;
    private ParticlePlayer? _comboHint;
    private Cell? _lastCell;
    private Routine? _blast;
    private bool _jellyExploded;

    protected SpecialItem() => _merge = new MoveToSpecialItemAnimation(this);

    /// <summary>It keeps out of the groups that the hints look for.</summary>
    public bool CanNotJoinToCombo { get; set; }

    /// <summary>A hit removes it without its blast.</summary>
    public bool SpecialItemCanOnlyExplodeSelf { get; set; }

    /// <summary>False: when its blast is over it only hides, until <see cref="RecycleAutoExplodes"/>.</summary>
    public bool ShouldRecycleInstantly { get; set; } = true;

    // ---- what kinds decide

    /// <summary>The blast. Its first step runs while the item still stands in its cell, and its end removes the item.</summary>
    protected abstract IEnumerator<Wait> ExplodeCells();

    /// <summary>Nothing falls on the whole board while a run of <see cref="StartAutoExplode"/> lasts.</summary>
    public virtual bool ShouldBlockFalls() => true;

    /// <summary>Nothing falls into its own cell while its blast lasts.</summary>
    public virtual bool ShouldRejectFallInside() => true;

    // ---- hits

    public override bool TryExplode(Hit hit)
    {
        if (!base.TryExplode(hit)) return false;
        if (!SpecialItemCanOnlyExplodeSelf) _blast = Routine.InScene(Explode());
        DisplayComboHint(false);
        return true;
    }

    private IEnumerator<Wait> Explode()
    {
        try
        {
            using (ShouldRejectFallInside() ? Cell.Close([CurrentCell!]) : default)
            using (HoldLevel()) yield return Wait.For(ExplodeCells());
        }
        finally
        {
            if (!Destroyed) RemoveSelf();
        }
    }

    /// <summary>Sets it off as soon as a flight has ended, and lasts as long as its blast. No taps meanwhile.</summary>
    public IEnumerator<Wait> StartAutoExplode(Tween? blocker = null)
    {
        using var falls = ShouldBlockFalls() ? CurrentLevel!.Falls.HoldFalls() : default;
        using var level = HoldLevel();
        if (blocker != null) yield return blocker;
        while (_blast == null && CurrentCell is { } cell)
        {
            ExplodeBySpecialItem(cell);
            // something that covers the cell has taken the hit
            if (_blast == null) yield return Wait.Frame;
        }
        if (_blast != null) yield return _blast;
    }

    /// <summary>The turn goes on until then.</summary>
    private Hold HoldLevel()
    {
        var level = CurrentLevel!;
        return new Hold(Begin, End);

        void Begin()
        {
            level.JellyItemManager.WaitSpecialItem();
            level.Falls.IncreaseMechanicAnimation();
        }

        void End()
        {
            level.JellyItemManager.SpecialItemEnded(_jellyExploded);
            level.ExplodeEnded();
            level.Falls.DecreaseMechanicAnimation();
        }
    }

    /// <summary>Hits a cell on behalf of this item; true when that removed something.</summary>
    public bool ExplodeBySpecialItem(Cell cell)
    {
        var item = cell.HasItem ? cell.CurrentItem : null;
        if (!cell.Exists || !cell.HasCellItem() && (item is null || !item.CanBeExplodedBySpecialItem()))
        {
            cell.ShakeBubble();
            return false;
        }
        _jellyExploded |= item?.GetItemType() == ItemType.Jelly;
        return cell.CurrentGrid.ExplodeCell(cell, new Hit { Blast = this, ComingFrom = _lastCell?.GetDirectionTo(cell) ?? Direction.None });
    }

    /// <summary>Hits a cell as a part of this item's blast.</summary>
    /// <param name="cell">The cell.</param>
    /// <param name="countsThoseThatLeave">Items that answer the hit by leaving on their own pay too.</param>
    /// <returns>The points that this adds to the blast.</returns>
    public int Blast(Cell cell, bool countsThoseThatLeave = true)
    {
        if (cell.CellItem is { } cover) return ExplodeBySpecialItem(cell) ? cover.GetScore() : 0;
        var item = cell.HasItem ? cell.CurrentItem : null;
        var score = item?.GetScore() ?? 0;
        var leaves = item?.CanGenerateScoreWithoutExplode() ?? false;
        if (ExplodeBySpecialItem(cell)) return GetScoreForSpecialItem(item, cell);
        var pays = cell is { HasItem: true, CurrentItem: { } left }
            ? left.CanGenerateScoreOnEachTryExplode() && left.CanGenerateScoreThisTurn()
            : leaves && countsThoseThatLeave;
        return pays ? score : 0;
    }

    /// <summary>What an item that was hit in a cell adds to a blast; special items score their own.</summary>
    public static int GetScoreForSpecialItem(Item? item, Cell cell) =>
        item is null or SpecialItem ? 0 : item.GetScore() + cell.GetBubbleScoreIfPossible();

    // ---- combos

    /// <summary>It flies into the combo that it becomes a part of.</summary>
    public Tween MoveToComboItem(Cell targetCell)
    {
        StopOtherAnimations();
        return _merge.MoveTo(targetCell);
    }

    /// <summary>True while it shows that it would merge with another special item beside it.</summary>
    public bool ShowsComboHint { get; private set; }

    public void DisplayComboHint(bool canGenerateCombo)
    {
        if (ShowsComboHint == canGenerateCombo) return;
        ShowsComboHint = canGenerateCombo;
        if (_comboHint is { } ended)
        {
            // the last of its light stays behind the pieces, which step back into their rows now
            if (CurrentCell is { } place && Sorting.OfRow(place.Y) is var row) ended.Sort(row with { Order = row.Order - HintClouds });
            ended.SoftStop();
        }
        _comboHint = canGenerateCombo ? ParticlePool.PlayParticle(MergeEffects.ComboHintParticle, this) : null;
        if (CurrentCell is { } cell) ChangeSorting(Sorting.OfRow(cell.Y));
    }

    /// <summary>With its hint it stands out of its row.</summary>
    public override void ChangeSorting(Sorting sorting)
    {
        if (_comboHint is { } hint)
        {
            sorting = sorting with { Order = sorting.Order + HintOrder };
            hint.Sort(sorting);
            sorting = sorting with { Order = sorting.Order + HintClouds };
        }
        base.ChangeSorting(sorting);
    }

    /// <summary>Removes one that has only hidden; see <see cref="ShouldRecycleInstantly"/>.</summary>
    public void RecycleAutoExplodes()
    {
        ShouldRecycleInstantly = true;
        RemoveSelf();
    }

    // ---- looks

    /// <summary>Lets it appear once the cubes that it was made from have arrived.</summary>
    public void PlaySpecialItemCreationAnimation()
    {
        Picture.Active = false;
        Run(Appear());

        IEnumerator<Wait> Appear()
        {
            // in the frame in which they go
            yield return Wait.Seconds(MoveToSpecialItemAnimation.MoveDuration - Time.Delta);
            Picture.Active = true;
            PopUp();
            ParticlePool.PlayParticle(MergeEffects.SpecialItemCreationParticle, this);
        }
    }

    /// <summary>Bounces to its size as if it had jumped out of the board.</summary>
    public void PopUp()
    {
        RelativeContainer.LocalScale = new Vector3(0.8f);
        new Sequence().Of(RelativeContainer)
            .Append(RelativeContainer.ScaleTo(1.25f, 0.12f))
            .Append(RelativeContainer.ScaleTo(0.92f, 0.1f).Ease(Ease.InOutSine))
            .Append(RelativeContainer.ScaleTo(1, 0.1f).Ease(Ease.InOutSine));
    }

    // ---- answers of all special items

    public override bool IsSpecialItem() => true;
    public override int GetFireworksPriority() => -1;

    /// <summary>Back to its pool; a combo, which has none, is gone for good.</summary>
    public override void RemoveSelf()
    {
        if (!ShouldRecycleInstantly)
        {
            Object.Active = false;
            return;
        }
        OnBeforeRemove();
        this.Recycle();
    }

    /// <summary>The blast pays its sum at its end.</summary>
    public override bool CanRaiseScore(Hit hit = default) => false;

    public override Cell? CurrentCell
    {
        get => base.CurrentCell;
        set
        {
            if (value is not null) _lastCell = value;
            base.CurrentCell = value;
        }
    }

    public override void AfterPoolInit()
    {
        base.AfterPoolInit();
        RelativeContainer.LocalScale = Vector3.One;
        CanNotJoinToCombo = SpecialItemCanOnlyExplodeSelf = _jellyExploded = false;
        _blast = null;
        _lastCell = null;
        Picture.Active = true;
    }

    public override void OnBeforeRemove()
    {
        DisplayComboHint(false);
        base.OnBeforeRemove();
        _lastCell = null;
        _merge.ResetMe();
    }

    protected override void OnCellChanged()
    {
        base.OnCellChanged();
        if (CurrentCell?.HasCellItem() == true) DisplayComboHint(false);
    }

    /// <summary>It stays to be seen while its blast runs, which removes it.</summary>
    public override void StartExplode()
    {
        StopOtherAnimations();
        if (SpecialItemCanOnlyExplodeSelf) RemoveSelf();
    }

    public override void BringToFront() => ChangeSorting(new Sorting(Sorting.Collecting.Layer, 15000));
    public override void SendToBack() => OnCellChanged();
    public override void OnSubItemCreated() => Object.LocalPosition = CurrentCell!.GetFrozenLocalPosition();
}
