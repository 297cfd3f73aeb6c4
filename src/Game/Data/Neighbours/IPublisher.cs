namespace Lumo.Game.Data;

/// <summary>The player's account, and the advertisements.</summary>
public interface IPublisher
{
    string UserId => "";
    string NickName => "";

    /// <summary>Takes another name. False for one that nobody may have.</summary>
    bool UpdateNickName(string nickName) => false;

    /// <summary>Asks for the players who have come furthest. The answer comes once, as the service writes it; it is empty when there is none.</summary>
    void GetRanks(int limit, Action<string> received) => received("");

    // ---- advertisements

    /// <summary>How often the player can still watch a video of a kind today.</summary>
    int GetWatchVideoRemanentTime(WatchVideoType type) => 0;

    /// <summary>Plays one. The answer comes once: whether it was watched to its end.</summary>
    void ShowWatchVideo(WatchVideoType type, Action<bool> ended) => ended(false);

    /// <summary>A moment at which the player may be shown something.</summary>
    void ShowAD(AdMoment moment) { }

    // ---- pages

    /// <summary>The game's page in a shop, where players rate it. False while there is none.</summary>
    bool HasStorePage => false;

    void OpenStorePage() { }

    void OpenFeedbackPage() { }

    // ---- reports

    /// <summary>A level is over.</summary>
    /// <param name="isWin">How.</param>
    /// <param name="revives">Offers of more moves that the player has taken.</param>
    /// <param name="score">Points.</param>
    void SendGameOverLog(bool isWin, int revives, int score) { }

    /// <summary>Coins have been spent.</summary>
    void SendConsumeLog(int price, InventoryItemType item, int count) { }

    /// <summary>The player has come to a level.</summary>
    void SendRankData(int levelNo) { }
}

/// <summary>What a player gets for watching a video. Names and numbers are stored.</summary>
public enum WatchVideoType { None, MainNoLife, LifeDonate, StageSelectCoin, FirstFreeRevive, SettlementCoin, SettlementProp, ShopCoin, MainCoin }

/// <summary>Moments for advertisements that ask nothing of the player.</summary>
public enum AdMoment { Map = 1, Offer, Win, Loss }
