using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>Introduces the crown rush, and shows the first crowns that come.</summary>
public sealed class CrownRushAnimation(CrownRushDisplay display) : EventAnimation
{
    protected override Action? FindNews()
    {
        if (GeneralEventManager.Instance.CrownRush is not { ShouldShowInfoPopupAutomatically: true }) return null;
        return () =>
        {
            display.UpdateDisplay();
            CrownRushInfoDialog.Show();
        };
    }
}
