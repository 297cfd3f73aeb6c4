namespace Lumo.Game.Gameplay;

/// <summary>The heads of a rocket on their way along the lines of the board.</summary>
public static class RocketFlight
{
    /// <summary>What a head takes for one cell.</summary>
    public const float SecondsPerCell = 0.07f;

    /// <summary>How far from its middle a rocket's heads stand when they start, in cells.</summary>
    private const float Offset = 0.2f;

    /// <summary>Lets heads fly off in some directions, and lasts until the last of them has left the board.</summary>
    /// <param name="start">Where they come from.</param>
    /// <param name="ways">One head flies each way.</param>
    /// <param name="hit">Called for each place of the board that a head reaches.</param>
    public static Wait Fly(Cell start, IReadOnlyList<Direction> ways, Action<Cell> hit)
    {
        ParticlePool.PlayParticle(BlastEffects.RocketLaunch, start.GetFrozenPosition());
        foreach (var way in ways) RocketHead.Launch(start.GetFrozenPosition(), way);
        return Sweep(start, ways, hit);
    }

    /// <summary>The same for something that looks different: only the hits.</summary>
    public static Wait Sweep(Cell start, IReadOnlyList<Direction> ways, Action<Cell> hit)
    {
        return Wait.Every(SecondsPerCell, Reach, first: Offset * SecondsPerCell);

        bool Reach(int step)
        {
            var flying = false;
            foreach (var way in ways)
            {
                var (x, y) = way.Step();
                if (start.CurrentGrid.CellAt(start.X + (step + 1) * x, start.Y + (step + 1) * y) is not { } cell) continue;
                hit(cell);
                flying = true;
            }
            return flying;
        }
    }
}
