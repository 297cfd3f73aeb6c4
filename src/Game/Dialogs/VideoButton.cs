using Lumo.Game.Data;

namespace Lumo.Game.Dialogs;

/// <summary>A wide button that makes room for a second one while there is a video to watch.</summary>
internal static class VideoButton
{
    private const float Width = 1.55f, Gap = 0.2f;

    /// <param name="type">The kind of video.</param>
    /// <param name="reward">What it brings.</param>
    /// <param name="watch">Starts it.</param>
    /// <param name="at">Middle of the row.</param>
    /// <param name="width">Of the row.</param>
    /// <param name="main">Builds the main button for a middle and a width.</param>
    public static SceneObject BuildBeside(WatchVideoType type, Picture reward, Action watch, Vector2 at, float width, Func<Vector2, float, SceneObject> main)
    {
        if (Neighbours.Advertisements.GetWatchVideoRemanentTime(type) < 1) return main(at, width);
        var video = PushButton.Build("", ButtonLook.Violet, new((Width - width) / 2, 0), Width, watch);
        video.Add(ItemPictures.Draw(reward, new(-0.22f, 0.18f), 0.7f));
        video.Add(ItemPictures.Draw(Art.Ui.ButtonPlay, new(0.36f, 0.1f), 0.5f));
        return new SceneObject("Buttons", at: at) { video, main(new((Width + Gap) / 2, 0), width - Width - Gap) };
    }
}
