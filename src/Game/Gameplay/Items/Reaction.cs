namespace Lumo.Game.Gameplay;

/// <summary>What is to be heard and seen when something happens to an item.</summary>
public sealed record Reaction(AudioTag Sound, Template? Effect = null)
{
    /// <summary>How the item itself takes it; it jolts where nothing else is said.</summary>
    public Clip Clip { get; init; } = ItemClips.Jolt;

    /// <summary>Meanwhile it stands before all rows, because the clip needs more room than its cell.</summary>
    public bool Lifts { get; init; }

    /// <summary>The sounds of a kind that has several. One of them is taken by chance.</summary>
    public Sound[] Variants { get; init; } = [];

    public void PlaySound()
    {
        if (Variants.Length == 0) AudioManager.Play(Sound);
        else AudioManager.PlayAudioProps(new AudioProps(Sound, Chance.Looks.Pick(Variants)));
    }
}
