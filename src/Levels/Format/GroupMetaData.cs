namespace Lumo.Levels;

/// <summary>What can fall into the board or stand on its group tiles. The game makes an <c>ItemGroup</c> of it.</summary>
public sealed class GroupMetaData : Message
{
    /// <summary>"group" and a number from 1 to 11.</summary>
    [Field(1)] public string? Name { get; set; }

    [Field(2, Always = true)] public int Ratio { get; set; }
    [Field(3, Always = true)] public bool ConditionAndIsUsed { get; set; }
    [Field(4, Always = true)] public int GeneratePerTurn { get; set; }
    [Field(5)] public List<TiledObjectMetaData> Items { get; } = [];
    [Field(6)] public List<MapFieldEntry> Conditions { get; } = [];
    [Field(7)] public int DropInterval { get; set; }
    [Field(8)] public List<int> DropPosList { get; } = [];
    [Field(9)] public int UseForDrop { get; set; }
    [Field(10)] public string BarrelWeights { get; set; } = "";
}
