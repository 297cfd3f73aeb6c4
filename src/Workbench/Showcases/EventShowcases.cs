using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Workbench;

/// <summary>The dialogs of timed events over a piece of the map, with made-up data.</summary>
internal static class EventShowcases
{
    /// <summary>To a player who has just won the second crown.</summary>
    [Showcase("CrownRushInfoDialog")]
    private static void CrownRush() => Open(CrownRushInfoDialog.Show, static () =>
    {
        Neighbours.Events.LevelWon(3);
        Neighbours.Events.LevelWon(3);
    });

    [Showcase("StarTournamentInfoDialog")]
    private static void StarTournament() => Open(static () => StarTournamentInfoDialog.Show(static () => { }), static () => MadeUpEvents.StarTournament());

    [Showcase("StarTournamentRewardsDialog")]
    private static void StarRewards() => Open(static () => StarTournamentRewardsDialog.Show(), static () => MadeUpEvents.StarTournament(hours: 0));

    [Showcase("TeamTournamentInfoDialog")]
    private static void TeamTournament() => Open(TeamTournamentInfoDialog.Show, static () => MadeUpEvents.TeamTournament());

    [Showcase("TeamTournamentRewardsDialog")]
    private static void TeamRewards() => Open(TeamTournamentRewardsDialog.Show, static () => MadeUpEvents.TeamTournament(hours: 0));

    [Showcase("TeamChestInfoDialog")]
    private static void TeamChest() => Open(TeamChestInfoDialog.Show, static () => MadeUpEvents.TeamChest(stars: 840));

    private static void Open(Action show, Action happened)
    {
        MadeUpEvents.Begin();
        happened();
        DialogShowcases.Open(show);
    }
}
