namespace Lumo.ContentBuilder.Sounds;

/// <summary>Random numbers that are the same in every build, so that a sound changes only with its recipe.</summary>
public sealed class Chance(string name)
{
    private uint _state = name.Aggregate(2166136261, (hash, letter) => (hash ^ letter) * 16777619) | 1;

    /// <summary>Evenly spread from -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }

    /// <summary>Evenly spread from 0 to 1.</summary>
    public double Share() => (Next() + 1) / 2;

    /// <summary>Mostly near 0, seldom beyond 1: how far a player's hand strays.</summary>
    public double Stray() => (Next() + Next() + Next()) / 2;
}
