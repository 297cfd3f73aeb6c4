using Lumo.Game.Core.Dialogs;
using Lumo.Game.Core.Texts;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Scenes;

/// <summary>Tells a player who wanted to play why there is a map instead.</summary>
public sealed class FailedLevelAnimation : MapAnimation
{
    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (LevelBuilder.LastLevel.HasFailed)
            yield return Wait.For(Show(static () => NoticeDialog.Show(Term.LevelFailedToStart, Localization.Get(Term.LevelFailedToStartMessage))));
    }
}
