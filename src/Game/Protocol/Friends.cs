namespace Lumo.Game.Protocol;

/// <summary>Links the player's account with a network of friends.</summary>
public sealed class FacebookConnectMessage : Message
{
    /// <summary>What the network has given to the player who logged in there.</summary>
    [Field(1)] public string? FbToken { get; set; }
    [Field(2)] public string AutoLoginId { get; set; } = "";
}

public sealed class FacebookConnectResponseMessage : Message
{
    /// <summary>Who the player is from now on: the same as before, or the one that was linked already.</summary>
    [Field(1)] public UserMetaData? User { get; set; }

    /// <summary>1 for an account that was never linked before, 2 when the account before is to be kept for the way back.</summary>
    [Field(2)] public int NewFBUser { get; set; }

    /// <summary>1 when the backend knows that the player has agreed that data about them is used.</summary>
    [Field(3)] public int ConsentAccepted { get; set; }
}

/// <summary>Asks how good the player's friends are in a level.</summary>
public sealed class GetFriendsScoresMessage : Message
{
    [Field(1, Always = true)] public int LevelNo { get; set; }
    [Field(2)] public List<string> Friends { get; } = [];
}

public sealed class GetFriendsScoresResponseMessage : Message
{
    [Field(1)] public List<FriendScore> Scores { get; } = [];
}

/// <summary>The best score of a friend in a level.</summary>
public sealed class FriendScore : Message
{
    [Field(1)] public string FacebookId { get; set; } = "";
    [Field(2)] public int Score { get; set; }
}
