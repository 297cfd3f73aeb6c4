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

    private static InventoryItemType? GetUnlockedBooster()
    {
        if (!TutorialManager.ShouldDisplayBoosterTutorial) return null;
        TutorialManager.ShouldDisplayBoosterTutorial = false;
        (InventoryItemType Booster, string Key)? unlocked = LevelHelper.Instance.NextLevel switch
        {
            10 => (InventoryItemType.Hammer, OnceDataHelper.KeyHammerUnlocked),
            13 => (InventoryItemType.BoxingGlove, OnceDataHelper.KeyBoxingGloveUnlocked),
            17 => (InventoryItemType.Anvil, OnceDataHelper.KeyAnvilUnlocked),
            20 => (InventoryItemType.Dice, OnceDataHelper.KeyShuffle),
            _ => null,
        };
        if (unlocked is not { } found || OnceDataHelper.Instance.IsCompleted(found.Key)) return null;
        OnceDataHelper.Instance.CompleteKey(found.Key);
        return found.Booster;
    }
}
