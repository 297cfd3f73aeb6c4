using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Reports;

/// <summary>What the publisher wants to know of each game: the levels, the videos, and where coins and money go. It has its own words for that.</summary>
public static class PublisherLogs
{
    private const int Started = -100, BuysItem = 1;

    /// <summary>Stands for the level of whoever plays none.</summary>
    private const int NoLevel = -9999;

    /// <summary>A level begins.</summary>
    public static Report Start() => Play(Started, revives: -1, score: -1, distance: -1);

    /// <param name="revives">Offers of more moves that the player has taken.</param>
    public static Report GameOver(bool isWin, int revives, int score) => Play(isWin ? 1 : 0, revives, score, distance: 0);

    /// <summary>Coins or diamonds have been spent.</summary>
    public static Report Consume(int price, SDKItemID item, LogPage page, SDKItemID currency = SDKItemID.Coins) => new("ConsumeLog", null, null, null, null, null, new()
    {
        ["HeroId"] = Purchase(item),
        ["CardNum"] = (int)currency,
        ["ItemId"] = (int)item,
        ["DiamondNum"] = price,
        ["Path"] = (int)page,
        ["MaxLevel"] = Report.NextLevel,
    });

    /// <summary>Money has been paid.</summary>
    public static Report Charge(int chargeId, SDKItemID item, LogPage page) => new("ChargeLog", null, null, null, null, null, new()
    {
        ["ChargeId"] = chargeId,
        ["HeroId"] = Purchase(item),
        ["Money"] = DravoPayConfig.Current.GetPayItem(chargeId, Neighbours.Publisher.Country)?.ChargeAmount ?? 0,
        ["Level"] = LevelBuilder.ActiveLevel?.LevelNo ?? NoLevel,
        ["Path"] = (int)page,
        ["MaxLevel"] = Report.NextLevel,
    });

    /// <summary>The player wants to watch a video. It has the same number here as for those who show it.</summary>
    public static Report Video(WatchVideoType type) => new("AD_Log_Sit_" + Report.Text(-(int)type), null, null, null, "1", null, null);

    private static string Purchase(SDKItemID item) => $"{Report.Text(BuysItem)}_{Report.Text((int)item)}";

    private static Report Play(int result, int revives, int score, int distance) => new("PlayLog", null, null, null, null, null, new()
    {
        ["Score"] = score,
        ["Distance"] = distance,
        ["RoadName"] = LevelBuilder.CurrentLevelNo,
        ["RevieveCount"] = revives,
        ["CoinCollection"] = 0,
        ["GameTime"] = 0,
        ["Result"] = result,
    });
}
