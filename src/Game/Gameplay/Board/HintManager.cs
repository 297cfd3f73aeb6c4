namespace Lumo.Game.Gameplay;

/// <summary>
/// Judges the board whenever it has changed. It marks the cubes that would leave a special item and the special items
/// that would merge. Once the board is still, it has a stuck one shuffled and sees when the level is lost.
/// </summary>
public sealed class HintManager : Component, IUpdated
{
    private static readonly WorldValue<HintManager?> _instance = new();

    private readonly List<MatchGroup> _groups = new(100);
    private Level? _level;
    private bool _enabled, _showsComboHints;
    private int _lastLostCheck;

    // the board as it was when it was last looked at
    private int _seenChanges, _failedShuffle;
    private bool _hasMove, _hasSpecialItem;

    public static HintManager? Instance => _instance.Value.OrNull();

    public int UpdateOrder => BoardOrder.Hints;

    protected override void OnWake() => _instance.Value = this;

    /// <summary>Takes over a new board.</summary>
    public void SceneReloadedSetups(Level level)
    {
        _level = level;
        _enabled = _showsComboHints = true;
        _lastLostCheck = 0;
        _seenChanges = _failedShuffle = -1;
    }

    public void EnableHints() => _enabled = true;

    /// <summary>No marks, no shuffles and no loss until <see cref="EnableHints"/>.</summary>
    public void DisableHints() => _enabled = false;

    /// <summary>Special items merge no more.</summary>
    public void DisableComboHints()
    {
        _showsComboHints = false;
        foreach (var cell in _level!.CurrentGrid.WalkOnExistings()) (cell.CurrentItem as SpecialItem)?.DisplayComboHint(false);
    }

    /// <summary>Takes the marks off the cubes.</summary>
    public void StopSpecialItemMarks()
    {
        foreach (var cell in _level!.CurrentGrid.WalkOnExistings()) (cell.CurrentItem as SolidColorItem)?.UpdateSprites(ItemType.None);
    }

    public void Update()
    {
        if (!_enabled || SlowCheckTime.ShouldPass || !LevelBuilder.IsLevelDataLoaded || TutorialManager.TutorialActive) return;
        if (_seenChanges != _level!.CurrentGrid.Changes) LookAt(_level.CurrentGrid);
        if (_level.LevelWon || _level.Collectors.AreAnyFull || FallManager.AreThereActiveAnimations() || FallManager.AreFallsBlocked()) return;
        if (!_hasMove) HandleStuckBoard();
        else if (_level.MovesLeft <= 0) HandleLastMove();
    }

    private void LookAt(HalyardGrid grid)
    {
        _seenChanges = grid.Changes;
        _hasMove = _hasSpecialItem = false;
        grid.PopulateAllMatchesIntoList(_groups);
        foreach (var group in _groups)
        {
            // special items that touch are no way out: they can be tapped also when they don't
            _hasMove |= group is { CanMatchExplode: true, CanGenerateCombo: false };
            foreach (var cell in group.AllCells)
                if (cell.HasItem)
                    Mark(cell.CurrentItem!, group);
        }
        grid.Return(_groups);
    }

    private void Mark(Item item, MatchGroup group)
    {
        if (item is SpecialItem special)
        {
            // nobody can tap a covered one
            _hasSpecialItem |= special.CurrentCell?.HasCellItem() == false;
            if (_showsComboHints && !special.IsFalling) special.DisplayComboHint(group.CanGenerateCombo);
        }
        else if (item is SolidColorItem cube)
        {
            if (!group.CanGenerateSpecialItem) cube.UpdateSprites(ItemType.None);
            // while one of them still falls, all keep what they show
            else if (!group.AtLeastOneFalling) cube.UpdateSprites(group.SpecialItemType);
        }
    }

    private void HandleStuckBoard()
    {
        var grid = _level!.CurrentGrid;
        if (!grid.WalkOnExistings().All(static cell => cell.CanItemsFallInside())) return;
        if (_failedShuffle != grid.Changes)
        {
            _enabled = false;
            if (ShuffleManager.TryShuffle(grid)) return;
            _enabled = true;
            _failedShuffle = grid.Changes;
        }
        if (!_hasSpecialItem) Lose(_level.LostLevelWithoutExtraMoves);
        else if (_level.MovesLeft <= 0) Lose(_level.LostLevel);
    }

    /// <summary>It takes two looks in a row: in the first frame after a move nothing falls yet.</summary>
    private void HandleLastMove()
    {
        if (_lastLostCheck == Time.Frame - 1) Lose(_level!.LostLevel);
        else _lastLostCheck = Time.Frame;
    }

    private void Lose(Action how)
    {
        _enabled = false;
        how();
    }
}
