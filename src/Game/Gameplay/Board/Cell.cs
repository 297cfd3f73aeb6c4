namespace Lumo.Game.Gameplay;

/// <summary>
/// One place of the board. It holds at most one item, and may have something that covers it and a bubble around
/// what it holds.
/// </summary>
public sealed class Cell : Component
{
    private const int BubbleScore = 500;

    private Cell[]? _neighbours, _neighboursWithCorners;
    private List<GroupId>? _intervalGroups, _fillGroups;
    private int[] _fillWeights = [];
    private Sequence? _shake;
    private int _lastUncovered;

    public int X { get; init; }

    /// <summary>Row, counted from the bottom.</summary>
    public int Y { get; init; }

    /// <summary>False for a hole in the board.</summary>
    public bool Exists { get; init; }

    public HalyardGrid CurrentGrid { get; set; } = null!;

    /// <summary>Shown while the cell has a bubble.</summary>
    public required Sprite BubbleSpriteRenderer { get; init; }

    // ---- neighbours

    /// <summary>The next existing cell below in the column, across holes.</summary>
    public Cell? FirstExistingBottomCell { get; set; }

    public Cell? JustAboveCell { get; set; }
    public Cell? JustBelowCell { get; set; }

    /// <summary>Nothing can fall any further from here.</summary>
    public bool IsFloor => FirstExistingBottomCell is null;

    /// <summary>The existing cells around, clockwise from the left.</summary>
    public Cell[] GetCachedNeigbours(bool includeCorners) => includeCorners
        ? _neighboursWithCorners ??= CurrentGrid.FindNeighbours(this, includeCorners)
        : _neighbours ??= CurrentGrid.FindNeighbours(this, includeCorners);

    /// <summary>What it holds stands in the way of something that has to come down.</summary>
    public bool IsUnderToy()
    {
        for (var y = Y + 1; y < CurrentGrid.Height; y++)
            if (CurrentGrid[X, y] is { HasItem: true, CurrentItem: { } above } && above.HasToComeDown())
                return true;
        return false;
    }

    /// <summary>Where this cell lies, seen from another.</summary>
    public Direction GetDirectionTo(Cell? cell) => cell is null ? Direction.None : (Math.Sign(X - cell.X), Math.Sign(Y - cell.Y)) switch
    {
        (0, 1) => Direction.Up,
        (0, -1) => Direction.Down,
        (-1, 1) => Direction.LeftUp,
        (-1, 0) => Direction.Left,
        (-1, -1) => Direction.LeftDown,
        (1, 1) => Direction.RightUp,
        (1, 0) => Direction.Right,
        (1, -1) => Direction.RightDown,
        _ => Direction.None,
    };

    // ---- place

    private Vector3 _frozenPosition, _frozenLocalPosition;

    /// <summary>Remembers where the cell stands once the board is laid out. Flights and falls aim there.</summary>
    public void FreezePosition() => (_frozenPosition, _frozenLocalPosition) = (Object.Position, Object.LocalPosition);

    /// <summary>The whole board has moved.</summary>
    public void MoveFrozenPosition(Vector3 by) => _frozenPosition += by;

    public Vector3 GetFrozenPosition() => _frozenPosition;

    /// <summary>The same place as items have it.</summary>
    public Vector3 GetFrozenLocalPosition() => _frozenLocalPosition;

    // ---- what it holds

    /// <summary>The item in the cell. The item's <see cref="Item.CurrentCell"/> always says the same.</summary>
    public Item? CurrentItem
    {
        get;
        set
        {
            if (ReferenceEquals(field, value)) return;
            var old = field;
            field = value;
            CurrentGrid.Touch();
            if (old is not null && ReferenceEquals(old.CurrentCell, this)) old.CurrentCell = null;
            value?.CurrentCell = this;
        }
    }

    /// <summary>True while it holds an item that is still in play.</summary>
    public bool HasItem => CurrentItem is { ReCycled: false };

    /// <summary>What covers the cell and takes the hits for whatever stands in it, such as ivy.</summary>
    public Item? CellItem { get; private set; }

    public bool HasCellItem() => CellItem is not null;

