namespace Lumo.Game.Gameplay;

/// <summary>The friends cheer and fireworks go up, before the win dialog opens.</summary>
public sealed class WinCharsAnimation : Component
{
    private const float FadeSeconds = 0.5f, Seconds = 2.8f;

    private Sequence? _fireworks;
    private SceneObject? _show;

    public IEnumerator<Wait> Play()
    {
        yield return Wait.Frame;
        AudioManager.PlayStinger(Stingers.StingerCelebration);
        _fireworks = new Sequence().Of(this);
        foreach (var (time, sound) in (ReadOnlySpan<(float, AudioTag)>)
                 [
                     (0.4f, AudioTag.FireworkUp1), (0.7f, AudioTag.FireworkUp2), (1.07f, AudioTag.FireworkExplode1),
                     (1.37f, AudioTag.FireworkExplode2), (1.67f, AudioTag.FireworkExplode1),
                 ])
            _fireworks.CallAt(time, () => AudioManager.Play(sound));
        DialogLibrary.Instance?.ShowDialogBackground(duration: FadeSeconds);
        if (World.Current.Drawing.IsWatched) _show = WinCharsLook.Play();
        yield return Wait.Seconds(Seconds);
        // it goes on until the dialog that follows has covered it
        new Sequence().Of(this).CallAt(FadeSeconds, Hide);
    }

    public void Hide()
    {
        _fireworks?.Kill();
        _show?.Destroy();
    }
}
