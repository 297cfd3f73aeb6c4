using Lumo.Game.Core.Audio;

namespace Lumo.Game.Gameplay;

/// <summary>What a kind of item is made of and brings along. The kind knows its effects, sounds and pictures by their index.</summary>
public sealed class ItemResources
{
    /// <summary>The item itself.</summary>
    public Template? Template { get; init; }

    public Template[] Particles { get; init; } = [];

    /// <summary>Further things that the kind sends about, such as flights.</summary>
    public Template[] Animators { get; init; } = [];

    public AudioProps[] AudioClips { get; init; } = [];
    public Picture[] Sprites { get; init; } = [];

    /// <summary>What is made in advance, and how many: things that come and go often while a level is played.</summary>
    public (Template Template, int Size)[] Pools { get; init; } = [];
}
