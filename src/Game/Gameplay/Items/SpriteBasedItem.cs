namespace Lumo.Game.Gameplay;

/// <summary>An item that one sprite shows.</summary>
public abstract class SpriteBasedItem : Item
{
    public sealed override required SceneObject RelativeContainer { get; init; }
    public required Sprite CurrentSpriteRenderer { get; init; }

    public override void ChangeSorting(Sorting sorting)
    {
        CurrentSpriteRenderer.Layer = sorting.Layer;
        CurrentSpriteRenderer.Order = sorting.Order;
    }

    public override Sorting GetSorting() => new(CurrentSpriteRenderer.Layer, CurrentSpriteRenderer.Order);
}
