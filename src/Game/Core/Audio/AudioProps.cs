namespace Lumo.Game.Core.Audio;

/// <summary>A sound that a thing of the board brings along, with the kind that it counts as.</summary>
public sealed record AudioProps(AudioTag AudioTag, Sound AudioClip);
