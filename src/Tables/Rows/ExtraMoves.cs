namespace Lumo.Tables;

/// <summary>What more moves cost in a level that has run out of them: a row for each offer, and the last one holds for all that follow.</summary>
public sealed class ExtraMoves : UDataBase
{
    /// <summary>The price.</summary>
    public int Coins { get; init; }

    public override IEnumerable<string> FindFaults() => Coins > 0 ? [] : ["it has no price in coins"];
}
