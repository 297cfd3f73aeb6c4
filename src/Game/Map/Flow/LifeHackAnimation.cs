using Lumo.Game.Data;
using Lumo.Game.Dialogs;

namespace Lumo.Game.Map;

/// <summary>Comes before everything else after a trick with the clock.</summary>
public sealed class LifeHackAnimation : MapAnimation
{
    public override bool WillProcess() => LifeHackHelper.IsHacked;

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (WillProcess()) yield return Wait.For(Show(LifeHackDialog.Show));
    }
}
