namespace Lumo.ContentBuilder.Sounds;

/// <summary>Samples for both ears, at the one rate that everything here works with.</summary>
public sealed class Stereo(int length)
{
    public const int Rate = 44100;

    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];
    public int Length => Left.Length;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public void Add(Stereo other, double gain)
    {
        var factor = (float)gain;
        for (var i = 0; i < Length; i++)
        {
            Left[i] += other.Left[i] * factor;
            Right[i] += other.Right[i] * factor;
        }
    }

    /// <summary>Its beginning.</summary>
    public Stereo Take(int length)
    {
        var part = new Stereo(length);
        Left.AsSpan(0, length).CopyTo(part.Left);
        Right.AsSpan(0, length).CopyTo(part.Right);
        return part;
    }

    /// <summary>Lays what rings on after the end over the beginning, as it sounds when a loop comes round.</summary>
    public Stereo Wrap(int length)
    {
        var loop = Take(length);
        for (var i = length; i < Length; i++)
        {
            loop.Left[i % length] += Left[i];
            loop.Right[i % length] += Right[i];
        }
        return loop;
    }
}
