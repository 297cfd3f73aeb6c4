using Lumo.Game.Events;
using Lumo.Game.Social;

namespace Lumo.Game.Map;

/// <summary>Tells what is new about the star tournament.</summary>
public sealed class StarTournamentAnimation : EventAnimation
{
    protected override Action? FindNews() => NewsOf<StarTournamentRewardsDialog>(
        GeneralEventManager.Instance.StarTournament,
        static () => StarTournamentRewardsDialog.Show(), static () => StarTournamentInfoDialog.Show(StarTournamentCreateUserDialog.Show), StarTournamentAnnouncementDialog.Show);
}
