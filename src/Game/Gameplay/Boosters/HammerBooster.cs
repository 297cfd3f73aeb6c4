namespace Lumo.Game.Gameplay;

/// <summary>The hammer smashes one cell. It comes from its button, swings about its grip, and leaves to the lower left.</summary>
public sealed class HammerBooster(SceneObject start, SceneObject board) : Booster
{
    /// <summary>The sound of the strike is made for this time.</summary>
    private const float StrikeSeconds = 0.733f;

    private const float Size = 1.25f;

    private const float FlightSeconds = 0.45f, RestSeconds = 0.4f, LeaveSeconds = 0.5f;

    /// <summary>From the cell to the grip when the head is on the cell.</summary>
    private static readonly Vector2 Length = new(1.25f, -0.38f);

    private readonly SceneObject _swing = new("Swing") { Draw(Art.Boosters.HammerLarge) };
    private Sequence? _leaving;

    public override InventoryItemType Item => InventoryItemType.Hammer;
    protected override bool CanBeUsedOn(Item item) => item.BoosterHammerCanBeUsed();

    protected override SceneObject BuildTool() => new("Hammer", active: false) { _swing };

    public override IEnumerator<Wait> Work(Cell cell)
    {
        var target = cell.GetFrozenPosition();
        // it reaches in from the side that has more room
        var side = target.X > 1.5f ? -1 : 1;
        yield return Reach(new Vector2(target.X, target.Y) + Length * new Vector2(side, 1), side);

        AudioManager.Play(AudioTag.BoosterHammerUse);
        yield return new Sequence().Of(_swing)
            .Append(_swing.TurnTo(-38, 0.42f, shorterWay: false).Ease(Ease.OutBack))
            .Append(_swing.TurnTo(-46, 0.2f).Ease(Ease.OutSine))
            .Append(_swing.TurnTo(76, StrikeSeconds - 0.62f, shorterWay: false).Ease(Ease.InQuad));
        Hit(cell, Direction.None, ExplodeReason.Hammer);
        ParticlePool.PlayParticle(BoosterEffects.HammerHit, target);
        _swing.TurnTo(62, 0.12f).Ease(Ease.OutQuad);
        var shake = board.Shake(0.08f, 0.3f, 0.3f);
        yield return Wait.Until(() => shake.IsShakedCompleted);
        yield return Wait.Seconds(RestSeconds);
        Leave();
    }

    private Sequence Reach(Vector2 grip, int side)
    {
        _leaving?.Kill();
        AudioManager.Play(AudioTag.BoosterHammerEnter);
        Tool.Active = true;
        Tool.Position = start.Position;
        Tool.LocalScale = new Vector3(side * 0.6f, 0.6f, 1);
        _swing.LocalAngle = 35;
        return new Sequence().Of(Tool)
            .Append(Tool.MoveTo(grip + new Vector2(0, 0.35f), FlightSeconds).Ease(Ease.OutBack, 1.1f))
            .Join(Tool.ScaleTo(new Vector3(side, 1, 1) * Size, FlightSeconds).Ease(Ease.OutBack, 1.1f))
            .Join(_swing.TurnTo(-8, FlightSeconds).Ease(Ease.OutBack));
    }

    private void Leave()
    {
        AudioManager.Play(AudioTag.BoosterHammerExit);
        _leaving = new Sequence().Of(Tool)
            .Append(Tool.MoveBy(new Vector2(-2.4f, -1.6f), LeaveSeconds).Ease(Ease.InBack))
            .Join(Tool.ScaleTo(Vector3.Zero, LeaveSeconds).Ease(Ease.InBack))
            .Join(_swing.TurnTo(120, LeaveSeconds, shorterWay: false).Ease(Ease.InQuad))
            .OnDone(() => Tool.Active = false);
    }
}
