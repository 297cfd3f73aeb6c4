using Lumo.Game.Data;
using Lumo.Game.Dialogs;

namespace Lumo.Game.Map;

/// <summary>Asks players who have come far for a word about the game, unless they have just been shown something else.</summary>
/// <param name="delay">Seconds before it, while stars still fly.</param>
public sealed class RateUsDialogAnimation(float delay) : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        var level = LevelHelper.Instance.GetHighestLevelUserWon();
        Status = status;
        if (status || !RateUsDialog.ShouldDisplayRateUsForLevel(level)) yield break;
        RateUsDialog.RateUsDisplayedForLevel(level);
        yield return Wait.Seconds(delay);
        // some systems ask by themselves
        Status = HalyardNativeTools.Instance.ShowNativeReviewPopup();
        if (Status) yield break;
        yield return Wait.For(Show(RateUsDialog.Show));
    }
}
