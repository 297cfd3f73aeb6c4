namespace Lumo.Engine;

/// <summary>Moves a value of up to four numbers from where it stands to a goal. One kind serves places, sizes and colours.</summary>
internal sealed class ValueTween<T>(
    T owner, Func<T, Vector4> get, Action<T, Vector4> set, Vector4 to, float duration, bool relative = false, bool turning = false)
    : Tween(duration, owner, Eases.Default) where T : Thing?
{
    private Vector4 _from, _to;

    protected override void Begin()
    {
        _from = get(owner);
        _to = relative ? _from + to : to;
        if (turning) _to.X = _from.X + Shortest(_to.X - _from.X);
    }

    protected override void Show(float share) => set(owner, _from + (_to - _from) * share);

    protected override void NextRun(bool onwards)
    {
        if (onwards) (_from, _to) = (_to, _to + _to - _from);
    }

    private static float Shortest(float degrees) => degrees - 360 * MathF.Round(degrees / 360);
}

/// <summary>Calls a function with the share of the time that has passed.</summary>
internal sealed class FunctionTween(Action<float> show, float duration, Thing? target, Action? begin = null)
    : Tween(duration, target, Engine.Ease.Linear)
{
    protected override void Begin() => begin?.Invoke();
    protected override void Show(float share) => show(share);
    protected override void NextRun(bool onwards) { }
}
