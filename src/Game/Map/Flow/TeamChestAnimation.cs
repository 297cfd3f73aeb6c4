using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>Introduces the team chest, and tells of each new one.</summary>
/// <param name="display">Its icon.</param>
public sealed class TeamChestAnimation(TeamChestDisplay display) : EventAnimation
{
    /// <summary>The player has just been shown the icon.</summary>
    public bool DidShowTutorial { get; private set; }

    private static TeamChestEventManager? Chest => GeneralEventManager.Instance.TeamChest;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (Chest is not { ShouldShowInfoPopupAutomatically: true } || !MapTutorial.ShouldDisplayTeamChestTutorial())
        {
            yield return Wait.For(base.Process(status, shouldWaitForNextProcess));
            yield break;
        }
        DidShowTutorial = true;
        Chest.InfoPopupDisplayedAutomatically();
        MapLessons.Complete(MapLessons.KeyTeamChest);
        yield return Wait.For(Introduce(display));
    }

    protected override Action? FindNews()
    {
        if (Chest is not { ShouldShowInfoPopupAutomatically: true } chest) return null;
        return () =>
        {
            chest.InfoPopupDisplayedAutomatically();
            if (FastPropertiesHelper.Instance.IsInSocialTeam) TeamChestInfoDialog.Show();
            else TeamChestJoinTeamDialog.Show();
        };
    }
}
