namespace Lumo.Game.Gameplay;

/// <summary>A piece of board on which an item shows what it does. A showcase may ask for one, and whoever opens it sets up the board.</summary>
public interface IItemStage
{
    /// <summary>Side by side: each takes hit after hit until it is gone.</summary>
    /// <param name="items">At most nine tiles.</param>
    void Show(params TiledEditorId[] items);

    /// <param name="items">At most nine tiles.</param>
    /// <param name="turnsBeforeHit">Moves elsewhere on the board before each hit, for items that change with them.</param>
    void Show(TiledEditorId[] items, int turnsBeforeHit);

    /// <summary>The same on any board, for what covers cells, makes shapes or never goes.</summary>
    /// <param name="cell">What stands where the board has an "x".</param>
    /// <param name="goal">Key and count of the goal.</param>
    /// <param name="board">Rows from the top. Besides "x" there are cubes, and holes at "."</param>
    void Show(CellMetaData cell, (string Name, int Count) goal, params string[] board);

    void Show(TiledEditorId tile, (string Name, int Count) goal, params string[] board);

    /// <summary>Takes away what they stand on, row by row.</summary>
    /// <param name="items">At most nine tiles.</param>
    void ShowFalls(params TiledEditorId[] items);

    /// <summary>Things that take cubes: all cubes of a colour go, one colour after the other.</summary>
    /// <param name="width">Columns of the board.</param>
    /// <param name="tileAt">What stands in a cell; null for a cube.</param>
    void ShowCollectors(int width, Func<int, int, TiledObjectMetaData?> tileAt);
}
