using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks what the server offers, and whether it still serves this version of the game.</summary>
/// <param name="ended">Called when it is answered, or can't be.</param>
internal sealed class GetInfoCommand(Action? ended = null) : Command<GetInfoResponseMessage>(MessageTypes.GET_INFO_MSG)
{
    protected override void Succeeded(GetInfoResponseMessage answer)
    {
        if (IsFresh)
        {
            ServerInfoDataHelper.Instance.UpdateServerInfo(answer);
            AskForUpdateIfNecessary();
        }
        ended?.Invoke();
    }

    /// <summary>What the server has said last holds until it says something else.</summary>
    protected override void Failed(bool mayBeDone)
    {
        AskForUpdateIfNecessary();
        ended?.Invoke();
    }

    private static void AskForUpdateIfNecessary()
    {
        if (GameVersionManager.Version < ServerInfoDataHelper.Instance.ClientMinVersion.ToNumber<int>()) HalyardNativeTools.Instance.ShowForceUpdateMessage();
        else HalyardNativeTools.Instance.CancelForceUpdateMessage();
    }
}
