namespace Lumo.Game.Gameplay;

/// <summary>Hangs over a wall, shows how many cubes are still missing, and counts down when it has them all.</summary>
public sealed class Dynamite(Text count, Animator animator) : Component
{
    /// <summary>Above all walls, below bubbles.</summary>
    private const int Order = 1450;

    /// <summary>Hangs one over a wall.</summary>
    /// <param name="wall">The piece that it belongs to.</param>
    /// <param name="at">The middle of the wall, as items have it.</param>
    /// <param name="scale">Its size.</param>
    public static Dynamite Hang(WallItem wall, Vector2 at, float scale)
    {
        var dynamite = WallLook.BuildDynamite(wall.Color);
        dynamite.Object.Add(new SortingGroup { Layer = Layers.Mechanics, Order = Order });
        dynamite.Object.LocalPosition = new(at, 0);
        dynamite.Object.LocalScale = new Vector3(scale);
        dynamite.Object.Enter(wall.Object.Parent);
        return dynamite;
    }

    public void Show(int missing) => count.Words = missing.ToString();

    /// <summary>A cube has arrived.</summary>
    public void Take(int missing)
    {
        Show(missing);
        animator.Play(WallLook.Takes);
        ParticlePool.PlayParticle(WallLook.TakesEffect, Object.Position);
    }

    /// <summary>Burns down, and lasts until it blows up.</summary>
    public Wait CountDown()
    {
        AudioManager.Play(AudioTag.ItemWallFinalCountdown);
        animator.Play(WallLook.CountsDown);
        return Wait.For(BlowUp());
    }

    private IEnumerator<Wait> BlowUp()
    {
        yield return Wait.Seconds(WallLook.CountsDown.Seconds);
        ParticlePool.PlayParticle(WallLook.BlowsUp, Object.Position);
        Object.Active = false;
    }
}
