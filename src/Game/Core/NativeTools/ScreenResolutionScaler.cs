namespace Lumo.Game.Core;

/// <summary>
/// Lets a wide screen draw fewer pixels, once at the start. A device whose screen doesn't follow in time is never asked again.
/// </summary>
public static class ScreenResolutionScaler
{
    private const string KeyTimeout = "Resolution_Timeout";
    private const int LeastWidth = 800;
    private const float Share = 0.8f, Patience = 2;

    /// <param name="done">Told once, when the screen is as it will be.</param>
    public static void SetResolution(Action done)
    {
        var (tools, preferences) = (HalyardNativeTools.Instance, World.Current.Preferences);
        if (tools.ScreenSize is not { Width: > LeastWidth } screen || preferences.Has(KeyTimeout))
        {
            done();
            return;
        }
        var width = Math.Max((int)(screen.Width * Share), LeastWidth);
        tools.SetScreenSize(width, width * screen.Height / screen.Width);
        Routine.InWorld(Follow());

        IEnumerator<Wait> Follow()
        {
            var latest = Time.Seconds + Patience;
            yield return Wait.Until(() => tools.ScreenSize?.Width == width || Time.Seconds >= latest);
            if (tools.ScreenSize?.Width != width) preferences.Set(KeyTimeout, 1);
            done();
        }
    }
}
