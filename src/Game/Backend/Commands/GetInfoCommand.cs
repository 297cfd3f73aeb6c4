using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks what the server offers, and whether it still serves this version of the game.</summary>
internal sealed class GetInfoCommand() : Command<GetInfoResponseMessage>(MessageTypes.GET_INFO_MSG)
{
    protected override void Succeeded(GetInfoResponseMessage answer)
    {
        if (!IsFresh) return;
        ServerInfoDataHelper.Instance.UpdateServerInfo(answer);
        AskForUpdateIfNecessary();
    }

    /// <summary>What the server has said last holds until it says something else.</summary>
    protected override void Failed(bool mayBeDone) => AskForUpdateIfNecessary();

    private static void AskForUpdateIfNecessary()
    {
        if (GameVersionManager.Version < ServerInfoDataHelper.Instance.ClientMinVersion.ToNumber<int>()) HalyardNativeTools.Instance.ShowForceUpdateMessage();
        else HalyardNativeTools.Instance.CancelForceUpdateMessage();
    }
}
