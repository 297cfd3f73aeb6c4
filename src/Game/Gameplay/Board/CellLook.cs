namespace Lumo.Game.Gameplay;

/// <summary>What a cell is made of.</summary>
public static class CellLook
{
    public static Cell Build(SceneObject container, int x, int y, bool exists)
    {
        var bubble = new Sprite(Art.Board.Bubble) { Enabled = false, Sorting = Sorting.Bubbles };
        var cell = new Cell { X = x, Y = y, Exists = exists, BubbleSpriteRenderer = bubble };
        var place = new SceneObject($"Cell_X{x}_Y{y}", at: new(x, y), tag: AbstractTapListener.CellTag) { cell, new SceneObject("Bubble") { bubble } };
        if (exists) place.Add(new Collider(1, 1));
        place.Enter(container);
        return cell;
    }
}
