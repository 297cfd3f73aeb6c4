namespace Lumo.Game.Gameplay;

/// <summary>The road of a tap, and of every other hit, through the board.</summary>
public sealed partial class HalyardGrid
{
    /// <summary>The player has tapped a cell; null and empty cells are no move.</summary>
    public void UserPerfomedTouchOnCell(Cell? theCell)
    {
        if (theCell is null) return;
        if (theCell.CellItem is { } cover) cover.PlayWrongMove();
        else if (theCell.CurrentItem is { } item && !TryMove(theCell, item)) item.PlayWrongMove();
    }

    private bool TryMove(Cell cell, Item item)
    {
        if (item.LatestExplode == Time.Frame || !item.CanBeTapped()) return false;
        var group = GetMatch(cell)!;
        if (item.IsSpecialItem())
        {
            CurrentLevel.IncreaseMoveCount();
            if (item.CanRaiseScore()) CurrentLevel.RaiseScore(group.Score);
            if (!group.CanGenerateCombo || !TryMerge(group)) ExplodeCell(cell);
        }
        else
        {
            if (!group.CanMatchExplode) return false;
            CurrentLevel.IncreaseMoveCount();
            foreach (var member in group.AllCells) ExplodeCell(member, default, group);
            CurrentLevel.RaiseScore(group.Score);
        }
        CurrentLevel.JellyItemManager.Spread();
        CurrentLevel.ExplodeEnded();
        CurrentLevel.TouchOccured();
        return true;
    }

    /// <summary>Touching special items fly together; the combo that they make goes off when the last one is there.</summary>
    private bool TryMerge(MatchGroup group)
    {
        var target = group.ClickedCell!;
        if (CurrentLevel.Factory.CreateComboItem(group, target.GetFrozenPosition()) is not { } combo) return false;
        AudioManager.Play(AudioTag.ComboMerge);
        var lastFlight = combo.Merge(group);
        target.CurrentItem = combo;
        Routine.InScene(combo.StartAutoExplode(lastFlight));
        return true;
    }

    /// <summary>Hits what is in a cell. Every hit of the game comes through here.</summary>
    /// <param name="cell">The cell; null is no hit.</param>
    /// <param name="hit">What hits it, and how.</param>
    /// <param name="group">The tapped group that the cell belongs to; null for every other hit. Only groups make neighbours react.</param>
    /// <returns>True when the hit removed the item, or what covered it.</returns>
    public bool ExplodeCell(Cell? cell, Hit hit = default, MatchGroup? group = null)
    {
        if (cell is null) return false;
        if (cell.HasCellItem() || cell.IsShielded && !hit.IsForced) return cell.ExplodeCellItem(hit);
        var item = cell.HasItem ? cell.CurrentItem : null;
        // asked before the hit, which may change it
        var color = item?.GetMatchType() ?? MatchType.None;
        if (item is null || !item.TryExplode(hit))
        {
            cell.ShakeBubble();
            return false;
        }

        item.Uncount();
        var inner = item.ExtractSubItem();
        inner?.Object.SetParent(item.Object.Parent);
        CanCastShadowComponent.HideShadowIfPossible(cell);
        CurrentLevel.TotalExplodedItemCount++;
        if (item is SolidColorItem or SpecialItem) cell.RemoveBubble();
        else cell.ShakeBubble();

        if (group == null)
        {
            if (item.CanRaiseScore(hit)) CurrentLevel.RaiseScore(item.GetScore() + cell.GetBubbleScoreIfPossible());
            Leave(cell, item);
            CreateSubItem(inner, cell);
            CanCastShadowComponent.CastShadowIfPossible(cell);
            return true;
        }

        group.Score += cell.GetBubbleScoreIfPossible();
        if (group.CanGenerateSpecialItem)
        {
            CurrentLevel.DecreaseGoal(item.GetItemType());
            ((SolidColorItem)item).MoveToSpecialItem(group.ClickedCell!);
            cell.CurrentItem = null;
            if (ReferenceEquals(cell, group.ClickedCell)) LeaveSpecialItem(cell, group);
        }
        else Leave(cell, item);
        HitNeighbours(cell, color, group);
        CreateSubItem(inner, cell);
        return true;
    }

    /// <summary>The item leaves the board: to its goal if that wants it, else into a collector of its colour, else for good.</summary>
    private void Leave(Cell cell, Item item)
    {
        var type = item.GetItemType();
        var isWanted = CurrentLevel.CanBeCollected(type);
        if (isWanted && item.CanBeCollectedWithAnimation()) item.StartCollect();
        else if (!CurrentLevel.Collectors.TryCollect(item, cell, hasMerged: false))
        {
            if (isWanted) CurrentLevel.DecreaseGoal(type);
            item.StartExplode();
        }
        cell.CurrentItem = null;
    }

    private void LeaveSpecialItem(Cell cell, MatchGroup group)
    {
        var special = CurrentLevel.Factory.CreateSpecialItem(group.SpecialItemType, group.MatchType, cell.GetFrozenPosition(), cell);
        if (special == null) return;
        cell.CurrentItem = special;
        CanCastShadowComponent.CastShadowIfPossible(cell);
        special.PlaySpecialItemCreationAnimation();
        AudioManager.PlayAudioProps(new AudioProps(AudioTag.ItemSpecialCreate, group.SpecialItemType switch
        {
            ItemType.Rocket => Sounds.ItemSpecialCreateRocket,
            ItemType.Bomb => Sounds.ItemSpecialCreateBomb,
            _ => Sounds.ItemSpecialCreateDiscoBall,
        }));
    }

    /// <summary>
    /// What stands beside an exploding cube may be hit by it, and covers after that. An item that touches several cubes
    /// of a group takes one hit all the same: it accepts only one in a frame.
    /// </summary>
    private void HitNeighbours(Cell cell, MatchType color, MatchGroup group)
    {
        var neighbours = cell.GetCachedNeigbours(includeCorners: false);
        foreach (var neighbour in neighbours)
            if (neighbour is { HasItem: true, CurrentItem: { } item } && !neighbour.IsShielded && item.MasterItemExplode != Time.Frame)
                React(neighbour, item);
        foreach (var neighbour in neighbours)
            if (neighbour.CellItem is { } cover)
                React(neighbour, cover);

        void React(Cell neighbour, Item item)
        {
            if (group.AllCells.Contains(neighbour) || !item.CanExplodeDueToExplodeInNeigbour(color)) return;
            ExplodeCell(neighbour, new Hit { Beside = color });
            var isGone = !ReferenceEquals(neighbour.CurrentItem, item) && !ReferenceEquals(neighbour.CellItem, item);
            if (isGone || item.CanGenerateScoreOnEachTryExplode() && item.CanGenerateScoreThisTurn()) group.Score += item.GetScore();
        }
    }

    /// <summary>Puts an item that another one held into the cell that has become free.</summary>
    private static void CreateSubItem(Item? subItem, Cell currentCell)
    {
        if (subItem is null) return;
        subItem.CurrentCell = currentCell;
        subItem.OnSubItemCreated();
    }
}
