namespace Lumo.Game.Core.Audio;

/// <summary>Finds the clips that belong to tags, phrases and songs.</summary>
public sealed class AudioLibrary(Func<string, Sound?> find)
{
    private readonly Sound[] _cubes =
        [.. Enumerable.Range(1, 9).Select(number => find("ClassicExplode" + number)).OfType<Sound>()];

    private int _cubeSoundNo;

    /// <summary>The clip of a tag, or null for one whose clip comes with the thing that sounds. Plain cubes have several that take turns.</summary>
    public Sound? Next(AudioTag tag) => tag switch
    {
        AudioTag.ClassicExplode => _cubes.Length == 0 ? null : _cubes[_cubeSoundNo++ % _cubes.Length],
        AudioTag.ChestCardLand => find("UiLifeFill"),
        AudioTag.StarChestOpen1 => find("StarChesCollect1"),
        AudioTag.StarChestOpen2 => find("StarChesCollect2"),
        AudioTag.StarChestOpen3 => find("StarChesCollect3"),
        AudioTag.CrownInfoDialogFill or AudioTag.CrownInfoDialogParticle or AudioTag.CrownEgoDialog => find("Ui" + tag),
        _ => find(tag.ToString()),
    };

    public Sound? Stinger(Stingers stinger) => find(stinger.ToString());

    /// <summary>The quiet music that a phrase leads into, if it has any.</summary>
    public Sound? After(Stingers stinger) => find(stinger + "Loop");

    public Sound? Song(string name) => find("Musics/" + name);
}
