namespace Lumo.Game.Dialogs;

/// <summary>Lets light sweep over a star from time to time, over one star after the other.</summary>
/// <param name="star">Its picture.</param>
/// <param name="order">0 for the first star.</param>
public sealed class StarSlider(Sprite star, int order) : Component, IUpdated
{
    private const float Start = 1, VisibleEnd = -0.1f, End = -5, Speed = 3, Lag = 0.5f, Pause = 1;

    private readonly Effect _shine = new(Effects.Shine) { ["_ShineLocation"] = Start };
    private float _location = Start, _next;

    protected override void OnWake()
    {
        star.Effect = _shine;
        _next = Time.Seconds + Lag * order;
    }

    public void Update()
    {
        if (Time.Seconds < _next) return;
        _location -= Speed * Time.Delta;
        if (_location < End)
        {
            _location = Start;
            _next = Time.Seconds + Pause;
        }
        if (_location >= VisibleEnd) _shine["_ShineLocation"] = _location;
    }
}
