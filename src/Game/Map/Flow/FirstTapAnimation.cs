namespace Lumo.Game.Map;

/// <summary>Points at an icon that has something for the player for the first time, and waits until the player has seen it.</summary>
/// <param name="display">The icon.</param>
/// <param name="isDue">Whether it is new to the player.</param>
/// <param name="canBeSkipped">A tap beside it does as well.</param>
public sealed class FirstTapAnimation(MapDisplay display, Func<bool> isDue, bool canBeSkipped = false) : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (!isDue()) yield break;
        if (RewardsFly()) yield return Wait.While(RewardsFly);
        var tapped = false;
        var tutorial = MapTutorial.Show(display, canBeSkipped ? () => tapped = true : null);
        tutorial.ShowArrow(display.Object.Position - new Vector3(0, 1, 0));
        display.ClickOnce = () => tapped = true;
        SetClicks(true);
        yield return Wait.Until(() => tapped);
        display.ClickOnce = null;
        tutorial.Remove(display);
        yield return Wait.While(static () => DialogManager.Instance.AreThereActiveDialogs);
        SetClicks(false);
        Status = true;
    }
}
