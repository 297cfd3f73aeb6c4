namespace Lumo.Engine;

/// <summary>
/// What a routine yields: when it wants to go on. The default value waits for the next frame; a routine, a tween
/// or a scene load can be yielded as it is, and the routine goes on once it has ended, however it ended.
/// </summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, float seconds = 0, object? subject = null)
    {
        Kind = kind;
        Time = seconds;
        Subject = subject;
    }

    internal WaitKind Kind { get; }
    internal float Time { get; }
    internal object? Subject { get; }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until the end of this frame, after everything else has run.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    /// <summary>Seconds that don't care about the speed of the game.</summary>
    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, 0, condition);
    public static Wait While(Func<bool> condition) => new(WaitKind.While, 0, condition);

    /// <summary>Runs other steps to their end as a part of this routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Steps, 0, steps);

    public static Wait For(IEnding ending) => new(WaitKind.Ending, 0, ending);

    /// <summary>
    /// Until a function has answered false. It is called at even distances of time, to which the length of a frame adds
    /// nothing, with the number of the call from 0 on.
    /// </summary>
    /// <param name="seconds">From one call to the next.</param>
    /// <param name="step">The function.</param>
    /// <param name="first">Seconds before the first call.</param>
    public static Wait Every(float seconds, Func<int, bool> step, float first = 0)
    {
        return For(Steps());

        IEnumerator<Wait> Steps()
        {
            // a hair less, so that rounding never adds a frame
            var start = Engine.Time.Seconds + first - 0.0001f;
            for (var i = 0; ; i++)
            {
                while (Engine.Time.Seconds < start + i * seconds) yield return Frame;
                if (!step(i)) yield break;
            }
        }
    }

    public static implicit operator Wait(Routine routine) => For(routine);
    public static implicit operator Wait(Tween tween) => For(tween);
    public static implicit operator Wait(SceneLoad load) => For(load);
}

internal enum WaitKind : byte { Frame, EndOfFrame, Seconds, RealSeconds, Until, While, Steps, Ending }

/// <summary>Something that a routine can wait for.</summary>
public interface IEnding
{
    /// <summary>True once it has ended, also when it was stopped or its owner is gone.</summary>
    bool Ended { get; }
}
