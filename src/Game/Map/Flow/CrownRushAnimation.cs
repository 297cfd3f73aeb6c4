using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>Introduces the crown rush, and shows the first crowns that come.</summary>
public sealed class CrownRushAnimation(MapDisplayController displays) : MapAnimation
{
    public override bool WillProcess() => GeneralEventManager.Instance.CrownRush is { ShouldShowInfoPopupAutomatically: true };

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (!WillProcess()) yield break;
        displays.Find<CrownRushDisplay>().UpdateDisplay();
        yield return Wait.For(Show(CrownRushInfoDialog.Show));
    }
}
