namespace Lumo.Game.Gameplay;

/// <summary>A cage that holds another item in its cell. When it breaks, the item is free.</summary>
public sealed class CageItem : ProtectingItem
{
    private const float SizeInside = 0.9f, GrowSeconds = 0.2f;

    private Item? _inner;

    protected override Item? Protected => GetSubItem();

    public override bool CanFall() => false;
    public override bool CanBeTapped() => false;
    public override bool CanBeInsideBubble() => false;
    public override bool CanShadowDrop() => true;
    public override int GetScore() => 0;

    /// <summary>None any more when it was a piece of a stone that has crumbled.</summary>
    public override Item? GetSubItem() => _inner is { ReCycled: false } ? _inner : null;

    public override void Hold(Item inner)
    {
        base.Hold(inner);
        inner.Object.LocalScale = new Vector3(SizeInside);
        inner.ChangeSorting(CageLook.Inside);
        inner.GetShadowCaster()?.HideShadow();
        _inner = inner;
    }

    public override Item? ExtractSubItem()
    {
        if (GetSubItem() is not { } inner) return null;
        inner.MasterItemExplode = Time.Frame;
        inner.Object.ScaleTo(1, GrowSeconds).Ease(Ease.OutBack);
        return inner;
    }

    /// <summary>The item goes along.</summary>
    public override void ExplodeByBlasterItem()
    {
        base.ExplodeByBlasterItem();
        if (GetSubItem() is not { } inner) return;
        inner.PreventRaiseScore();
        inner.ExplodeByBlasterItem();
    }
}
