namespace Lumo.Game.Gameplay;

/// <summary>Movements that many kinds share.</summary>
public static class ItemClips
{
    /// <summary>How far its foot lies below the middle of an item.</summary>
    private const float Foot = 0.46f;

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
        clip.Add(part, Moves.Y, Keys(static height => (height - 1) * Foot));

        ClipKey[] Keys(Func<float, float> of) => Array.ConvertAll(squash.Heights, key => key with { Value = of(key.Value) });
    }
}

/// <summary>Heights of a part as factors, from key to key. It grows wider as it gets lower.</summary>
public sealed class Squash(params ClipKey[] heights)
{
    public ClipKey[] Heights => heights;
}
