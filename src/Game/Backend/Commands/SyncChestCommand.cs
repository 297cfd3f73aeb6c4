using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Tells the backend when the player last opened a level chest.</summary>
internal sealed class SyncChestCommand() : Command(MessageTypes.SYNC_CHEST_MSG)
{
    private int _level;

    protected override Message Compose()
    {
        _level = ChestHelper.Instance.GetCurrentLumoChestLevel();
        return new SyncChestMessage { Chests = new ChestMetaData { LumoChest = _level } };
    }

    protected override void Succeeded(byte[]? data)
    {
        // a chest that was opened meanwhile is news
        if (_level == ChestHelper.Instance.GetCurrentLumoChestLevel()) ChestHelper.Instance.SyncChestsFromBackend(null);
    }
}
