namespace Lumo.Game.Data;

/// <summary>Analytics, and the copy of the player's identity in the cloud.</summary>
public interface IServices
{
    void SendLifeHackEvent(LifeHackData hack, bool restored) { }

    /// <summary>The player has used a booster in a level.</summary>
    void SendBoosterUse(string name) { }

    /// <summary>The player has turned something on or off for good, by the name of the event.</summary>
    void SendStatusChange(string name, bool isOn) { }

    /// <summary>The player has another name.</summary>
    void SendChangeName(string before, string now) { }

    /// <summary>A level has been set up.</summary>
    /// <param name="levelNo">Its number.</param>
    /// <param name="startType">How the player came to it: "Map", "TryAgain" or "Automatic".</param>
    /// <param name="name">Its name in the file.</param>
    void SendLevelStart(int levelNo, string startType, string name) { }

    /// <summary>A level is over and the player leaves it.</summary>
    void SendLevelEnd(LevelEndData data) { }

    /// <summary>A level has been won for the first time.</summary>
    void SendFirstWin(int levelNo) { }

    /// <summary>The player wanted to pay with coins.</summary>
    /// <param name="what">For what.</param>
    /// <param name="coinsBefore">The coins before that.</param>
    /// <param name="price">In coins.</param>
    /// <param name="success">There were enough.</param>
    /// <param name="lifeRefillStatus">What the player was about to do without lives, or null.</param>
    void SendSpending(string what, int coinsBefore, int price, bool success, string? lifeRefillStatus) { }

    /// <summary>Something has happened to do with teams.</summary>
    /// <param name="name">Of the event.</param>
    /// <param name="teamId">0 when it is about no team.</param>
    /// <param name="detail">How, why or who.</param>
    /// <param name="number">Seconds, a choice or an answer.</param>
    void SendTeamEvent(string name, long teamId = 0, string? detail = null, int? number = null) { }

    /// <summary>The player has ended a tournament or the league, by the name of the event.</summary>
    /// <param name="name">Of the report.</param>
    /// <param name="eventId">Which one.</param>
    /// <param name="rank">Reached by the player or by the team.</param>
    /// <param name="reward">What that has brought, or null.</param>
    void SendRankClaim(string name, int eventId, int rank, RankReward? reward) { }

    /// <summary>The player has looked at the ranking of the champions league.</summary>
    void SendLeagueOpen() { }

    /// <summary>The player has chosen a name.</summary>
    /// <param name="nickname">The name.</param>
    /// <param name="place">Where it was asked for; 2 is the champions league.</param>
    void SendNickEvent(string nickname, int place) { }

    /// <summary>The player has opened the chest of the team, or the team has not filled it in time.</summary>
    /// <param name="eventId">Which one.</param>
    /// <param name="progress">Stars that the team has collected.</param>
    /// <param name="target">Those that were needed.</param>
    /// <param name="rewards">What was in it, or null.</param>
    void SendTeamChest(int eventId, int progress, int target, IReadOnlyList<(InventoryItemType Item, int Amount)>? rewards) { }

    /// <summary>Another player takes over.</summary>
    void ForgetUser() { }

    /// <summary>All progress is wiped, and whatever they keep of it goes as well.</summary>
    void WipeAll() { }
}
