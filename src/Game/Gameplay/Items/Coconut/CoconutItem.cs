namespace Lumo.Game.Gameplay;

/// <summary>A coconut that only special items and boosters can crack. Once cracked, any hit takes it.</summary>
public sealed class CoconutItem() : LayeredItem(layers: 2)
{
    private float _delay;
    private bool _isHitFromAbove;

    public override ItemType GetItemType() => ItemType.Coconut;
    public override int GetScore() => 1000;
    public override bool CanCastShadow() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => LayerCount == 1;

    /// <summary>Two hits in one frame crack it and take it.</summary>
    public override bool TryExplode(bool forceSameFrame) => base.TryExplode(forceSameFrame: true);

    /// <summary>The shell gives way when what hits it is seen to arrive.</summary>
    public override void InformToBeExplodedBySpecialItem(SpecialItem? specialItem, Direction comingFrom)
    {
        (_delay, _isHitFromAbove) = specialItem?.GetItemType() switch
        {
            ItemType.DoubleDiscoBall => (0.17f, false),
            ItemType.Rocket => (0.08f, comingFrom is Direction.Up or Direction.Down),
            ItemType.Bomb => (0.08f, false),
            not null => (0, false),
            null when comingFrom == Direction.Up => (0.15f, true),
            null when comingFrom == Direction.Left => (0.17f, false),
            null => (0, false),
        };
    }

    protected override void LoseLayer()
    {
        var hit = Resources.Hits[LayerCount];
        hit.PlaySound();
        PlayEffect(hit);
        Run(Crack());

        IEnumerator<Wait> Crack()
        {
            if (_delay > 0) yield return Wait.Seconds(_delay);
            UpdateView();
            Play(_isHitFromAbove ? CoconutLook.HitFromAbove : Chance.Looks.Pick(CoconutLook.Hits), lifts: true);
        }
    }
}
