using System.Collections.Immutable;

namespace Lumo.Game.Gameplay;

/// <summary>
/// The board's gravity, and its count of what is going on: taps, falls, boosters, shuffles and the end of the level wait
/// for these counters. Whoever raises one has to lower it again.
/// </summary>
public sealed class FallManager : Component, IUpdated
{
    private static readonly WorldValue<FallManager?> _instance = new();

    private readonly List<FallAnimation> _motions = [];
    private ImmutableArray<Cell> _cells = [], _fillingCells = [];
    private BoardWindows? _windows;
    private float _middle;
    private bool _started;
    private int _falls, _mechanicAnimations, _statAnimations, _fallBlockers;

    public static FallManager? Instance => _instance.Value.OrNull();

    public int UpdateOrder => BoardOrder.Falls;

    /// <summary>Height above the middle of the board from which new items come: out of sight, behind the panel above it.</summary>
    public float FallReference { get; set; } = 5.4f;

    protected override void OnWake() => _instance.Value = this;

    /// <summary>Takes over a new board, on which nothing goes on yet.</summary>
    public void SceneReloadedSetups(HalyardGrid grid)
    {
        _cells = grid.WalkOnExistings();
        _fillingCells = [.. _cells.Where(static cell => cell.IsFilling)];
        _middle = (grid.Height - 1) / 2f;
        foreach (var motion in _motions)
        {
            motion.IsListed = false;
            BoardWindows.Leave(motion.Item);
        }
        _windows?.Close();
        _windows = World.Current.Drawing.IsWatched ? new BoardWindows(grid) : null;
        _motions.Clear();
        _started = false;
        _falls = _mechanicAnimations = _statAnimations = _fallBlockers = 0;
    }

    /// <summary>Lets items fall from now on. A fresh board stands still until the first item leaves it.</summary>
    public static void StartRunning() => Instance?._started = true;

    // ---- the counters

    /// <summary>Special items, merges or shuffles are at work: no taps.</summary>
    public static bool AreThereMechanicAnimations() => Instance is { _mechanicAnimations: > 0 };

    /// <summary>Items fall.</summary>
    public static bool AreThereFallingItems() => Instance is { _falls: > 0 };

    /// <summary>Nothing may fall for the moment.</summary>
    public static bool AreFallsBlocked() => Instance is { _fallBlockers: > 0 };

    /// <summary>Items fall, special items work, or something is on its way to a goal.</summary>
    public static bool AreThereActiveAnimations() => Instance is { } manager && manager._falls + manager._mechanicAnimations + manager._statAnimations > 0;

    public static void IncreaseMechanicAnimation() => Instance?._mechanicAnimations += 1;
    public static void DecreaseMechanicAnimation() => Instance?._mechanicAnimations -= 1;

    /// <summary>Something is on its way to a goal.</summary>
    public static void IncreaseStatAnimation() => Instance?._statAnimations += 1;
    public static void DecreaseStatAnimation() => Instance?._statAnimations -= 1;

    public static void IncreaseWaitingFallBlocker() => Instance?._fallBlockers += 1;
    public static void DecreaseWaitingFallBlocker() => Instance?._fallBlockers -= 1;

    /// <summary>For what is on its way to a goal.</summary>
    public static Hold HoldStat() => new(IncreaseStatAnimation, DecreaseStatAnimation);

    /// <summary>Lets nothing fall.</summary>
    public static Hold HoldFalls() => new(IncreaseWaitingFallBlocker, DecreaseWaitingFallBlocker);

    /// <summary>Lets nothing fall, and nobody tap.</summary>
    public static Hold HoldBoard() => new(
        static () =>
        {
            IncreaseMechanicAnimation();
            IncreaseWaitingFallBlocker();
        },
        static () =>
        {
            DecreaseMechanicAnimation();
            DecreaseWaitingFallBlocker();
        });

    /// <summary>The sum of all counters: 0 on a quiet board.</summary>
    public int Busy => _falls + _mechanicAnimations + _statAnimations + _fallBlockers;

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
    }

    /// <summary>New items of a column come in one above the other.</summary>
    private float StartHeight(Cell cell)
    {
        var usual = _middle + FallReference;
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
