namespace Lumo.Game.Gameplay;

/// <summary>One bomb and a rocket or more: twelve rockets sweep three rows and three columns.</summary>
public sealed class RocketAndBombItem() : ComboItem(750)
{
    private const float SpinSeconds = 1.07f, LaunchSeconds = 0.05f;

    protected override IEnumerator<Wait> ExplodeCells()
    {
        var start = CurrentCell!;
        var grid = start.CurrentGrid;
        var score = GetScore();
        AudioManager.Play(AudioTag.ComboRocketBombSpin);
        var sparks = ParticlePool.PlayParticle(BlastEffects.FuseParticle, this);
        // a quicker one seems to flicker, and to turn the other way
        Picture.TurnBy(-360 * 1.75f, SpinSeconds).Ease(Ease.InQuad);
        Picture.ScaleTo(1.6f, SpinSeconds).Ease(Ease.InBack);
        yield return Wait.Seconds(SpinSeconds);
        sparks?.SoftStop();
        AudioManager.Play(AudioTag.ComboRocketBombExplode);
        ParticlePool.PlayParticle(BlastEffects.RocketAndBombParticle, start.GetFrozenPosition());
        Picture.Active = false;
        yield return Wait.Seconds(LaunchSeconds);
        LaunchHeads(start.GetFrozenPosition());
        yield return Wait.Every(RocketFlight.SecondsPerCell, Sweep);
        CurrentLevel!.RaiseScore(score);

        // each cell of the cross beside the middle lies in two lanes, which reach it at different times
        bool Sweep(int step)
        {
            var points = 0;
            for (var way = 1; way >= -1; way -= 2)
            {
                for (var lane = -1; lane <= 1; lane++) points += Hit(start.X + lane, start.Y + step * way);
                for (var lane = 1; lane >= -1; lane--) points += Hit(start.X + step * way, start.Y + lane);
            }
            // the points are counted when the columns are done
            if (step < grid.Height) score += points;
            return step + 1 < grid.LongestSideLength;
        }

        int Hit(int x, int y) => grid.CellAt(x, y) is { } cell ? Blast(cell) : 0;
    }

    private static void LaunchHeads(Vector3 middle)
    {
        for (var lane = -1; lane <= 1; lane++)
        {
            RocketHead.Launch(middle + new Vector3(lane, 0, 0), Direction.Up);
            RocketHead.Launch(middle + new Vector3(lane, 0, 0), Direction.Down);
            RocketHead.Launch(middle + new Vector3(0, lane, 0), Direction.Left);
            RocketHead.Launch(middle + new Vector3(0, lane, 0), Direction.Right);
        }
    }
}
