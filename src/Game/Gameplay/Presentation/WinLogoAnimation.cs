namespace Lumo.Game.Gameplay;

/// <summary>The game's logo, which pops up over the board as soon as a level is won.</summary>
public sealed class WinLogoAnimation : Component
{
    private const float Seconds = 2.4f;

    private SceneObject? _logo;

    public IEnumerator<Wait> Play()
    {
        AudioManager.PlayStinger(Stingers.StingerLogo);
        if (World.Current.Drawing.IsWatched) _logo = WinLogoLook.Play();
        yield return Wait.RealSeconds(Seconds);
        Hide();
    }

    public void Hide() => _logo?.Destroy();
}
