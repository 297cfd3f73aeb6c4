using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks for a code with which the player can go on on another device.</summary>
internal sealed class LinkDeviceGenerateTicketCommand(Action<LinkDeviceGenerateTicketResponseMessage?> completed)
    : Command<LinkDeviceGenerateTicketResponseMessage>(MessageTypes.LINK_DEVICE_GENERATE_TICKET_MSG, completed);
