using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Events;

/// <summary>A test of an event that the backend holds. The player has won 30 levels and is in team 9.</summary>
public abstract class BackendEventTest : BackendTest
{
    protected const int User = 1234, Team = 9, Hour = 3600, Day = 24 * Hour;

    protected BackendEventTest()
    {
        LogIn(User);
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(1, null);
        LevelHelper.Instance.SaveOrUpdateLevel(30, 1, 1);
        FastPropertiesHelper.Instance.IsInSocialTeam = true;
        UserIdHelper.Instance.UpdateUserTeam(Team, "Owls", 3);
        Events.Init();
    }

    protected static GeneralEventManager Events => GeneralEventManager.Instance;
    protected static SimpleDbPropertyDao Store => SimpleDbPropertyDao.Instance;

    protected static int Coins => InventoryHelper.Instance.GetItemAmount(InventoryItemType.Coins);

    protected static int Now => (int)DateTimeExtensions.NowInTotalSeconds();

    /// <summary>The backend has announced an event, and the game has kept it.</summary>
    protected static void Announce(int type, int seconds, int id = 41, string data = "", int minLevel = 1)
    {
        var row = new EventEntity(type, Now + seconds, minLevel, 0, 1, true, data, 0) { Id = id };
        EventDataHelper.Instance.CreateEventEntity(row);
        Events.ProcessData(row);
    }
}
