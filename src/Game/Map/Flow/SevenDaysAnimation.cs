using Lumo.Game.Data;
using Lumo.Game.Dialogs;

namespace Lumo.Game.Map;

/// <summary>Hands over the present of the day, when everything else has been shown.</summary>
public sealed class SevenDaysAnimation : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (SevenDaysBounts.IsAvailable) yield return Wait.For(Show(SevenDaysBountsDialog.Show));
    }
}
