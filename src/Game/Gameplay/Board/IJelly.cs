namespace Lumo.Game.Gameplay;

/// <summary>A jelly, as <see cref="JellyManager"/> sees it.</summary>
public interface IJelly
{
    Cell? CurrentCell { get; }

    /// <summary>Takes a neighbouring cell.</summary>
    void PlayJellySpread(Cell into);
}
