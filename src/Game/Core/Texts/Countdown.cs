namespace Lumo.Game.Core.Texts;

/// <summary>The time that an event has left, second by second. Then it says that the event is over.</summary>
/// <param name="hand">Of a clock beside it, which ticks along, or null.</param>
public sealed class Countdown(Text words, SceneObject? hand = null) : Component, ITimer, ILocalized
{
    private Func<long> _duration = static () => 0;
    private string? _instead;
    private long _secondsLeft;

    /// <summary>Called when the time has run out before the player's eyes.</summary>
    public Action? Ended { get; set; }

    public bool IsOver => _secondsLeft <= 0;

    /// <summary>Writes days and hours in words, for what lasts long.</summary>
    public bool InUnits { get; init; }

    /// <summary>With a clock at its left side, for dialogs.</summary>
    /// <param name="duration">Gives the seconds left.</param>
    public static SceneObject Build(Vector2 at, Func<long> duration, bool inUnits = false)
    {
        var words = Kit.Words(Inks.Dark, 4, 1.76f);
        var hand = new SceneObject("Hand", z: -0.01f) { new Sprite(Art.Ui.ClockHand) { Order = 1 } };
        var countdown = new Countdown(words, hand) { InUnits = inUnits };
        countdown.Start(duration);
        return new SceneObject("Countdown", at: at)
        {
            countdown,
            new SceneObject("Clock", at: new(-0.9f, 0.02f), scale: 0.62f * Kit.PictureScale) { new Sprite(Art.Ui.Clock), hand },
            new SceneObject("TimeLeft", at: new(0.32f, 0)) { words },
        };
    }

    /// <param name="duration">Gives the seconds left. It is asked again whenever the clock has moved on by itself.</param>
    /// <param name="instead">Id of words that stand there in place of the time.</param>
    public void Start(Func<long> duration, string? instead = null)
    {
        (_duration, _instead) = (duration, instead);
        _secondsLeft = duration();
        if (_secondsLeft > 0) TimerHelper.Instance.RegisterTimer(this);
        else TimerHelper.Instance.DeregisterTimer(this);
        Show();
    }

    public void DecreaseTimeLeft()
    {
        _secondsLeft--;
        // the player was away, or the event has got more time
        if (_duration() is var left && Math.Abs(left - _secondsLeft) > 1) _secondsLeft = left;
        Show();
        if (_secondsLeft > 0) return;
        TimerHelper.Instance.DeregisterTimer(this);
        Ended?.Invoke();
    }

    public void Localized() => Show();

    protected override void OnDestroyed() => TimerHelper.Instance.DeregisterTimer(this);

    private string Write(int seconds) =>
        InUnits ? StringFormatUtils.FormatTimeLeftString(seconds, withLeftText: true) : StringFormatUtils.FormatSeconds(seconds, forceShowHours: true);

    private void Show()
    {
        words.Words = _instead != null ? Localization.Get(_instead)
            : _secondsLeft > 0 ? Write((int)_secondsLeft)
            : Localization.Get(Term.CL_Finished);
        hand?.TurnTo(_secondsLeft % 4 * 90, 0.2f).Ease(Ease.OutBack);
    }
}
