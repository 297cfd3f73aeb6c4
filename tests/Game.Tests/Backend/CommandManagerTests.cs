using Lumo.Game.Backend.Protocol;
using Lumo.Game.Data;

namespace Lumo.Game.Tests.Backend;

public class CommandManagerTests : BackendTest
{
    [Fact]
    public void A_new_player_gets_an_account_and_then_tells_everything()
    {
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Coins, 300, syncNow: false);
        LevelHelper.Instance.SaveOrUpdateLevel(1, 500, 2);
        Neighbours.Backend.SendGameStart();
        Settle();
        Assert.Equal(
            [[MessageTypes.LOGIN_MSG], [MessageTypes.GET_INFO_MSG, MessageTypes.PING_MSG], [MessageTypes.SYNC_LEVEL_MSG, MessageTypes.SYNC_INVENTORY_MSG]],
            Peer.Asked);
        Assert.Equal((500, 2), Peer.Account.Levels[1]);
        Assert.Equal(300, Peer.Account.Inventory.Number(1));
        Assert.False(InventoryHelper.Instance.AreThereUnsyncedItems());
        Assert.False(LevelHelper.Instance.AreThereUnSyncedLevelsCount());
    }
}
