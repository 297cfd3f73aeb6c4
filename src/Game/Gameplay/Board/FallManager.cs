using System.Collections.Immutable;

namespace Lumo.Game.Gameplay;

/// <summary>
/// The board's gravity, and its count of what is going on: taps, falls, boosters, shuffles and the end of the level wait
/// for these counters. Whoever raises one has to lower it again.
/// </summary>
public sealed class FallManager(Level level) : Component, IUpdated
{
    private readonly List<FallAnimation> _motions = [];
    private ImmutableArray<Cell> _cells = [], _fillingCells = [];
    private BoardWindows? _windows;
    private float _middle;
    private bool _started;
    private int _falls, _mechanicAnimations, _progress, _fallBlockers;

    public int UpdateOrder => BoardOrder.Falls;

    /// <summary>The board stands, and nothing goes on there yet.</summary>
    protected override void OnWake()
    {
        var grid = level.CurrentGrid;
        _cells = grid.WalkOnExistings();
        _fillingCells = [.. _cells.Where(static cell => cell.IsFilling)];
        _middle = (grid.Height - 1) / 2f;
        _windows = World.Current.Drawing.IsWatched ? new BoardWindows(grid) : null;
        // what was taken off while the board was built is no reason to fall
        _started = false;
    }

    /// <summary>Lets items fall from now on. A fresh board stands still until the first item leaves it.</summary>
    public void StartRunning() => _started = true;

    // ---- the counters

    /// <summary>Special items, merges or shuffles are at work: no taps.</summary>
    public bool AreThereMechanicAnimations() => _mechanicAnimations > 0;

    /// <summary>Items fall.</summary>
    public bool AreThereFallingItems() => _falls > 0;

    /// <summary>Nothing may fall for the moment.</summary>
    public bool AreFallsBlocked() => _fallBlockers > 0;

    public void IncreaseMechanicAnimation() => _mechanicAnimations++;
    public void DecreaseMechanicAnimation() => _mechanicAnimations--;

    /// <summary>For what is on its way to a goal: the player plays on meanwhile, but the board isn't still.</summary>
    public Hold HoldProgress() => new(() => _progress++, () => _progress--);

    /// <summary>Lets nothing fall.</summary>
    public Hold HoldFalls() => new(() => _fallBlockers++, () => _fallBlockers--);

    /// <summary>Lets nothing fall, and nobody tap.</summary>
    public Hold HoldBoard() => new(
        () =>
        {
            _mechanicAnimations++;
            _fallBlockers++;
        },
        () =>
        {
            _mechanicAnimations--;
            _fallBlockers--;
        });

    /// <summary>The sum of all counters: 0 on a quiet board.</summary>
    public int Busy => _falls + _mechanicAnimations + _progress + _fallBlockers;

    // ---- falls

    public void Update()
    {
        if (_started && _fallBlockers == 0)
        {
            foreach (var cell in _cells)
                if (cell is { HasItem: true, FirstExistingBottomCell: { HasItem: false } below } && below.CanItemsFallInside() && cell.CurrentItem!.CanFall())
                    FallItemInCell(cell, below);
            foreach (var cell in _fillingCells)
                if (!cell.HasItem && cell.CanItemsFallInside())
                    Refill(cell);
        }
        if (_motions.Count > 0) MoveFalling();
    }

    /// <summary>An item starts to fall.</summary>
    internal void Begin(FallAnimation motion)
    {
        _falls++;
        if (motion.IsListed) return;
        motion.IsListed = true;
        _motions.Add(motion);
    }

    /// <summary>It has landed or left the board.</summary>
    internal void End() => _falls--;

    private static void FallItemInCell(Cell source, Cell target)
    {
        source.UpdateFall(target);
        var item = source.CurrentItem!;
        item.IsFalling = true;
        item.AppendFallAnimation(target);
        target.CurrentItem = item;
    }

    private void Refill(Cell cell)
    {
        if (cell.CreateRefillItem() is not { ReCycled: false } item) return;
        cell.CurrentItem = item;
        item.FilledNewly = true;
        item.Object.LocalPosition = cell.GetFrozenLocalPosition() with { Y = StartHeight(cell) };
        item.AppendFallAnimation(cell);
        // pieces of a stone or a billboard that come in from above go alone
        (item as LinkedItem)?.OnBoardBuilt();
    }

    /// <summary>New items of a column come in one above the other.</summary>
    private float StartHeight(Cell cell)
    {
        var usual = _middle + level.CurrentLevelBuilder.Screen.FallReference;
        return cell.FirstExistingBottomCell?.CurrentItem is { IsFalling: true, FilledNewly: true } before && before.Object.LocalPosition.Y > usual - 0.2f
            ? before.Object.LocalPosition.Y + 1
            : usual;
    }

    private void MoveFalling()
    {
        var delta = Time.Delta;
        var kept = 0;
        for (var i = 0; i < _motions.Count; i++)
        {
            var motion = _motions[i];
            motion.Step(delta);
            motion.IsListed = motion.IsFalling();
            if (motion.IsListed) _windows?.Follow(motion.Item);
            else BoardWindows.Leave(motion.Item);
            if (motion.IsListed) _motions[kept++] = motion;
        }
        _motions.RemoveRange(kept, _motions.Count - kept);
    }
}
