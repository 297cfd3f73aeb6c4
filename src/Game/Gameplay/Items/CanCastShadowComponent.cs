namespace Lumo.Game.Gameplay;

/// <summary>The shadow that an item throws onto the item just below it.</summary>
public sealed class CanCastShadowComponent : Component
{
    /// <summary>The picture behind which the shadow lies.</summary>
    public required Sprite ShadowBehindReference { get; init; }

    public required Sprite ShadowSpriteRenderer { get; init; }

    /// <summary>Gives an item a shadow behind one of its sprites.</summary>
    public static void AddTo(Item item, Sprite picture)
    {
        var shadow = new Sprite(Art.Items.Shadow) { Enabled = false };
        item.Object.Add(new SceneObject("Shadow") { shadow });
        item.Object.Add(new CanCastShadowComponent { ShadowBehindReference = picture, ShadowSpriteRenderer = shadow });
    }

    public void CastShadow()
    {
        Follow();
        ShadowSpriteRenderer.Enabled = true;
    }

    public void HideShadow() => ShadowSpriteRenderer.Enabled = false;

    /// <summary>Keeps the shadow right behind the picture.</summary>
    public void Follow() => ShadowSpriteRenderer.Sorting = ShadowBehindReference.Sorting with { Order = ShadowBehindReference.Order - 1 };

    /// <summary>Shows the shadow of a cell's item if there is something below to fall on, and hides it otherwise.</summary>
    public static void CastShadowIfPossible(Cell cell)
    {
        if (!cell.HasItem || cell.CurrentItem!.GetShadowCaster() is not { } caster) return;
        if (cell.JustBelowCell is { HasItem: true } below && below.CurrentItem!.CanShadowDrop()) caster.CastShadow();
        else caster.HideShadow();
    }

    /// <summary>Hides the shadow that the item above threw onto a cell.</summary>
    public static void HideShadowIfPossible(Cell cell)
    {
        if (cell.JustAboveCell is { HasItem: true } above) above.CurrentItem!.GetShadowCaster()?.HideShadow();
    }
}
