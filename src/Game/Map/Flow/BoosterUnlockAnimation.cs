using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Map;

/// <summary>Presents the booster that the player has just got to know.</summary>
/// <param name="delay">Seconds before it, while stars still fly.</param>
public sealed class BoosterUnlockAnimation(float delay) : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (GetUnlockedBooster() is not { } booster) yield break;
        yield return Wait.Seconds(delay);
        yield return Wait.For(Show(() => BoosterUnlockedDialog.Show(booster)));
    }

    private static BoosterKind? GetUnlockedBooster()
    {
        if (!TutorialManager.ShouldDisplayBoosterTutorial) return null;
        TutorialManager.ShouldDisplayBoosterTutorial = false;
        var unlocked = BoosterKind.OfTheBar.FirstOrDefault(static booster => booster.UnlockLevel == LevelHelper.Instance.NextLevel);
        if (unlocked == null || OnceDataHelper.Instance.IsCompleted(unlocked.UnlockedKey)) return null;
        OnceDataHelper.Instance.CompleteKey(unlocked.UnlockedKey);
        return unlocked;
    }
}
