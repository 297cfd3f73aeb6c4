namespace Lumo.Game.Scenes;

/// <summary>Takes the player to the place of a new episode.</summary>
public sealed class EpisodeUnlockedAnimation(MapManager map) : MapAnimation
{
    public override bool WillProcess() => map.EpisodeUnlocked;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (status || !map.EpisodeUnlocked) yield break;
        map.EpisodeUnlocked = false;
        map.Page.LoadMapAsset(map.CurrentEpisodeNo);
        map.Page.LevelButton.PlayButtonAnimation();
        Status = true;
    }
}
