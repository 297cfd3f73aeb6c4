using Lumo.Game.Data;
using Lumo.Game.Dialogs;

namespace Lumo.Game.Map;

/// <summary>A present for each day. It is there until the player has taken it.</summary>
public sealed class DailyBonusDisplay() : MapDisplay(Art.Ui.GiftCard, MapSide.Right)
{
    public override void UpdateDisplay()
    {
        Object.Active = DailyBonusHelper.Instance.IsDailyBonusAvailable();
        ChangeState(true);
    }

    protected override void Open() => DailyBonusDialog.Show();
}
