namespace Lumo.Game.Core.Display;

/// <summary>What the main camera shows, for everything that fits itself to the screen.</summary>
public static class CameraHelper
{
    /// <summary>Upright screens wider than this are laid out as tablets.</summary>
    private const float TabletAspect = 0.66766666f;

    private static readonly WorldValue<int> _bannerHeight = new();

    /// <summary>Height of the view in world units.</summary>
    public static float Height => Camera.Main?.Height ?? 10;

    /// <summary>Width of the view in world units.</summary>
    public static float Width => Height * Aspect;

    /// <summary>Pixels at the upper edge of the window that an advertisement covers.</summary>
    public static ref int BannerHeight => ref _bannerHeight.Value;

    /// <summary>The same in world units. What hangs at the upper edge moves down by so much.</summary>
    public static float Banner => BannerHeight / World.Current.Screen.Size.Y * Height;

    /// <summary>Height of what it leaves free.</summary>
    public static float FreeHeight => Height - Banner;

    public static bool IsIpad => Aspect > TabletAspect && Aspect < 1 / TabletAspect;

    private static float Aspect => World.Current.Screen.Aspect;
}
