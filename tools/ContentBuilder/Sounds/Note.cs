namespace Lumo.ContentBuilder.Sounds;

/// <summary>One note to play.</summary>
/// <param name="Start">Seconds from the beginning.</param>
/// <param name="Pitch">In half tones, see <see cref="Sounds.Pitch"/>.</param>
/// <param name="Loud">0 to 1. A louder note is brighter, too.</param>
/// <param name="Held">Seconds until the player lets go.</param>
/// <param name="Pan">-1 left to 1 right.</param>
/// <param name="Slurred">Whether the player goes over to it from the note before without a new breath, bow or stroke of the tongue.</param>
public readonly record struct Note(double Start, double Pitch, double Loud, double Held, double Pan, bool Slurred = false);
