using System.Collections;

namespace Lumo.Engine;

/// <summary>
/// A short animation of the parts of a thing, written once and played by any number of them:
/// <code>
/// static readonly Clip Open = new("Open", 0.4f)
/// {
///     { Lid, Moves.Angle, (0, 0), (0.3f, 70, Ease.OutBack) },
///     { 0.1f, "Creaks" },
/// };
/// </code>
/// </summary>
public sealed class Clip(string name, float seconds, bool loops = false) : IEnumerable
{
    private readonly List<Track> _tracks = [];
    private readonly List<(float Time, string Name)> _events = [];

    public string Name { get; } = name;
    public float Seconds { get; } = seconds;
    public bool Loops { get; } = loops;

    internal IReadOnlyList<Track> Tracks => _tracks;
    internal IReadOnlyList<(float Time, string Name)> Events => _events;

    /// <summary>Moves one thing about a part, from key to key.</summary>
    public void Add(Part part, Moves what, params ClipKey[] keys) => _tracks.Add(new Track(part, what, keys));

    /// <summary>Tells the animator's listeners when the clip passes a time.</summary>
    public void Add(float time, string name)
    {
        _events.Add((time, name));
        _events.Sort(static (a, b) => a.Time.CompareTo(b.Time));
    }

    IEnumerator IEnumerable.GetEnumerator() => _tracks.GetEnumerator();

    internal sealed record Track(Part Part, Moves What, ClipKey[] Keys)
    {
        public float At(float time)
        {
            if (time <= Keys[0].Time) return Keys[0].Value;
            for (var i = 1; i < Keys.Length; i++)
            {
                var (from, to) = (Keys[i - 1], Keys[i]);
                if (time >= to.Time) continue;
                return from.Value + (to.Value - from.Value) * Eases.At(to.Ease, (time - from.Time) / (to.Time - from.Time));
            }
            return Keys[^1].Value;
        }
    }
}

/// <summary>What a clip can change about a part; places, sizes and angles are local ones.</summary>
public enum Moves { X, Y, Scale, ScaleX, ScaleY, Angle, AngleX, AngleY, Alpha, Active }

/// <param name="Time">In seconds from the start of the clip.</param>
/// <param name="Value">What is reached by then.</param>
/// <param name="Ease">How it gets there from the key before.</param>
public readonly record struct ClipKey(float Time, float Value, Ease Ease = Ease.InOutSine)
{
    public static implicit operator ClipKey((float Time, float Value) key) => new(key.Time, key.Value);
    public static implicit operator ClipKey((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}
