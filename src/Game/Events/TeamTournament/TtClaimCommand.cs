using Lumo.Game.Backend;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Ends a team tournament for the player, who takes a share of what the team has won.</summary>
/// <param name="eventId">The event.</param>
/// <param name="rank">Of the team.</param>
/// <param name="onComplete">Told whether the backend agrees. When nobody knows, it counts as agreed, because it can't be asked twice.</param>
public sealed class TtClaimCommand(long eventId, int rank, Action<bool>? onComplete = null) : Command<TtClaimResponseMessage>(MessageTypes.TT_CLAIM_MSG)
{
    protected override Message Compose() => new TtClaimMessage { EventId = eventId, Rank = rank };

    protected override void Succeeded(TtClaimResponseMessage answer) => onComplete?.Invoke(answer.Success != 0);

    protected override void Failed(bool mayBeDone) => onComplete?.Invoke(mayBeDone);
}
