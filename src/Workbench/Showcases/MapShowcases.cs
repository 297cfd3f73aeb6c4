using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Map;

namespace Lumo.Workbench;

/// <summary>Pieces of the map, to be looked at.</summary>
internal static class MapShowcases
{
    /// <summary>A player who has won some levels.</summary>
    internal static void Prepare(int won)
    {
        LevelHelper.Instance.SaveOrUpdateLevel(won, 1000, 3);
        InventoryHelper.Instance.SetInitialValues();
        // the present of the day would lie over everything
        SevenDaysBounts.Claim();
    }

    /// <summary>The map of a player who has won some levels. It turns to one of its pages.</summary>
    internal static void Open(int slide)
    {
        Prepare(won: 5);
        MapScene.Build();
        new Sequence().CallAt(1.5f, () => MapManager.Instance!.Container.SlideToPosition(slide));
    }

    [Showcase("MapNotice")]
    private static void Notice()
    {
        DialogShowcases.BuildScene();
        var notice = new FadingAndFloatingText();
        notice.Object.Enter();
        notice.Show(Localization.Get(Term.Error_Connection));
    }

    /// <summary>Wins one level after another: three crowns come, and then there is no room for more.</summary>
    [Showcase("LevelButton")]
    private static void LevelWins()
    {
        const float secondsForOne = 2;
        DialogShowcases.BuildScene();
        LevelHelper.Instance.SaveOrUpdateLevel(127, 1000, 3);
        GeneralEventManager.Instance.Init();
        var button = new LevelButton(default, static _ => { });
        button.Object.Enter();
        button.PrepareButton(128);
        button.UpdateLevelButton(forceCurrentLevel: true);
        for (var i = 1; i <= 4; i++)
        {
            var level = 128 + i;
            new Sequence().CallAt(i * secondsForOne - 1, () =>
            {
                Neighbours.Events.LevelWon(3);
                button.PrepareButton(level);
                button.UpdateLevelButton(forceCurrentLevel: false);
                button.PlayButtonAnimation();
            });
        }
    }
}
