namespace Lumo.Game.Gameplay;

/// <summary>Movements that many kinds share.</summary>
public static class ItemClips
{
    /// <summary>A hit goes through the whole item.</summary>
    public static readonly Clip Jolt = new("Jolt", 0.36f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.8f), (0.09f, 1.1f), (0.18f, 0.95f), (0.27f, 1.02f), (0.36f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.05f, -5), (0.13f, 4), (0.22f, -2), (0.36f, 0) },
    };

    /// <summary>Squashes a part and keeps its foot in place.</summary>
    public static void Add(this Clip clip, Part part, Squash squash)
    {
        clip.Add(part, Moves.ScaleY, squash.Heights);
        clip.Add(part, Moves.ScaleX, Keys(static height => 1 / height));
        clip.Add(part, Moves.Y, Keys(height => (height - 1) * squash.Foot));

        ClipKey[] Keys(Func<float, float> of) => Array.ConvertAll(squash.Heights, key => key with { Value = of(key.Value) });
    }
}

/// <summary>Heights of a part as factors, from key to key. It grows wider as it gets lower.</summary>
public sealed class Squash(params ClipKey[] heights)
{
    public ClipKey[] Heights => heights;

    /// <summary>How far the foot of the part lies below its middle.</summary>
    public float Foot { get; init; } = 0.46f;
}
