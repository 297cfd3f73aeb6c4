namespace Lumo.Game.Gameplay;

/// <summary>
/// An item that one sprite shows:
/// <code>
/// new BombItem { CurrentSpriteRenderer = { Picture = Art.Items.Bomb }, FallListener = new SquashAndStrechOnFall() }.Build()
/// </code>
/// </summary>
public abstract class SpriteBasedItem : Item
{
    public sealed override SceneObject RelativeContainer { get; init; } = new("Relative");

    public Sprite CurrentSpriteRenderer { get; } = new();

    /// <summary>The place of the sprite, and of all that goes where it goes.</summary>
    public SceneObject Picture { get; } = new("Picture");

    /// <summary>Makes it whole, once its parts are there.</summary>
    public SceneObject Build()
    {
        Picture.Add(CurrentSpriteRenderer);
        if (FallListener is { } listener) Picture.Add(listener);
        RelativeContainer.Add(Picture);
        var built = new SceneObject { this, RelativeContainer };
        if (CanCastShadow()) CanCastShadowComponent.AddTo(this, CurrentSpriteRenderer);
        return built;
    }

    public override void ChangeSorting(Sorting sorting) => CurrentSpriteRenderer.Sorting = sorting;
    public override Sorting GetSorting() => CurrentSpriteRenderer.Sorting;
}
