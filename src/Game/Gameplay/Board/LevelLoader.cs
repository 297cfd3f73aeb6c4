using System.Globalization;

namespace Lumo.Game.Gameplay;

/// <summary>Turns a level file, which has passed the <see cref="LevelRules"/>, into a board with everything on it.</summary>
public sealed class LevelLoader(LevelMetaData file, LevelRequest request, LevelBuilder builder)
{
    private readonly Dictionary<GroupId, ItemGroup> _groups = ReadGroups(file);
    private readonly int _height = LevelRules.HeightOf(file);
    private ItemFactory _factory = null!;

    /// <param name="extraMoves">Moves on top of the file's.</param>
    /// <param name="hasWonBefore">The player has won the level once.</param>
    public Level Build(int extraMoves, bool hasWonBefore)
    {
        var level = new Level
        {
            Request = request,
            CurrentItemGroups = _groups,
            Potions = new PotionColors(file.PotionColorData, _groups.Values),
            Name = file.Name ?? "",
            MaximumMovesAllowed = file.MoveCount + extraMoves,
            LevelMoves = file.MoveCount + extraMoves,
            Stars = [.. file.Stars],
            HasWonBefore = hasWonBefore,
            CurrentLevelBuilder = builder,
        };
        _factory = level.Factory = new ItemFactory(level, builder.ItemContainer);
        foreach (var type in KindsInPlay()) ItemResourcesManager.InitItem(type);

        if (_height < file.Height) level.PreDefinedFills = [.. Enumerable.Range(0, file.Width).Select(ReadWaitingItems)];
        var grid = BuildCells();
        level.CurrentGrid = grid;
        grid.CurrentLevel = level;
        LinkColumns(grid);
        foreach (var cell in grid.WalkOnAll())
        {
            Furnish(cell);
            FillCell(cell);
        }
        foreach (var cell in grid.WalkOnExistings())
        {
            CanCastShadowComponent.CastShadowIfPossible(cell);
            cell.CurrentItem?.OnBoardBuilt();
        }
        ReadGoals(level);
        FeedColumns(level);
        return level;
    }

    // ---- the file

    private static TiledEditorId TileOf(CellMetaData cell) => (TiledEditorId)cell.TiledObject!.Id;

    private static Dictionary<GroupId, ItemGroup> ReadGroups(LevelMetaData file)
    {
        var groups = new Dictionary<GroupId, ItemGroup>();
        foreach (var data in file.GroupList)
        {
            var number = int.Parse(data.Name![5..], NumberStyles.None);
            var id = number is >= 1 and <= 11 ? GroupId.Group1 + (number - 1) : GroupId.None;
            groups[id] = new ItemGroup(data, id);
        }
        return groups;
    }

    /// <summary>The tile that stands for a group tile, and the group it came from.</summary>
    private (TiledEditorId Tile, GroupId Group) Draw(TiledEditorId tile)
    {
        var id = tile.AsGroupId();
        return _groups.TryGetValue(id, out var group) ? (group.GetRandomTiledId(), id) : (tile, GroupId.None);
    }

    /// <summary>What waits above a column, the nearest first.</summary>
    private Queue<ItemDescription> ReadWaitingItems(int x)
    {
        var waiting = new Queue<ItemDescription>();
        for (var y = _height + 1; y < file.Height; y++)
        {
            var cell = file.CellAt(x, y);
            var (tile, group) = Draw(TileOf(cell));
            if (tile.AsItemType() is var type && type != ItemType.None)
                waiting.Enqueue(new ItemDescription(type, tile, new ItemProperties(cell.TiledObject!.Properties), group));
        }
        return waiting;
    }

    /// <summary>All that the level can hold, so that nothing has to be made for the first time while it is played.</summary>
    private IEnumerable<ItemType> KindsInPlay() => file.CellList
        .Select(static cell => cell.TiledObject!.Id)
        .Concat(file.CellList.Select(static cell => cell.CellItemId))
        .Concat(file.GroupList.SelectMany(static group => group.Items).Select(static item => item.Id))
        .Distinct()
        .Select(static tile => ((TiledEditorId)tile).AsItemType())
        .Concat([ItemType.SolidColor1, ItemType.Rocket, ItemType.Bomb, ItemType.DiscoBall])
        .Distinct();

    // ---- the board

    private HalyardGrid BuildCells()
    {
        builder.CellContainer.LocalPosition = new Vector3(1 - file.Width, 1 - _height, 0) / 2;
        var cells = new Cell[file.Width, _height];
        for (var x = 0; x < file.Width; x++)
            for (var y = 0; y < _height; y++)
                cells[x, y] = CellLook.Build(builder.CellContainer, x, y, exists: TileOf(file.CellAt(x, y)) != TiledEditorId.None);
        return new HalyardGrid(cells);
    }

    private static void LinkColumns(HalyardGrid grid)
    {
        foreach (var cell in grid.WalkOnAll()) cell.FreezePosition();
        for (var x = 0; x < grid.Width; x++)
        {
            Cell? below = null;
            for (var y = 0; y < grid.Height; y++)
            {
                var cell = grid[x, y];
                if (!cell.Exists) continue;
                cell.FirstExistingBottomCell = below;
                if (below?.Y == y - 1)
                {
                    cell.JustBelowCell = below;
                    below.JustAboveCell = cell;
                }
                below = cell;
            }
            below?.IsFilling = true;
        }
    }

    private void Furnish(Cell cell)
    {
        var data = file.CellAt(cell.X, cell.Y);
        if (data.BubbleCount > 0) cell.AddBubble(isReserved: false);
        if (data.CellItemId > 0) _factory.CoverCell(((TiledEditorId)data.CellItemId).AsItemType(), cell);
    }

    private void FillCell(Cell cell)
    {
        var data = file.CellAt(cell.X, cell.Y);
        var (tile, group) = Draw(TileOf(data));
        if (!cell.Exists) return;
        var properties = new ItemProperties(data.TiledObject!.Properties);
        var item = tile == TiledEditorId.Empty
            ? properties.WallGroup == null ? null : _factory.CreateItem(new ItemDescription(ItemType.Wall, properties: properties))
            : _factory.CreateItem(new ItemDescription(tile.AsItemType(), tile, properties, group));
        if (item != null) ItemFactory.Place(item, cell);
    }

    private void ReadGoals(Level level)
    {
        var goals = file.GoalList.Select(static data => new Goal(data.Name, data.Count)).Where(static goal => goal.Type != ItemType.None).ToList();
        // soap brings bubbles, which then have to go too
        if (goals.Exists(static goal => goal.Type == ItemType.Soap) && !goals.Exists(static goal => goal.Type == ItemType.Bubble))
            goals.Add(new Goal("bubblegoal", 0));
        level.Goals.AddRange(goals.OrderBy(static goal => goal.Order));
    }

    /// <summary>Tells the top cell of each column which groups feed it.</summary>
    private void FeedColumns(Level level)
    {
        foreach (var group in _groups.Values.Where(static group => group.UseForDrop))
        {
            group.SetCurrentLevel(level);
            level.HasIntervalGroups |= group.IsIntervalGroup;
            foreach (var cell in level.CurrentGrid.WalkOnExistings())
            {
                if (!cell.IsFilling || group.DropPosList.Count > 0 && !group.DropPosList.Contains(cell.X)) continue;
                if (group.IsIntervalGroup) cell.AddIntervalGroupId(group.GroupId);
                else cell.AddFillGroupId(group.GroupId, group.Ratio);
            }
        }
    }
}
