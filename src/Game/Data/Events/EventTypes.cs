namespace Lumo.Game.Data;

/// <summary>The kinds of timed events. The numbers are the backend's, and stored.</summary>
public static class EventTypes
{
    public const int CrownRush = 1, TeamChest = 3, StarTournament = 4, TeamTournament = 6;
}
