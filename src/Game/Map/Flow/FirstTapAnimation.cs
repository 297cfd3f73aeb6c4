namespace Lumo.Game.Map;

/// <summary>Points at an icon that has something for the player for the first time.</summary>
/// <param name="display">The icon.</param>
/// <param name="isDue">Whether it is new to the player.</param>
/// <param name="canBeSkipped">A tap beside it does as well.</param>
public sealed class FirstTapAnimation(MapDisplay display, Func<bool> isDue, bool canBeSkipped = false) : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (isDue()) yield return Wait.For(PointAt(display, canBeSkipped));
    }
}
