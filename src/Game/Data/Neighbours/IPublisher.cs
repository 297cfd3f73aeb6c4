namespace Lumo.Game.Data;

/// <summary>The player's account, and the ranking of all players.</summary>
public interface IPublisher
{
    string UserId => "";
    string NickName => "";

    /// <summary>The player has chosen it, and not only got it with the account.</summary>
    bool HasOwnName => false;

    /// <summary>Where the account is at home, such as "TH"; empty when nobody knows.</summary>
    string Country => "";

    /// <summary>Takes another name. The answer comes once: false for one that nobody may have, null when nobody can say.</summary>
    void UpdateNickName(string nickName, Action<bool?> answered) => answered(null);

    /// <summary>Whether there is a ranking of all players.</summary>
    bool HasRanking => false;

    /// <summary>Asks for the players who have come furthest. The answer comes once, as the service writes it; it is empty when there is none.</summary>
    void GetRanks(int limit, Action<string> received) => received("");

    /// <summary>The player has come to a level, which counts in the ranking.</summary>
    void SendRankData(int levelNo) { }

    // ---- pages

    /// <summary>The game's page in a shop, where players rate it. False while there is none.</summary>
    bool HasStorePage => false;

    void OpenStorePage() { }

    void OpenFeedbackPage() { }
}
