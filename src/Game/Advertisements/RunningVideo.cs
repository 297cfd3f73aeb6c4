using Lumo.Game.Reports;

namespace Lumo.Game.Advertisements;

/// <summary>
/// A video that covers the game. Until it has ended the game is silent and no tap counts; then both return, whatever became
/// of the video. The player's own setting for music is never touched: the program may end meanwhile.
/// </summary>
internal sealed class RunningVideo : Component, IInputRule
{
    /// <summary>Seconds after which a provider that has said nothing never will.</summary>
    private const float Longest = 150;

    private readonly bool _hasMusicOn = AudioManager.MusicEnabled;

    public bool BlocksAll => true;

    /// <summary>Whether one plays at the moment.</summary>
    public static bool IsThere => InputRules.All.Any(static rule => rule is RunningVideo);

    /// <param name="play">Starts it, and passes the answer on.</param>
    /// <param name="ended">Told once how it went.</param>
    public static void Begin(Action<Answer<AdPlayResultCode>> play, Action<AdPlayResultCode> ended)
    {
        var video = new RunningVideo();
        new SceneObject("Video") { video }.Enter().KeepAcrossScenes();
        InputRules.Join(video);
        video.SwitchMusic(false);
        FirstAnswer.Of(play, AdPlayResultCode.Unknown, Longest, result =>
        {
            video.End();
            ended(result);
        });
    }

    private void End()
    {
        InputRules.Leave(this);
        SwitchMusic(true);
        Object.Destroy();
    }

    private void SwitchMusic(bool on)
    {
        if (!_hasMusicOn) return;
        AudioManager.MusicEnabled = on;
        EventSender.Listener?.Hear(PlayerReports.MusicStatusChanged(on));
    }
}
