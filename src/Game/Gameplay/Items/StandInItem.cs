namespace Lumo.Game.Gameplay;

/// <summary>
/// Stands in a further cell for an item that covers several. It looks like nothing, and hands on to the item whatever
/// happens to it.
/// </summary>
public sealed class StandInItem(AnimatedItem whole) : Item, ICanExplodeAtLeast2
{
    public AnimatedItem Whole => whole;

    public override SceneObject RelativeContainer { get; init; } = new("Relative");

    // ---- what it is and can do

    public override ItemType GetItemType() => whole.GetItemType();
    public override int GetLayerCount() => whole.GetLayerCount();

    /// <summary>Whoever passes something that can't be hit gets its points only once, in its own cell.</summary>
    public override int GetScore() => whole.CanBeExplodedBySpecialItem() ? whole.GetScore() : 0;

    public override bool CanFall() => false;
    public override bool HasToComeDown() => whole.HasToComeDown();
    public override bool CanBeTapped() => whole.CanBeTapped();
    public override bool CanBeInsideBubble() => whole.CanBeInsideBubble();
    public override bool CanBeEffectedByDiscoBall() => whole.CanBeEffectedByDiscoBall();
    public override bool CanBeExplodedBySpecialItem() => whole.CanBeExplodedBySpecialItem();
    public override bool CanBeExplodedByBooster() => whole.CanBeExplodedByBooster();
    public override bool BoosterHammerCanBeUsed() => whole.BoosterHammerCanBeUsed();
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => whole.CanExplodeDueToExplodeInNeigbour(sourceType);
    public override bool CanGenerateScoreOnEachTryExplode() => whole.CanGenerateScoreOnEachTryExplode();
    public override bool CanGenerateScoreThisTurn() => whole.CanGenerateScoreThisTurn();
    public override bool CanBeCollectedWithAnimation() => whole.CanBeCollectedWithAnimation();
    public override bool CanCastShadow() => whole.CanCastShadow();
    public override bool CanShadowDrop() => whole.CanShadowDrop();

    // ---- what happens to it

    public override bool TryExplode(Hit hit) => whole.TryExplode(hit);
    public override void RemoveAllLayers() => whole.RemoveAllLayers();

    public override void ExplodeByBlasterItem()
    {
        // the blaster pays for it
        whole.PreventRaiseScore();
        whole.ExplodeByBlasterItem();
    }

    public override void StartExplode() => whole.StartExplode();
    public override void StartCollect() => whole.StartCollect();
    public override void RemoveSelf() => whole.RemoveSelf();

    public void MarkShouldExplodeAtLeast2() => (whole as ICanExplodeAtLeast2)?.MarkShouldExplodeAtLeast2();
    public void CheckIfExtraExplodeNeeded() => (whole as ICanExplodeAtLeast2)?.CheckIfExtraExplodeNeeded();

    // ---- fireworks

    public override int GetFireworksPriority() => whole.GetFireworksPriority();
    public override int SelectedByFireworks() => whole.SelectedByFireworks();
    public override void HitByFireworks() => whole.HitByFireworks();
    public override Item? GetFireworksTarget() => whole.GetFireworksTarget();

    // ---- looks

    public override void PlayWrongMove() => whole.PlayWrongMove();
    public override void ChangeSorting(Sorting sorting) { }
    public override Sorting GetSorting() => whole.GetSorting();
}
