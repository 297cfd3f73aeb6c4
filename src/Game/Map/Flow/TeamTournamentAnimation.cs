using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>Introduces the team tournament, and tells what is new about it.</summary>
/// <param name="display">Its icon.</param>
/// <param name="chest">Comes before it: the player is shown one new icon at a time.</param>
public sealed class TeamTournamentAnimation(TeamTournamentDisplay display, TeamChestAnimation chest) : EventAnimation
{
    private static TeamTournamentEventManager? Tournament => GeneralEventManager.Instance.TeamTournament;

    private bool IsNew =>
        !chest.DidShowTutorial && Tournament is { ShouldShowDisplayButton: true } && MapTutorial.ShouldDisplayTeamTournamentTutorial();

    public override bool WillProcess() => IsNew || base.WillProcess();

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (!IsNew)
        {
            yield return Wait.For(base.Process(status, shouldWaitForNextProcess));
            yield break;
        }
        MapLessons.Complete(MapLessons.KeyTeamTournament);
        if (Tournament!.IsUserDisabled) yield break;
        Tournament.InfoPopupAnimationPlayed();
        yield return Wait.For(Introduce(display));
    }

    protected override Action? FindNews() => NewsOf<TeamTournamentRewardsDialog>(
        Tournament, TeamTournamentRewardsDialog.Show, TeamTournamentInfoDialog.Show, TeamTournamentAnnouncementDialog.Show);
}
