namespace Lumo.Game.Core.Display;

/// <summary>What the main camera shows, for everything that fits itself to the screen.</summary>
public static class CameraHelper
{
    /// <summary>Upright screens wider than this are laid out as tablets.</summary>
    private const float TabletAspect = 0.66766666f;

    /// <summary>Height of the view in world units.</summary>
    public static float Height => Camera.Main?.Height ?? 10;

    /// <summary>Width of the view in world units.</summary>
    public static float Width => Height * Aspect;

    public static bool IsIpad => Aspect > TabletAspect && Aspect < 1 / TabletAspect;

    private static float Aspect => World.Current.Screen.Aspect;
}
