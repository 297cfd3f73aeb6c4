namespace Lumo.Game.Map;

/// <summary>One step of what the map plays by itself. When its turn comes it finds out whether there is anything to show.</summary>
public abstract class MapAnimation
{
    /// <summary>True when the player has seen something; some of the steps after it then hold back.</summary>
    public bool Status { get; protected set; }

    /// <summary>Asked before the first step: whether this one expects to show something.</summary>
    public virtual bool WillProcess() => false;

    /// <param name="status">That of the step before.</param>
    /// <param name="shouldWaitForNextProcess">A later step will show something, so this one may take its time.</param>
    public abstract IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess);

    /// <summary>Opens a dialog and lets the player use it, until it and all that it leads to are gone, whoever closes them.</summary>
    protected IEnumerator<Wait> Show(Action open)
    {
        Status = true;
        if (RewardsFly()) yield return Wait.While(RewardsFly);
        SetClicks(true);
        open();
        yield return Wait.While(static () => DialogManager.Instance.AreThereActiveDialogs);
        SetClicks(false);
    }

    /// <summary>Points at an icon, until the player has seen it and all that a tap on it has opened.</summary>
    /// <param name="display">The icon.</param>
    /// <param name="canBeSkipped">A tap beside it does as well.</param>
    /// <param name="words">Explain it, in the player's language.</param>
    protected IEnumerator<Wait> PointAt(MapDisplay display, bool canBeSkipped = false, string? words = null)
    {
        Status = true;
        if (RewardsFly()) yield return Wait.While(RewardsFly);
        var seen = false;
        var tutorial = MapTutorial.Show(display, () => seen = true, canBeSkipped, words);
        SetClicks(true);
        yield return Wait.Until(() => seen);
        tutorial.Remove();
        yield return Wait.While(static () => DialogManager.Instance.AreThereActiveDialogs);
        SetClicks(false);
    }

    /// <summary>Coins out of the last dialog would fly under the next one.</summary>
    private static bool RewardsFly() => MapUIAnimationController.Instance is { IsBusy: true };

    protected static void SetClicks(bool enabled) => SpriteButtonListener.Instance!.EnableClicks = enabled;
}
