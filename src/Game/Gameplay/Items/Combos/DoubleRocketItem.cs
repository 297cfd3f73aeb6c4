namespace Lumo.Game.Gameplay;

/// <summary>Two rockets or more: one row and one column.</summary>
public sealed class DoubleRocketItem() : ComboItem(500)
{
    private const float Pause = 0.4f;
    private static readonly Direction[] Ways = [Direction.Up, Direction.Down, Direction.Left, Direction.Right];

    public override bool ShouldRejectFallInside() => false;

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var start = CurrentCell!;
        var score = GetScore();
        Picture.Shake(Pause, 0.06f, 0.06f);
        yield return Wait.Seconds(Pause);
        AudioManager.Play(AudioTag.ComboRocketRocket);
        Picture.Active = false;
        yield return RocketFlight.Fly(start, Ways, cell => score += Blast(cell));
        CurrentLevel!.RaiseScore(score);
    }
}
