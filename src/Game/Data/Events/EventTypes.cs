namespace Lumo.Game.Data;

/// <summary>
/// The kinds of timed events. The numbers are the backend's, and stored. In this edition only the crown rush begins by itself;
/// the others run for players whose data hold one.
/// </summary>
public static class EventTypes
{
    public const int CrownRush = 1, TeamChest = 3, StarTournament = 4, TeamTournament = 6;
}
