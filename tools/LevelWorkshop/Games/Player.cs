namespace Lumo.LevelWorkshop.Games;

/// <summary>How somebody plays.</summary>
public enum Player
{
    /// <summary>Sees large groups, special items and what hits the goals at once, but often not the best of it.</summary>
    Average,

    /// <summary>Also thinks of how the board will lie after the move, and sets special items side by side.</summary>
    Keen,
}
