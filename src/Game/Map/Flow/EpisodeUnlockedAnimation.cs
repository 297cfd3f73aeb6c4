using Lumo.Game.Dialogs;

namespace Lumo.Game.Map;

/// <summary>Takes the player to the place of a new episode.</summary>
public sealed class EpisodeUnlockedAnimation(MapManager map) : MapAnimation
{
    public override bool WillProcess() => map.EpisodeUnlocked;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (!map.EpisodeUnlocked) yield break;
        yield return Wait.For(Show(() => EpisodeUnlockedDialog.Show(map.CurrentEpisodeNo, Arrive)));
        // also for a player who has closed it before that
        Arrive();
    }

    private void Arrive()
    {
        map.EpisodeUnlocked = false;
        map.Page.LoadMapAsset(map.CurrentEpisodeNo);
        map.Page.LevelButton.UpdateLevelButton(forceCurrentLevel: true);
    }
}
