namespace Lumo.Game.Gameplay;

/// <summary>How an item's picture takes a fall. It sits on the picture, whose place is zero at rest.</summary>
public abstract class FallListener : Component
{
    /// <summary>For <see cref="EndFall"/>, when something else has landed on the item.</summary>
    public const float HitFromAbove = -1;

    public abstract void StartFall();

    /// <param name="crashSpeed">Speed at the landing, or <see cref="HitFromAbove"/>.</param>
    public abstract void EndFall(float crashSpeed);
}
