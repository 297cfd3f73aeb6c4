using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The dialogs of timed events over a piece of the map, with made-up data.</summary>
internal static class EventShowcases
{
    /// <summary>To a player who has just won the second crown.</summary>
    [Showcase("CrownRushInfoDialog")]
    private static void CrownRush()
    {
        DialogShowcases.BuildScene();
        LevelHelper.Instance.SaveOrUpdateLevel(127, 1000, 3);
        GeneralEventManager.Instance.Init();
        Neighbours.Events.LevelWon(3);
        Neighbours.Events.LevelWon(3);
        CrownRushInfoDialog.Show();
    }
}
