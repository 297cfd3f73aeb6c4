namespace Lumo.Levels;

/// <summary>What can fall into the board or stand on its group tiles; see <see cref="ItemGroup"/>.</summary>
public sealed class GroupMetaData
{
    /// <summary>"group" and a number from 1 to 11.</summary>
    public string? Name { get; set; }

    public int Ratio { get; set; }
    public bool ConditionAndIsUsed { get; set; }
    public int GeneratePerTurn { get; set; }
    public List<TiledObjectMetaData> Items { get; } = [];
    public List<MapFieldEntry> Conditions { get; } = [];
    public int DropInterval { get; set; }
    public List<int> DropPosList { get; } = [];
    public int UseForDrop { get; set; }
    public string BarrelWeights { get; set; } = "";
}
