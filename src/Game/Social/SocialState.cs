namespace Lumo.Game.Social;

/// <summary>What the page of the teams shows.</summary>
public enum SocialState
{
    NotJoinedToAnyTeam,
    JoinedToTeam,

    /// <summary>Teams are for players who have won some levels.</summary>
    TooEarly,

    NoConnection,
    Loading,

    /// <summary>Somebody works on the service.</summary>
    Maintenance,
}
