using Lumo.Game.Events;

namespace Lumo.Game.Scenes;

/// <summary>The crowns for wins in a row. It is there while they can be won.</summary>
public sealed class CrownRushDisplay() : MapDisplay(Art.Ui.Crown, MapSide.Left)
{
    public override void UpdateDisplay()
    {
        Object.Active = GeneralEventManager.Instance.CrownRush != null;
        // the player has just come far enough, or the day is over: the new rush is introduced before it is seen here
        if (!Object.Active) CrownRushEventManager.Announce();
    }

    protected override void Open() => CrownRushInfoDialog.Show();
}
