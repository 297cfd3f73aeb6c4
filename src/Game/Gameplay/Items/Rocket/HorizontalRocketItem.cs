namespace Lumo.Game.Gameplay;

/// <summary>A rocket that clears its row. Its two heads fly apart, and nothing falls into the row until both have left the board.</summary>
public class HorizontalRocketItem : SpecialItem
{
    private bool _blocksFalls = true;

    /// <summary>The ways that its heads take.</summary>
    protected virtual Direction[] Ways { get; } = [Direction.Left, Direction.Right];

    public override int GetScore() => 250;
    public override bool ShouldBlockFalls() => _blocksFalls;
    public override bool ShouldRejectFallInside() => false;

    /// <summary>Lets the rest of the board fall while it works, also when it is set off by <see cref="SpecialItem.StartAutoExplode"/>.</summary>
    public void AllowBlockFalls() => _blocksFalls = false;

    public override void AfterPoolInit()
    {
        base.AfterPoolInit();
        _blocksFalls = true;
    }

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var start = CurrentCell!;
        var score = GetScore();
        Cell[] line = [.. start.CurrentGrid.WalkOnExistings().Where(cell => IsOnLine(cell, start))];
        AudioManager.Play(AudioTag.ItemSpecialRocket);
        Picture.Active = false;
        using (Cell.Close(line)) yield return RocketFlight.Fly(start, Ways, cell => score += Blast(cell));
        CurrentLevel!.RaiseScore(score);
    }

    protected virtual bool IsOnLine(Cell cell, Cell start) => cell.Y == start.Y;
}
