namespace Lumo.Game.Core.Audio;

/// <summary>How often one kind of sound may start.</summary>
public enum PlayMode
{
    Multiple,

    /// <summary>Not again before it has ended.</summary>
    Single,

    /// <summary>Once a frame, however many ask for it.</summary>
    Frame,
}
