namespace Lumo.Game.Gameplay;

/// <summary>
/// Judges the board whenever it has changed. It marks the cubes that would leave a special item and the special items
/// that would merge. Once the board is still, it has a stuck one shuffled and sees when the level is lost.
/// </summary>
public sealed class HintManager(Level level) : Component, IUpdated
{
    private readonly List<MatchGroup> _groups = new(100);
    private bool _enabled = true, _showsComboHints = true, _isStill;

    // the board as it was when it was last looked at
    private int _seenChanges = -1, _failedShuffle = -1;
    private bool _hasMove, _hasSpecialItem;

    public int UpdateOrder => BoardOrder.Hints;

    public void EnableHints() => _enabled = true;

    /// <summary>No marks, no shuffles and no loss until <see cref="EnableHints"/>.</summary>
    public void DisableHints() => _enabled = false;

    /// <summary>Special items merge no more.</summary>
    public void DisableComboHints()
    {
        _showsComboHints = false;
        foreach (var cell in level.CurrentGrid.WalkOnExistings()) (cell.CurrentItem as SpecialItem)?.DisplayComboHint(false);
    }

    /// <summary>Takes the marks off the cubes.</summary>
    public void StopSpecialItemMarks()
    {
        foreach (var cell in level.CurrentGrid.WalkOnExistings()) (cell.CurrentItem as SolidColorItem)?.UpdateSprites(ItemType.None);
    }

    public void Update()
    {
        if (!_enabled || SlowCheckTime.ShouldPass || !LevelBuilder.IsLevelDataLoaded || level.Tutorial is not null) return;
        var hasChanged = _seenChanges != level.CurrentGrid.Changes;
        if (hasChanged) LookAt(level.CurrentGrid);
        // it takes two looks in a row: in the first frame after a move or a flight nothing may fall yet
        var wasStill = _isStill && !hasChanged;
        _isStill = level.IsStill;
        if (level.LevelWon || !_isStill || !wasStill) return;
        if (!_hasMove) HandleStuckBoard();
        else if (level.MovesLeft <= 0) Lose(level.LostLevel);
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
        var grid = level.CurrentGrid;
        if (!grid.WalkOnExistings().All(static cell => cell.CanItemsFallInside())) return;
        if (_failedShuffle != grid.Changes)
        {
            _enabled = false;
            if (ShuffleManager.TryShuffle(grid)) return;
            _enabled = true;
            _failedShuffle = grid.Changes;
        }
        if (!_hasSpecialItem) Lose(level.LostLevelWithoutExtraMoves);
        else if (level.MovesLeft <= 0) Lose(level.LostLevel);
    }

    private void Lose(Action how)
    {
        _enabled = false;
        how();
    }
}
