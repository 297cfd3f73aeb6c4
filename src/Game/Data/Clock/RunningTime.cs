namespace Lumo.Game.Data;

/// <summary>
/// Seconds in which the game has run since a mark, summed over all runs. They pass whatever the player does to the clock.
/// </summary>
public static class RunningTime
{
    private const string Key = "RTSM";

    private static readonly WorldValue<double> _before = new(static () => SimpleDbPropertyDao.Instance.FindValueByKey(Key).ToNumber<double>());

    public static double SinceMark => _before.Value + Time.Running;

    public static void Mark()
    {
        _before.Value = -Time.Running;
        Save();
    }

    /// <summary>To be called when the game pauses or ends, so that the next run goes on from here.</summary>
    public static void Save() =>
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(Key, SinceMark.ToString("0.0"));
}
