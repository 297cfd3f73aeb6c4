namespace Lumo.Engine;

/// <summary>A packaged sound or song. Its length is known without loading it.</summary>
/// <param name="Name">For example "ClassicExplode2" or "Musics/map1".</param>
/// <param name="File">Path below the content folder.</param>
/// <param name="Seconds">Playing time.</param>
/// <param name="Level">Decibels above or below the usual loudness.</param>
/// <param name="Loud">Seconds after which it only dies away; 0 when it has no tail.</param>
public sealed record Sound(string Name, string File, float Seconds, float Level = 0, float Loud = 0)
{
    /// <summary>Its share of the volume that it is played with, from 0 to 1.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Seconds in which it drowns small sounds.</summary>
    public float Covers => Loud > 0 ? Loud : Seconds;
}
