/*
 * Builds small levels out of items or a drawn board and runs a script on them that hits the items,
 * lets them fall or feeds collectors. Read and Make produce the level data. Open stores it in the
 * level request, builds the gameplay scene and starts the script as a routine. The scripts are
 * iterators, so none of their code runs before the routine steps them, and they first wait for
 * LevelBuilder.IsLevelDataLoaded because the grid is read from the active level.
 */
using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>Items on a piece of board, to be looked at when they change.</summary>
internal sealed class ItemShowcase : IItemStage
{
    /// <summary>Nobody explains anything in this one.</summary>
    private const int LevelNo = 8;

    /// <summary>
    /// Row 0 is the bottom one, so the items stand in the middle of five rows with two rows of
    /// cubes under them. ShowFalls needs these two.
    /// </summary>
    private const int Height = 5, ItemRow = 2;
    private const float SecondsBetweenItems = 0.2f, SecondsBetweenRounds = 1;

    /// <summary>Every kind that is collected, in its variants or three times.</summary>
    public static IEnumerable<(string Name, Action Build)> OfKinds => Enum.GetValues<ItemType>().Select(ItemKinds.Of)
        .Where(static kind => kind is { Tiles.Length: > 0, Goals.Length: > 0 } && !kind.Type.IsCube())
        .Select(static kind => ($"{kind.Type}", (Action)(() => new ItemShowcase().Show(kind.Tiles.Length > 1 ? kind.Tiles : [.. Enumerable.Repeat(kind.Tiles[0], 3)]))));

    public void Show(params TiledEditorId[] items) => Show(items, turnsBeforeHit: 0);

    /// <summary>
    /// The whole item row counts as shown. At least one item is needed, because Read takes the goal
    /// from the first.
    /// </summary>
    public void Show(TiledEditorId[] items, int turnsBeforeHit) => Open(Read(items), Play(static cell => cell.Y == ItemRow, turnsBeforeHit));

    /// <summary>
    /// The board is drawn with its top row first. An x gets the given cell, a dot an empty tile
    /// object, and any other letter a cube from the fill group. All rows must be as long as the
    /// first.
    /// </summary>
    public void Show(CellMetaData cell, (string Name, int Count) goal, params string[] board)
    {
        var level = Make(board[0].Length, board.Length, goal.Name, (x, y) => board[^(y + 1)][x] == '.' ? new() : null);
        level.GoalList[0].Count = goal.Count;
        var letters = string.Concat(board);
        // Make lists its cells from the top row down, just as the joined rows run. With rows of 3,
        // an x in the second row and third column is letter 5 and cell 5.
        for (var i = 0; i < letters.Length; i++)
            if (letters[i] == 'x')
                level.CellList[i] = cell;
        Open(level, Play(place => board[^(place.Y + 1)][place.X] == 'x', turnsBeforeHit: 0));
    }

    public void Show(TiledEditorId tile, (string Name, int Count) goal, params string[] board) =>
        Show(new CellMetaData { TiledObject = new() { Id = (int)tile } }, goal, board);

    /// <summary>
    /// It takes a stage, so Showcases.ToBuild hands it a new ItemShowcase.
    /// </summary>
    [Showcase("Falls")]
    private static void ShowFalls(IItemStage stage) => stage.ShowFalls(
        TiledEditorId.Balloon, TiledEditorId.BarrelItem, TiledEditorId.CoconutItem, TiledEditorId.EasterEgg, TiledEditorId.Honey,
        TiledEditorId.GiftItem, TiledEditorId.Pinata, TiledEditorId.PotionRed, TiledEditorId.WaterMelon);

    /// <summary>
    /// Hits the bottom row once for each row beneath the items, so two rounds bring them from row 2
    /// down to row 0.
    /// </summary>
    public void ShowFalls(params TiledEditorId[] items)
    {
        Open(Read(items), Drop());

        static IEnumerator<Wait> Drop()
        {
            yield return Wait.Until(static () => LevelBuilder.IsLevelDataLoaded);
            var grid = LevelBuilder.ActiveLevel!.CurrentGrid;
            for (var drop = 0; drop < ItemRow; drop++)
            {
                yield return Wait.Seconds(SecondsBetweenRounds);
                for (var x = 0; x < grid.Width; x++)
                {
                    // gifts fall once they are open
                    if (grid[x, ItemRow].CurrentItem is GiftItem { LayerCount: > 1 }) grid.ExplodeCell(grid[x, ItemRow]);
                    grid.ExplodeCell(grid[x, 0]);
                }
            }
        }
    }

    public static void Open(LevelMetaData level, IEnumerator<Wait> script)
    {
        LevelBuilder.Request = new LevelRequest(LevelNo) { File = level };
        GameplayScene.Build(new LevelShowcase());
        Routine.InScene(script);
    }

