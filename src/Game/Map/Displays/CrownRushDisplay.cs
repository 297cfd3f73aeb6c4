using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>The crowns for wins in a row. It is there while they can be won.</summary>
public sealed class CrownRushDisplay() : MapDisplay(Art.Ui.Crown, MapSide.Left)
{
    public override void UpdateDisplay() => Object.Active = GeneralEventManager.Instance.CrownRush != null;

    protected override void Open() => CrownRushInfoDialog.Show();
}
