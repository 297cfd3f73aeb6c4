using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Friends;
using Lumo.Game.Protocol;

namespace Lumo.Game.Map;

/// <summary>Tells a player who has won all levels that there will be more; once in each run of the program. Whoever can play in the league doesn't wait for them.</summary>
public sealed class MoreLevelsDialogAnimation(MapManager map) : MapAnimation
{
    private static readonly WorldValue<bool> _didShowMoreLevelsPopup = new();

    public override IEnumerator<Wait> Process(bool status, bool shouldWaitForNextProcess)
    {
        if (map.HasLevel || LoginUtils.LatestEvent != FacebookDialogRequest.None || ChampionsLeagueHelper.Instance.Status != ClStatusType.CLOSED || _didShowMoreLevelsPopup.Value) yield break;
        _didShowMoreLevelsPopup.Value = true;
        yield return Wait.For(Show(MoreLevelsDialog.Show));
    }
}