    /// <summary>Covers the cell; one that is covered stays as it is.</summary>
    public void AddCellItem(Item item)
    {
        if (CellItem is not null) return;
        CellItem = item;
        item.SetMasterCell(this);
        CurrentGrid.Touch();
    }

    /// <summary>Uncovers the cell, when what covers it is removed.</summary>
    public void RemoveCellItem()
    {
        CellItem = null;
        CurrentGrid.Touch();
    }

    /// <summary>Something covers the cell, or did until a hit of this frame removed it: it takes all hits of the frame.</summary>
    public bool IsShielded => HasCellItem() || _lastUncovered == Time.Frame;

    /// <summary>Hits what covers the cell; true when that removed it.</summary>
    public bool ExplodeCellItem(Hit hit)
    {
        if (CellItem is null || !CellItem.TryExplode(hit)) return false;
        _lastUncovered = Time.Frame;
        return true;
    }

    /// <summary>A blaster takes the cover off, whatever it is.</summary>
    public void ExplodeCellItemWithBlaster()
    {
        CellItem?.TryExplode(default);
        RemoveCellItem();
    }

    // ---- falls

    /// <summary>Pending reasons to let nothing fall in.</summary>
    public int Refusals { get; private set; }

    /// <summary>Lets nothing fall in until <see cref="AcceptsFallInside"/> has been called as often.</summary>
    public void RejectsFallInside() => Refusals++;

    public void AcceptsFallInside() => Refusals--;

    /// <summary>Lets nothing fall into some cells.</summary>
    public static Hold Close(IReadOnlyList<Cell> cells) => new(
        () => { foreach (var cell in cells) cell.RejectsFallInside(); },
        () => { foreach (var cell in cells) cell.AcceptsFallInside(); });

    public bool CanItemsFallInside() => Refusals == 0;

    /// <summary>Something can come from above, maybe after a while. False below what stands for good.</summary>
    public bool CanBeFilled()
    {
        for (var y = Y + 1; y < CurrentGrid.Height; y++)
            if (CurrentGrid[X, y].CurrentItem is DispenserItem)
                return false;
        return true;
    }

    /// <summary>Tells covers of an item that falls away behind them or comes to rest there.</summary>
    public void UpdateFall(Cell targetCell)
    {
        CellItem?.UpdateOnFallBehind();
        var comesToRest = targetCell.FirstExistingBottomCell is not { } below || below.CurrentItem is { IsFalling: false };
        if (comesToRest) targetCell.CellItem?.UpdateOnFallBehind();
    }

    // ---- refill of the top cell of a column

    /// <summary>True for the cell that new items of the column fall into.</summary>
    public bool IsFilling { get; set; }

    public void AddIntervalGroupId(GroupId id) => (_intervalGroups ??= []).Add(id);

    public void AddFillGroupId(GroupId id, int ratio)
    {
        (_fillGroups ??= []).Add(id);
        _fillWeights = [.. _fillWeights, _fillWeights.LastOrDefault() + Math.Clamp(ratio, 0, 100)];
    }

    /// <summary>The next item from above, or null when there is none at the moment.</summary>
    public Item? CreateRefillItem()
    {
        if (_fillGroups is null) return null;
        var level = CurrentGrid.CurrentLevel;
        if (level.PreDefinedFills is { } fills && fills[X].TryDequeue(out var next)) return level.Factory.CreateItem(next);
        if (_intervalGroups is not null && level.GetIntervalCompletedGroups(_intervalGroups) is var group && group != GroupId.None)
            return level.GetItemByGroupId(group);

        // when all weights are 0, any group will do to begin with
        var first = Math.Max(0, Chance.Play.PickWeighted(_fillWeights));
        for (var i = 0; i < _fillGroups.Count; i++)
            if (level.GetItemByGroupId(_fillGroups[(first + i) % _fillGroups.Count]) is { } item)
                return item;
        return null;
    }

    // ---- bubbles

    public bool HasBubble { get; private set; }

    /// <summary>A bubble is on its way.</summary>
    public bool ReservedForBubble { get; private set; }

