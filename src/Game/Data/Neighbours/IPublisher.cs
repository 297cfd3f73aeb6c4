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
    void UpdateNickName(string nickName, Answer<bool?> answered) => answered.Give(null);

    /// <summary>Whether there is a ranking of all players.</summary>
    bool HasRanking => false;

    /// <summary>Asks for the players who have come furthest. The answer comes once, as the service writes it; it is empty when there is none.</summary>
    void GetRanks(int limit, Answer<string> received) => received.Give("");

    /// <summary>The player has come to a level, which counts in the ranking.</summary>
    void SendRankData(int levelNo) { }

    /// <summary>Listens to what the publisher sends without being asked. Each message is said once.</summary>
    /// <param name="given">Told of things for the player.</param>
    /// <param name="taken">Told of things that the player has to give back.</param>
    void Listen(Answer<string> given, Answer<string> taken) { }

    // ---- pages

    /// <summary>The game's page in a shop, where players rate it. False while there is none.</summary>
    bool HasStorePage => false;

    void OpenStorePage() { }

    void OpenFeedbackPage() { }
}
