namespace Lumo.Engine;

/// <summary>How a tween that runs more than once goes on.</summary>
public enum Repeat
{
    /// <summary>From the beginning again.</summary>
    Again,

    /// <summary>Forwards, then backwards, and so on.</summary>
    BackAndForth,

    /// <summary>Each run starts where the last one ended.</summary>
    Onwards,
}

/// <summary>
/// Something that changes over a set time. It starts by itself in the frame in which it is made, unless it is put
/// into a <see cref="Sequence"/>. When what it moves is destroyed, it ends quietly.
/// </summary>
public abstract class Tween : IEnding
{
    private readonly World _world = World.Current;
    private Ease _ease;
    private float _strength, _time;
    private int _run;
    private bool _begun;

    protected Tween(float duration, Thing? target, Ease ease)
    {
        Duration = MathF.Max(0, duration);
        Target = target;
        SetEase(ease, null);
        _world.Tweens.Add(this);
    }

    /// <summary>What it moves; tweens can be stopped by it.</summary>
    public Thing? Target { get; internal set; }

    /// <summary>Seconds of one run, without the delay.</summary>
    public float Duration { get; protected set; }

    public float DelaySeconds { get; internal set; }

    /// <summary>Number of runs; -1 for no end.</summary>
    public int Runs { get; internal set; } = 1;

    /// <summary>All runs with the delay. One without end counts one run.</summary>
    public float FullDuration => DelaySeconds + Duration * MathF.Max(1, Runs);

    /// <summary>Its own speed, on top of the game's.</summary>
    public float Speed { get; set; } = 1;

    public bool Paused { get; set; }

    /// <summary>True once it is complete or killed.</summary>
    public bool Ended { get; private set; }

    /// <summary>True while it moves things: neither ended nor paused.</summary>
    public bool IsPlaying => !Ended && !Paused;

    /// <summary>Inside a sequence, which then moves it.</summary>
    internal bool Nested { get; set; }

    // ---- for TweenOptions

    internal Repeat Repeat { get; set; }
    internal bool IsUnscaled { get; set; }
    internal Action? Started { get; set; }
    internal Action? Done { get; set; }

    internal void SetEase(Ease ease, float? strength) => (_ease, _strength) = (ease, strength ?? Eases.UsualStrength(ease));

    // ---- control

    /// <summary>Stops it where it is. With complete, it first jumps to its end, callbacks included.</summary>
    public void Kill(bool complete = false)
    {
        if (Ended) return;
        if (complete) Complete();
        Ended = true;
    }

    /// <summary>Jumps to the end; an endless one to the end of its run.</summary>
    public void Complete()
    {
        if (Ended) return;
        GoTo(Runs < 0 ? DelaySeconds + Duration * (_run + 1) : FullDuration);
        Finish();
    }

    /// <summary>Lets a frame pass for a tween of its own.</summary>
    internal void Step(float scaled, float real)
    {
        if (Ended || Paused) return;
        if (Target is { Destroyed: true })
        {
            Ended = true;
            return;
        }
        GoTo(_time + (IsUnscaled ? real : scaled) * Speed);
        if (!Ended && Runs >= 0 && _time >= FullDuration) Finish();
    }

    /// <summary>For a sequence: goes to a time of its own, and is done when that lies at its end.</summary>
    internal void PlayTo(float time)
    {
        if (Ended && time >= FullDuration) return;
        Ended = Target is { Destroyed: true };
        if (Ended) return;
        GoTo(time);
        if (time >= FullDuration) Finish();
    }

    /// <summary>For a sequence that starts again.</summary>
    internal void Restart(bool onwards)
    {
        Ended = false;
        _run = 0;
        _time = 0;
        if (_begun) NextRun(onwards);
    }

    /// <summary>Puts everything as it stands at a time that counts from the start of the delay.</summary>
    private void GoTo(float time)
    {
        var before = _time;
        _time = time;
        if (Target is { Destroyed: true }) return;
        var inner = time - DelaySeconds;
        if (inner < 0)
        {
            if (_begun && before > time) Show(0, 0);
            return;
        }
        if (!_begun)
        {
            _begun = true;
            Begin();
            Tell(Started);
        }

        var run = Duration <= 0 ? Math.Max(0, Runs - 1) : (int)(inner / Duration);
        if (Runs >= 0) run = Math.Min(run, Runs - 1);
        while (_run < run && !Ended)
        {
            Show(1, _run);
            _run++;
            if (Repeat != Repeat.BackAndForth) NextRun(Repeat == Repeat.Onwards);
        }
        _run = run;
        if (!Ended) Show(Duration <= 0 ? 1 : Math.Clamp((inner - run * Duration) / Duration, 0, 1), run);
    }

    private void Show(float share, int run)
    {
        var backwards = Repeat == Repeat.BackAndForth && run % 2 == 1;
        Show(Eases.At(_ease, backwards ? 1 - share : share, _strength));
    }

    private void Finish()
    {
        if (Ended) return;
        Ended = true;
        Tell(Done);
    }

    private protected void Tell(Action? action)
    {
        if (action == null) return;
        try
        {
            action();
        }
        catch (Exception e)
        {
            _world.Report(e, this);
        }
    }

    /// <summary>Called once when the first run starts: the place to read where things stand.</summary>
    protected abstract void Begin();

    /// <summary>Puts things where they are at an eased share of the way; it can lie outside of 0 to 1.</summary>
    protected abstract void Show(float share);

    /// <summary>Called when another run starts from the beginning or, with onwards, from the end of the last.</summary>
    protected abstract void NextRun(bool onwards);
}

/// <summary>Options of tweens, written one after the other: <c>sprite.FadeTo(0, 0.3f).Ease(Ease.InQuad).After(1)</c>.</summary>
public static class TweenOptions
{
    /// <param name="tween">The tween.</param>
    /// <param name="ease">The curve.</param>
    /// <param name="strength">Overshoot of Back, amplitude of Elastic and Bounce.</param>
    public static T Ease<T>(this T tween, Ease ease, float? strength = null) where T : Tween
    {
        tween.SetEase(ease, strength);
        return tween;
    }

    /// <summary>Waits before it starts.</summary>
    public static T After<T>(this T tween, float seconds) where T : Tween
    {
        tween.DelaySeconds = seconds;
        return tween;
    }

    /// <summary>Runs it several times; -1 for no end.</summary>
    public static T Loop<T>(this T tween, int runs = -1, Repeat repeat = Repeat.Again) where T : Tween
    {
        (tween.Runs, tween.Repeat) = (runs, repeat);
        return tween;
    }

    /// <summary>Keeps its pace whatever the speed of the game.</summary>
    public static T Unscaled<T>(this T tween) where T : Tween
    {
        tween.IsUnscaled = true;
        return tween;
    }

    /// <summary>Names what it belongs to: it ends quietly with it and can be stopped by it.</summary>
    public static T Of<T>(this T tween, Thing target) where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    public static T OnStart<T>(this T tween, Action action) where T : Tween
    {
        tween.Started += action;
        return tween;
    }

    /// <summary>Called when it has reached its end, not when it is killed on the way.</summary>
    public static T OnDone<T>(this T tween, Action action) where T : Tween
    {
        tween.Done += action;
        return tween;
    }
}
