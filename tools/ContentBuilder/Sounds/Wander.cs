namespace Lumo.ContentBuilder.Sounds;

/// <summary>A breath or a hand that is never quite steady: a smooth line from -1 to 1 that turns so many times a second.</summary>
public sealed class Wander(Chance chance, double turns)
{
    private double _from = chance.Next(), _to = chance.Next(), _way = chance.Share();

    public double Next(double seconds)
    {
        for (_way += seconds * turns; _way >= 1; _way--) (_from, _to) = (_to, chance.Next());
        return _from + (_to - _from) * _way * _way * (3 - 2 * _way);
    }
}
