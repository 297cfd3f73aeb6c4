namespace Lumo.Game.Gameplay;

/// <summary>A donkey of paper, full of sweets. Three special items or boosters burst it; cubes can't hurt it.</summary>
public sealed class GiantPinataItem() : LargeItem(layers: 3)
{
    public override int GetScore() => 5000;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => false;
    public override bool CanShadowDrop() => true;

    protected override void LoseLayer(Hit hit)
    {
        UpdateView();
        React(GiantPinataLook.HitFrom(hit.ComingFrom));
    }
}
