namespace Lumo.Tables;

/// <summary>What a player gets for watching a video. Names and numbers are stored.</summary>
public enum WatchVideoType { None, MainNoLife, LifeDonate, StageSelectCoin, FirstFreeRevive, SettlementCoin, SettlementProp, ShopCoin, MainCoin }

/// <summary>How many videos of a kind there are in a day.</summary>
public sealed class WatchVideoConfig : UDataBase
{
    private const int Always = -1;

    /// <summary>The kind, by its name.</summary>
    public string WatchType { get; init; } = "";

    /// <summary>Videos a day, or -1 for as many as the player likes.</summary>
    public int MaxShowTimes { get; init; }

    /// <summary>Coins that come on top of what the place gives that offers the video.</summary>
    public int Coins { get; init; }

    /// <param name="watched">Those of today.</param>
    public int LeftAfter(int watched) => MaxShowTimes == Always ? int.MaxValue : Math.Max(0, MaxShowTimes - watched);

    public override IEnumerable<string> FindFaults()
    {
        if (!Enum.GetNames<WatchVideoType>().Skip(1).Contains(WatchType)) yield return $"there are no videos of the kind \"{WatchType}\"";
        if (MaxShowTimes < Always) yield return $"{MaxShowTimes} videos a day can't be";
        if (Coins < 0) yield return "a video never costs coins";
    }
}
