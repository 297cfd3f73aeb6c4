using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>Shows what is new about an event of the backend: each time the one thing that matters most.</summary>
public abstract class EventAnimation : MapAnimation
{
    public override bool WillProcess() => FindNews() != null;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (FindNews() is { } show) yield return Wait.For(Show(show));
    }

    /// <summary>What there is to tell of a tournament: first the reward that waits, then that the player has joined, then that it has begun.</summary>
    /// <typeparam name="TRewards">The dialog that gives the reward. One that is open already is enough.</typeparam>
    protected static Action? NewsOf<TRewards>(TournamentEventManager? tournament, Action showRewards, Action showInfo, Action showAnnouncement)
        where TRewards : Dialog
    {
        if (tournament == null) return null;
        if (tournament.ShouldShowClaimButton && DialogManager.Instance.GetActiveDialog() is not TRewards)
            return () =>
            {
                DialogManager.Instance.ClearAll(force: true);
                showRewards();
            };
        if (tournament.ShouldShowInfoPopup) return showInfo + tournament.InfoPopupAnimationPlayed;
        return tournament.ShouldShowAnnouncementPopup ? showAnnouncement + tournament.AnnouncementPopupAnimationPlayed : null;
    }

    /// <summary>Introduces an icon that is new to the player.</summary>
    protected IEnumerator<Wait> Introduce(MapDisplay display)
    {
        display.UpdateDisplay();
        // the player can be on another page
        var pages = MapManager.Instance!.Container;
        if (pages.CurrentSlideNo != 0) pages.SlideToPosition(0);
        yield return Wait.While(() => MathF.Abs(pages.Place) > 0.01f);
        yield return Wait.For(PointAt(display, canBeSkipped: true));
    }

    /// <summary>Opens the dialog that tells it; null when there is no news.</summary>
    protected abstract Action? FindNews();
}
