using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Makes this device one of the player who has got the code on another. What was won here before is left behind.</summary>
/// <param name="completed">Called once: whether the device has changed hands. The map has to be loaded then.</param>
internal sealed class LinkDeviceLoginCommand(string ticket, Action<bool> completed)
    : Command<LinkDeviceLoginResponseMessage>(MessageTypes.LINK_DEVICE_LOGIN_MSG)
{
    protected override Message Compose() => new LinkDeviceLoginMessage { LinkTicket = ticket };

    protected override void Succeeded(LinkDeviceLoginResponseMessage answer)
    {
        if (answer.Result?.Split(' ') is not ["ok", var id, { Length: > 0 } token]
            || !long.TryParse(id, out var userId)
            || userId <= 0)
        {
            completed(false);
            return;
        }
        try
        {
            FbConnectAndLinkServices.SwitchUser(userId, token);
        }
        finally
        {
            BackendCaller.Instance.Send(new SyncFullCommand(_ => completed(true)) { RefreshesMap = false });
        }
    }

    protected override void Failed(bool mayBeDone) => completed(false);
}