    /// <summary>A bubble may come here. Only something that is cleared in its cell can pop it, so there must be something, now or later.</summary>
    public bool CanTakeBubble => !HasBubble && !ReservedForBubble && !HasCellItem() && (HasItem ? CurrentItem!.CanBeInsideBubble() : CanBeFilled());

    /// <summary>Number of the frame in which the last bubble went.</summary>
    public int LastBubbleRemoved { get; private set; }

    public void AddBubble(bool isReserved)
    {
        CurrentGrid.BubbleCount++;
        ReservedForBubble = isReserved;
        if (!isReserved) ShowBubble();
    }

    /// <summary>The bubble that was on its way is here.</summary>
    public void ApplyReservedBubble()
    {
        if (!ReservedForBubble) return;
        ReservedForBubble = false;
        ShowBubble();
        Wobble((0.8f, 0.06f), (1.14f, 0.1f), (0.93f, 0.09f), (1.03f, 0.08f), (1, 0.07f));
    }

    /// <summary>A wall hides what is behind it.</summary>
    public void HideBubble() => BubbleSpriteRenderer.Enabled = false;

    public void ShowHiddenBubble() => BubbleSpriteRenderer.Enabled = HasBubble;

    public void RemoveBubble()
    {
        if (!HasBubble) return;
        HasBubble = false;
        LastBubbleRemoved = Time.Frame;
        HideBubble();
        BubbleLook.Pops.PlaySound();
        ParticlePool.PlayParticle(BubbleLook.Pops.Effect!, _frozenPosition);
        CurrentGrid.CurrentLevel.DecreaseGoal(ItemType.Bubble);
    }

    /// <summary>What a bubble adds to the score of an item that went in the same frame.</summary>
    public int GetBubbleScoreIfPossible() => LastBubbleRemoved == Time.Frame ? BubbleScore : 0;

    public void ShakeBubble()
    {
        if (HasBubble) Wobble((0.9f, 0.05f), (1.06f, 0.08f), (0.95f, 0.05f), (1.03f, 0.04f), (1, 0.05f));
    }

    private void ShowBubble()
    {
        HasBubble = true;
        BubbleSpriteRenderer.Enabled = true;
    }

    private void Wobble(params ReadOnlySpan<(float Height, float Seconds)> steps)
    {
        _shake?.Kill();
        _shake = new Sequence();
        foreach (var (height, seconds) in steps) _shake.Append(BubbleSpriteRenderer.Object.ScaleTo(new Vector3(1 / height, height, 1), seconds));
    }

    // ---- items that are thrown into the cell

    private ItemType _reservedItemType;

    /// <summary>An item is being thrown into the cell.</summary>
    public bool ReservedForGeneratorItem { get; private set; }

    public void ReserveForItem(ItemType type)
    {
        if (ReservedForGeneratorItem) return;
        ReservedForGeneratorItem = true;
        _reservedItemType = type;
        RejectsFallInside();
    }

    /// <summary>The thrown item has landed: it takes the place of whatever is there.</summary>
    public void ApplyReservedItem()
    {
        if (!ReservedForGeneratorItem) return;
        ReservedForGeneratorItem = false;
        AcceptsFallInside();
        var level = CurrentGrid.CurrentLevel;
        if (CurrentItem is { } replaced)
        {
            var type = replaced.GetItemType();
            replaced.RemoveSelf();
            if (level.GetGoalFromItemType(type) != null) level.DecreaseGoal(type);
        }
        if (level.Factory.CreateItemAtCell(_reservedItemType, this) is not { } item) return;
        CanCastShadowComponent.CastShadowIfPossible(this);
        PopUp(item);
    }

    private static void PopUp(Item item)
    {
        item.BringToFront();
        var sequence = new Sequence().Of(item.Object);
        foreach (var size in (ReadOnlySpan<float>)[0.85f, 1.1f, 0.95f, 1.05f, 1])
            sequence.Append(item.Object.ScaleTo(new Vector3(size, size, 1), 0.1f).Ease(Ease.Linear));
        sequence.OnDone(item.SendToBack);
    }

    public override string ToString() => $"[Cell: X={X}, Y={Y}]";
}
