namespace Lumo.Game.Backend.Protocol;

/// <summary>The state of the level chest.</summary>
public sealed class ChestMetaData
{
    /// <summary>The next level to play when the chest was last opened.</summary>
    public int LumoChest { get; set; }
}
