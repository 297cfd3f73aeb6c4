namespace Lumo.Game.Core;

/// <summary>
/// Makes one answer out of what somebody outside of the game says, who may answer twice, too late or never, or fail:
/// <code>
/// FirstAnswer.Of(network.Logout, silence: false, seconds: 20, loggedOut => ...);
/// </code>
/// </summary>
public static class FirstAnswer
{
    /// <param name="ask">Asks, and takes whom to tell.</param>
    /// <param name="silence">What counts as the answer when there is none.</param>
    /// <param name="answered">Told once.</param>
    public static void Of<T>(Action<Answer<T>> ask, T silence, float seconds, Action<T> answered)
    {
        var isOver = false;
        try
        {
            ask(new(Take));
        }
        catch (Exception e)
        {
            World.Current.Report(e);
            Take(silence);
        }
        if (!isOver) Routine.InWorld(GiveUp());

        void Take(T answer)
        {
            if (isOver) return;
            isOver = true;
            answered(answer);
        }

        IEnumerator<Wait> GiveUp()
        {
            yield return Wait.RealSeconds(seconds);
            Take(silence);
        }
    }
}
