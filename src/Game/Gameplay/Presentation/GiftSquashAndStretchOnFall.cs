namespace Lumo.Game.Gameplay;

/// <summary>Stands stiffly as soon as it lands: its own clip shows the landing.</summary>
public sealed class GiftSquashAndStretchOnFall : SquashAndStrechOnFall
{
    protected override void DoHitAnimations(float crashSpeed) => Squash(1, 0.01f, Ease.InQuad);
}
