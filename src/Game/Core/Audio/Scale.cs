namespace Lumo.Game.Core.Audio;

/// <summary>Sounds that come in quick rows go from note to note instead of buzzing on one.</summary>
internal static class Scale
{
    /// <summary>In seconds. After a longer pause a sound begins again at its own pitch.</summary>
    public const float LongestPause = 0.4f;

    /// <summary>Of those that follow the first in a row.</summary>
    public const float Followers = 0.8f;

    /// <summary>C D E G A, in half tones: they fit every song.</summary>
    private static readonly IReadOnlyList<int> Notes = [0, 2, 4, 7, 9];

    /// <summary>C, A, D, G: in a row of crates each has a size of its own. One recording over itself would ring like a tube.</summary>
    private static readonly IReadOnlyList<int> Sizes = [0, -3, 2, -5];

    /// <summary>What happens all the time and has one recording only: also after a pause it has another size than the last.</summary>
    public static bool TakesTurns(AudioTag tag) => tag
        is AudioTag.ItemCrate1 or AudioTag.ItemCrate23 or AudioTag.ItemBarrelTransform or AudioTag.ItemBarrelExplode
        or AudioTag.ItemStoneTransform1 or AudioTag.ItemStoneTransform2 or AudioTag.ItemStoneExplode
        or AudioTag.CoconutTransform or AudioTag.CoconutExplode or AudioTag.VaseTransform or AudioTag.VaseExplode
        or AudioTag.ItemPinata or AudioTag.ItemLightbulb2 or AudioTag.IvyExplode
        or AudioTag.ItemSpecialBomb or AudioTag.ItemSpecialCreate;

    /// <summary>Factor of the frequency for the sound that comes after so many others.</summary>
    public static float PitchAt(AudioTag tag, int others) => MathF.Pow(2, tag switch
    {
        // taps answer the finger, and plain cubes have several recordings
        AudioTag.UiClick or AudioTag.UiClose or AudioTag.InvalidTap or AudioTag.ClassicExplode => 0,
        // light ones climb two octaves, heavy ones less than one
        AudioTag.ItemSpecialDiscoRay or AudioTag.ChestCardCountIncrease or AudioTag.UiCoinCollect or AudioTag.UiLifeCollect
            or AudioTag.RemainingThrow or AudioTag.RemainingPlace or AudioTag.ItemWallCollect or AudioTag.ItemBlaster1 => Climb(others, 10),
        AudioTag.ItemSpecialRocket or AudioTag.SpecialItemPlace => Climb(others, 4),
        _ => Sizes[others % Sizes.Count],
    } / 12f);

    /// <summary>Half tones up to a note of the scale. Behind the top one it climbs the last octave again and again; two notes in turn would wail.</summary>
    private static int Climb(int steps, int top)
    {
        var step = steps <= top ? steps : top + 1 - Notes.Count + (steps - top - 1) % Notes.Count;
        return step / Notes.Count * 12 + Notes[step % Notes.Count];
    }
}
