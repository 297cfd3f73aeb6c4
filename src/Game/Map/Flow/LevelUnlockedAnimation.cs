using Lumo.Game.Data;
using Lumo.Game.Tries;

namespace Lumo.Game.Map;

/// <summary>The level button celebrates the level that a win has opened.</summary>
public sealed class LevelUnlockedAnimation(MapManager map) : MapAnimation
{
    private const float Seconds = 0.85f, SecondsBeforeOthers = 1.8f;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        // a new episode has a celebration of its own
        if (!LevelTry.LastLevel.MovedToNextLevel || map.EpisodeUnlocked) yield break;
        map.Page.LevelButton.PlayButtonAnimation();
        // the level chest lights up next
        yield return Wait.Seconds(shouldWaitForNextProcess || ChestHelper.Instance.UserHasLumoChest() ? SecondsBeforeOthers : Seconds);
        Status = true;
    }
}
