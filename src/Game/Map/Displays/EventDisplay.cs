using Lumo.Game.Data;

namespace Lumo.Game.Map;

/// <summary>The icon of an event that the backend holds. Below it runs the time that is left.</summary>
public abstract class EventDisplay : MapDisplay, IPaused
{
    private bool _asksBackend;

    protected EventDisplay(MapSide side) : base(side)
    {
        var time = Kit.Words(Inks.OnPlate, 2.7f, 1.15f);
        TimeLeft = new Countdown(time) { Ended = End };
        Caption.Add(Kit.Stretched(Art.Ui.Pill, default, new(126 * Kit.Pixel, 48 * Kit.Pixel)));
        Caption.Add(new SceneObject("TimeLeft", at: new(0, 0.02f)) { time, TimeLeft });
    }

    protected Countdown TimeLeft { get; }

    /// <summary>The backend is asked about everything when the player comes back.</summary>
    public void Paused(bool away)
    {
        if (away) _asksBackend = false;
    }

    /// <summary>Once the time is up, the backend tells how the event has ended.</summary>
    /// <param name="duration">Gives the seconds left.</param>
    /// <param name="asksBackend">False when somebody else asks by then.</param>
    protected void Count(Func<long> duration, bool asksBackend)
    {
        if (duration() > 0) _asksBackend = asksBackend;
        TimeLeft.Start(duration);
    }

    /// <summary>Whether the backend can be asked; tells the player if not.</summary>
    protected static bool IsConnected()
    {
        if (Neighbours.Backend.IsThereConnection) return true;
        Neighbours.Map.ShowError(Term.NoInternetConnection);
        return false;
    }

    protected virtual void End()
    {
        if (_asksBackend) Run(AskBackend());
        _asksBackend = false;
    }

    private static IEnumerator<Wait> AskBackend()
    {
        yield return Wait.Seconds(1);
        Neighbours.Backend.SendGameStart();
    }
}
