using Lumo.Game.Backend;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Tells that the player has opened the chest of a team. It is told again until the backend has confirmed it.</summary>
/// <param name="teamId">The team, which the player can have left since.</param>
/// <param name="eventId">The event.</param>
public sealed class TcClaimCommand(long teamId, int eventId) : Command(MessageTypes.TC_CLAIM_MSG)
{
    protected override Message Compose() => new TcClaimMessage { EventId = eventId, TeamId = teamId };

    protected override void Succeeded(byte[]? data) => TeamChestEventManager.ClaimRewardsSynced();
}
