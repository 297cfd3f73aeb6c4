using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks for a code with which the player can go on on another device.</summary>
/// <param name="completed">Called once, with null when there is none.</param>
internal sealed class LinkDeviceGenerateTicketCommand(Action<string?> completed)
    : Command<LinkDeviceGenerateTicketResponseMessage>(MessageTypes.LINK_DEVICE_GENERATE_TICKET_MSG)
{
    protected override void Succeeded(LinkDeviceGenerateTicketResponseMessage answer) => completed(answer.LinkTicket);

    protected override void Failed(bool mayBeDone) => completed(null);
}
