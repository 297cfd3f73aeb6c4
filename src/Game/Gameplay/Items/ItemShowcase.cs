using Lumo.Game.Core;

namespace Lumo.Game.Gameplay;

/// <summary>
/// Items side by side on a piece of board, to be looked at when they change: each takes hit after hit until it is gone.
/// Looks show themselves with it.
/// </summary>
internal static class ItemShowcase
{
    private const int Height = 5, ItemRow = 2;
    private const float SecondsBetweenItems = 0.2f, SecondsBetweenRounds = 1;

    /// <param name="items">At most nine tiles.</param>
    public static void Show(params TiledEditorId[] items) => Show(items, turnsBeforeHit: 0);

    /// <param name="items">At most nine tiles.</param>
    /// <param name="turnsBeforeHit">Moves elsewhere on the board before each hit, for items that change with them.</param>
    public static void Show(TiledEditorId[] items, int turnsBeforeHit)
    {
        LevelBuilder.GivenLevel = Read(items);
        GameplayScene.Build(new LevelShowcase());
        Routine.InScene(Play(turnsBeforeHit));
    }

    [Showcase("Falls")]
    private static void ShowFalls() => ShowFalls(
        TiledEditorId.Balloon, TiledEditorId.BarrelItem, TiledEditorId.CoconutItem, TiledEditorId.EasterEgg, TiledEditorId.Honey,
        TiledEditorId.GiftItem, TiledEditorId.Pinata, TiledEditorId.PotionRed, TiledEditorId.WaterMelon);

    /// <summary>Takes away what they stand on, row by row.</summary>
    /// <param name="items">At most nine tiles.</param>
    public static void ShowFalls(params TiledEditorId[] items)
    {
        LevelBuilder.GivenLevel = Read(items);
        GameplayScene.Build(new LevelShowcase());
        Routine.InScene(Drop());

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
                    if (grid[x, ItemRow].CurrentItem is GiftItem { LayerCount: > 1 }) grid.ExplodeCell(grid[x, ItemRow], null, forceSameFrame: false);
                    grid.ExplodeCell(grid[x, 0], null, forceSameFrame: false);
                }
            }
        }
    }

    private static IEnumerator<Wait> Play(int turnsBeforeHit)
    {
        yield return Wait.Until(static () => LevelBuilder.IsLevelDataLoaded);
        var level = LevelBuilder.ActiveLevel!;
        var items = Enumerable.Range(0, level.CurrentGrid.Width).Select(x => level.CurrentGrid[x, ItemRow].CurrentItem!).Where(static item => item is not ItemPart).ToList();
        while (items.Exists(static item => !item.ReCycled))
        {
            yield return Wait.Seconds(SecondsBetweenRounds);
            for (var turn = 0; turn < turnsBeforeHit; turn++)
            {
                level.IncreaseMoveCount();
                level.ExplodeEnded();
                yield return Wait.Seconds(SecondsBetweenRounds);
            }
            foreach (var item in items)
            {
                if (item.CurrentCell is not { } cell) continue;
                level.CurrentGrid.ExplodeCell(cell, null, forceSameFrame: false);
                yield return Wait.Seconds(SecondsBetweenItems);
            }
        }
        yield return Wait.Seconds(SecondsBetweenRounds);
        World.Current.Scenes.Load(World.Current.Scenes.Current);
    }

    private static LevelMetaData Read(TiledEditorId[] items)
    {
        var level = new LevelMetaData { Name = "1_Showcase", Width = items.Sum(WidthOf), Height = Height, MoveCount = 99 };
        level.Stars.AddRange([1, 2, 3]);
        var goal = items[0].AsItemType() == ItemType.CanToss ? "cangoal" : items[0].AsItemType() + "goal";
        level.GoalList.Add(new GoalMetaData { Name = GoalKeys.Find(goal).Type == ItemType.None ? "duckgoal" : goal, Count = 99 });
        var fill = new GroupMetaData { Name = "group1", Ratio = 100, UseForDrop = 1 };
        for (var cube = TiledEditorId.SolidColor1; cube <= TiledEditorId.SolidColor5; cube++)
            fill.Items.Add(new TiledObjectMetaData { Id = (int)cube, Ratio = 1 });
        level.GroupList.Add(fill);
        for (var y = Height - 1; y >= 0; y--)
            for (var i = 0; i < items.Length; i++)
            {
                var isLarge = WidthOf(items[i]) > 1;
                // those of one cell come from a group, as barrels have to
                if (y == ItemRow && !isLarge) level.GroupList.Add(new GroupMetaData { Name = $"group{i + 2}", Items = { new TiledObjectMetaData { Id = (int)items[i] } } });
                var isItem = y == ItemRow || isLarge && y == ItemRow + 1;
                Add(!isItem ? TiledEditorId.Group1 : !isLarge ? TiledEditorId.Group2 + i : y == ItemRow ? items[i] : TiledEditorId.Empty);
                if (isLarge) Add(isItem ? TiledEditorId.Empty : TiledEditorId.Group1);
            }
        return level;

        void Add(TiledEditorId tile) => level.CellList.Add(new CellMetaData { TiledObject = new TiledObjectMetaData { Id = (int)tile } });
    }

    private static int WidthOf(TiledEditorId tile) => LevelRules.IsLarge(tile.AsItemType()) ? 2 : 1;
}
