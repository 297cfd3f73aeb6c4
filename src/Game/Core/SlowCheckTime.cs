namespace Lumo.Game.Core;

/// <summary>
/// A flag that is up in every twentieth frame. Checks that run in each frame rest while it is up.
/// </summary>
public static class SlowCheckTime
{
    public static bool ShouldPass => Time.Frame % 20 == 0;
}
