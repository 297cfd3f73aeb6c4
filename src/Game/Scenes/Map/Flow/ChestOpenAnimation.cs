using System.Numerics;
using Lumo.Game.Core.Dialogs;

namespace Lumo.Game.Scenes;

/// <summary>Shows the player a chest that can be opened for the first time, and waits until it is empty.</summary>
/// <param name="display">The chest.</param>
/// <param name="isDue">Whether it is new to the player.</param>
public sealed class ChestOpenAnimation(MapDisplay display, Func<bool> isDue) : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (!isDue()) yield break;
        var tapped = false;
        var tutorial = MapTutorial.Show(display);
        tutorial.ShowArrow(display.Object.Position - new Vector3(0, 1, 0));
        display.ClickOnce = () => tapped = true;
        SetClicks(true);
        yield return Wait.Until(() => tapped);
        tutorial.Remove(display);
        yield return Wait.While(static () => DialogManager.Instance.AreThereActiveDialogs);
        SetClicks(false);
        Status = true;
    }
}
