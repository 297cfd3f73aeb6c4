using Lumo.Game.Data;

namespace Lumo.Game.Backend.Client;

/// <summary>What is sent to the backend at the turns of the game: when the map opens, when the player comes back, after a win.</summary>
public sealed class CommandManager : IBackend
{
    public bool IsThereConnection => BackendCaller.IsThereConnection;

    public void SyncInventory(Action ended) => BackendCaller.Instance.Send(new SyncInventoryCommand(ended));
}
