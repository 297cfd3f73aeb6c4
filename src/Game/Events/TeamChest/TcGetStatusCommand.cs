using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Asks how far the player's team has come with its chest.</summary>
/// <param name="teamId">The player's team.</param>
/// <param name="eventId">The event.</param>
/// <param name="focusIn">The map plays what is new afterwards.</param>
public sealed class TcGetStatusCommand(long teamId, int eventId, bool focusIn = false) : Command<TcStatusResponseMessage>(MessageTypes.TC_STATUS_MSG)
{
    protected override Message Compose() => new TcStatusMessage { EventId = eventId, TeamId = teamId };

    protected override void Succeeded(TcStatusResponseMessage answer)
    {
        if (answer is { TeamInfo: not null, Status: not 0 }) GeneralEventManager.Instance.TeamChest?.PersistTeamChestInfo(answer);
        if (focusIn) Neighbours.Map.RestartAnimations();
    }
}