    /// <summary>
    /// Hits the shown items round after round until all are recycled, then loads the current scene
    /// again. If nothing is shown, the loop is skipped and the scene loads after a second.
    /// </summary>
    private static IEnumerator<Wait> Play(Func<Cell, bool> isShown, int turnsBeforeHit)
    {
        yield return Wait.Until(static () => LevelBuilder.IsLevelDataLoaded);
        var level = LevelBuilder.ActiveLevel!;
        // The list is made once, before the first hit. Items are therefore followed wherever they
        // move, and cubes that fall into their cells later are not hit by this script.
        var items = level.CurrentGrid.WalkOnExistings().Where(isShown).Select(static cell => cell.CellItem ?? cell.CurrentItem!).Where(static item => item is not StandInItem).ToList();
        while (items.Exists(static item => !item.ReCycled))
        {
            yield return Wait.Seconds(SecondsBetweenRounds);
            // Each turn stands for a move without a match, so that items which change from move to
            // move do so before they are hit. With 0 the hits start right away.
            for (var turn = 0; turn < turnsBeforeHit; turn++)
            {
                level.IncreaseMoveCount();
                level.JellyItemManager.Spread();
                level.ExplodeEnded();
                yield return Wait.Seconds(SecondsBetweenRounds);
            }
            foreach (var item in items)
            {
                // The cell is looked up anew for each hit, since the board can move during the
                // waits. Items that are gone or have no cell are passed over without a pause.
                if ((item.GetMasterCell() ?? item.CurrentCell) is not { } cell || item.ReCycled) continue;
                level.CurrentGrid.ExplodeCell(cell);
                yield return Wait.Seconds(SecondsBetweenItems);
            }
        }
        yield return Wait.Seconds(SecondsBetweenRounds);
        World.Current.Scenes.Load(World.Current.Scenes.Current);
    }

    /// <summary>
    /// Where tileAt gives null, a cube from the fill group stands. The script has no end of its
    /// own.
    /// </summary>
    public void ShowCollectors(int width, Func<int, int, TiledObjectMetaData?> tileAt)
    {
        Open(Make(width, height: 7, "duckgoal", tileAt), Feed());

        static IEnumerator<Wait> Feed()
        {
            yield return Wait.Until(static () => LevelBuilder.IsLevelDataLoaded);
            var level = LevelBuilder.ActiveLevel!;
            // The color goes round through the values 0 to 4: after 4 comes (4 + 1) % 5 = 0.
            for (var color = MatchType.Yellow; ; color = (MatchType)(((int)color + 1) % 5))
            {
                yield return Wait.Seconds(SecondsBetweenRounds);
                // The second alone may be too short, so the next color waits until the level is no
                // longer busy with the last one.
                yield return Wait.While(() => level.Busy > 0);
                foreach (var cell in level.CurrentGrid.WalkOnExistings())
                    if (cell.CurrentItem is SolidColorItem cube && cube.GetMatchType() == color)
                        level.CurrentGrid.ExplodeCell(cell);
            }
        }
    }

    /// <summary>
    /// A large item becomes its tile followed by Empty, so one large and one small item make a
    /// level three columns wide.
    /// </summary>
    private static LevelMetaData Read(TiledEditorId[] items)
    {
        // large ones take two columns
        var tiles = items.SelectMany(static item => IsLarge(item) ? (TiledEditorId[])[item, TiledEditorId.Empty] : [item]).ToArray();
        // IsLarge is also true for Empty. A large item in column 0 thus has its own tile at (0, 2)
        // and Empty at (1, 2), (0, 3) and (1, 3).
        var level = Make(tiles.Length, Height, ItemKinds.Of(items[0]).Goals.FirstOrDefault("duckgoal"), (x, y) => (y - ItemRow, IsLarge(tiles[x])) switch
        {
            // those of one cell come from a group, as barrels have to
            (0, false) => new() { Id = (int)TiledEditorId.Group2 + x },
            (0, true) => new() { Id = (int)tiles[x] },
            (1, true) => new() { Id = (int)TiledEditorId.Empty },
            _ => null,
        });
        // The name has to match the id given above: column 2 uses Group2 + 2 and is filled by
        // "group4". "group1" is the fill group of Make.
        for (var x = 0; x < tiles.Length; x++)
            if (!IsLarge(tiles[x]))
                level.GroupList.Add(new GroupMetaData { Name = $"group{x + 2}", Items = { new TiledObjectMetaData { Id = (int)tiles[x] } } });
        return level;

        static bool IsLarge(TiledEditorId tile) => tile == TiledEditorId.Empty || ItemKinds.Of(tile).IsLarge;
    }

    /// <summary>
    /// A null from tileAt becomes a tile of the fill group, whose five cubes have equal ratios.
    /// </summary>
    public static LevelMetaData Make(int width, int height, string goal, Func<int, int, TiledObjectMetaData?> tileAt)
    {
        var level = new LevelMetaData { Name = "1_Showcase", Width = width, Height = height, MoveCount = 99 };
        level.Stars.AddRange([1, 2, 3]);
        level.GoalList.Add(new GoalMetaData { Name = goal, Count = 99 });
        var fill = new GroupMetaData { Name = "group1", Ratio = 100, UseForDrop = 1 };
        for (var cube = TiledEditorId.SolidColor1; cube <= TiledEditorId.SolidColor5; cube++)
            fill.Items.Add(new TiledObjectMetaData { Id = (int)cube, Ratio = 1 });
        level.GroupList.Add(fill);
        // Show relies on this order, top row first and each from the left. With 3 columns and 5
        // rows, the cell (1, 2) has the index 2 * 3 + 1 = 7.
        for (var y = height - 1; y >= 0; y--)
            for (var x = 0; x < width; x++)
                level.CellList.Add(new CellMetaData { TiledObject = tileAt(x, y) ?? new() { Id = (int)TiledEditorId.Group1 } });
        return level;
    }
}
