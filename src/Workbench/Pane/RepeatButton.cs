namespace Lumo.Workbench;

/// <summary>Acts as soon as it is pressed, and again and again while it is held: slowly at first, then fast.</summary>
internal sealed class RepeatButton(Action act) : BaseButton, IUpdated
{
    private const float Patience = 0.6f, Slow = 0.125f, Fast = 0.04f;
    private const int SlowTimes = 4;

    private float? _next;
    private int _times;

    public override void ButtonDown()
    {
        act();
        (_next, _times) = (Time.Seconds + Patience, 0);
    }

    public override void ButtonUp(bool validClick) => _next = null;

    public void Update()
    {
        while (_next <= Time.Seconds)
        {
            act();
            _next += _times++ < SlowTimes ? Slow : Fast;
        }
    }

    protected override void PerformAction() { }
}
