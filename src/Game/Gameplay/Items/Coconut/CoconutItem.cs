namespace Lumo.Game.Gameplay;

/// <summary>A coconut that only special items and boosters can crack. Once cracked, any hit takes it.</summary>
public sealed class CoconutItem() : LayeredItem(layers: 2)
{
    public override int GetScore() => 1000;
    public override bool CanCastShadow() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => LayerCount == 1;

    /// <summary>Two hits in one frame crack it and take it.</summary>
    public override bool TryExplode(Hit hit) => base.TryExplode(hit with { IsForced = true });

    protected override void LoseLayer(Hit hit)
    {
        Resources.Hits[LayerCount].PlaySound();
        PlayEffect(Resources.Hits[LayerCount]);
        // the shell gives way when what hits it is seen to arrive
        var (delay, isFromAbove) = (hit.Blast?.GetItemType(), hit.ComingFrom) switch
        {
            (ItemType.DoubleDiscoBall, _) => (0.17f, false),
            (ItemType.Rocket, var from) => (0.08f, from is Direction.Up or Direction.Down),
            (ItemType.Bomb, _) => (0.08f, false),
            (null, Direction.Up) => (0.15f, true),
            (null, Direction.Left) => (0.17f, false),
            _ => (0, false),
        };
        Run(Crack());

        IEnumerator<Wait> Crack()
        {
            if (delay > 0) yield return Wait.Seconds(delay);
            UpdateView();
            Play(isFromAbove ? CoconutLook.HitFromAbove : Chance.Looks.Pick(CoconutLook.Hits), lifts: true);
        }
    }
}
