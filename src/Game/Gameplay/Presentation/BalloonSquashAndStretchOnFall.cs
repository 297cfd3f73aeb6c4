namespace Lumo.Game.Gameplay;

/// <summary>A soft thing that wobbles when it lands, and more when something lands on it.</summary>
public sealed class BalloonSquashAndStretchOnFall : SquashAndStrechOnFall
{
    protected override void DoHitAnimations(float crashSpeed)
    {
        if (crashSpeed >= 0)
        {
            Squash(0.97f, 0.06f, Ease.OutQuad);
            Squash(1.02f, 0.06f, Ease.OutQuad);
            Squash(1, 0.03f, Ease.InQuad);
        }
        else
        {
            Squash(0.97f, 0.04f, Ease.OutQuad);
            Squash(1.05f, 0.08f, Ease.OutQuad);
            Squash(1, 0.08f, Ease.InQuad);
        }
    }
}
