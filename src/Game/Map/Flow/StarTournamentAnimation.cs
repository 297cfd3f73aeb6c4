using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>Tells what is new about the star tournament.</summary>
public sealed class StarTournamentAnimation : EventAnimation
{
    protected override Action? FindNews() => NewsOf<StarTournamentRewardsDialog>(
        GeneralEventManager.Instance.StarTournament,
        static () => StarTournamentRewardsDialog.Show(), StarTournamentInfoDialog.Show, StarTournamentAnnouncementDialog.Show);
}
