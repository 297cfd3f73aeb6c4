namespace Lumo.Game.Core.Audio;

/// <summary>Sounds that come in quick rows climb from note to note instead of buzzing on one.</summary>
internal static class Scale
{
    /// <summary>In seconds. After a longer pause a sound begins again at its own pitch.</summary>
    public const float LongestPause = 0.4f;

    /// <summary>Of those that follow the first in a row.</summary>
    public const float Followers = 0.8f;

    /// <summary>C D E G A, in half tones: they fit every song.</summary>
    private static readonly IReadOnlyList<int> Notes = [0, 2, 4, 7, 9];

    /// <summary>Blasts are mostly noise and don't climb. They take turns, since one recording over itself rings like a tube.</summary>
    private static readonly IReadOnlyList<float> Depths = [1, 0.84f, 0.92f];

    /// <summary>Factor of the frequency for the sound that comes after so many others.</summary>
    public static float PitchAt(AudioTag tag, int climbed)
    {
        if (tag == AudioTag.ItemSpecialBomb) return Depths[climbed % Depths.Count];
        var top = TopFor(tag);
        // from there on the last two notes take turns
        var step = climbed <= top || top == 0 ? Math.Min(climbed, top) : top - (climbed - top) % 2;
        return MathF.Pow(2, step / Notes.Count + Notes[step % Notes.Count] / 12f);
    }

    /// <summary>How many notes a sound climbs: two octaves if it is light, less than one if it is heavy.</summary>
    private static int TopFor(AudioTag tag) => tag switch
    {
        AudioTag.ItemSpecialDiscoRay or AudioTag.ChestCardCountIncrease or AudioTag.UiCoinCollect or AudioTag.UiLifeCollect
            or AudioTag.RemainingThrow or AudioTag.RemainingPlace or AudioTag.ItemWallCollect or AudioTag.ItemBlaster1 => 10,
        AudioTag.ItemSpecialRocket => 4,
        _ => 0,
    };
}
