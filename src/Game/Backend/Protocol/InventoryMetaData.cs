namespace Lumo.Game.Backend.Protocol;

/// <summary>What the player owns, as it travels between the game and the backend.</summary>
public sealed class InventoryMetaData
{
    public int Coins { get; set; }
    public int Hammer { get; set; }
    public int Anvil { get; set; }
    public int BoxingGlove { get; set; }
    public int Rocket { get; set; }
    public int Bomb { get; set; }
    public int DiscoBall { get; set; }
    public int Extra5Moves { get; set; }

    /// <summary>The dice.</summary>
    public int Shuffle { get; set; }

    public int UserType { get; set; }
    public int Stars { get; set; }
    public int Life { get; set; }

    /// <summary>Date from which the next life is counted.</summary>
    public string? LifeTime { get; set; }

    /// <summary>Seconds left; -1 for a window that is over.</summary>
    public int UnlimitedLife { get; set; }
}
