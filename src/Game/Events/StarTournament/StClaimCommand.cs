using Lumo.Game.Backend;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Ends a star tournament for the player, who takes what the rank has brought.</summary>
/// <param name="groupId">The player's group.</param>
/// <param name="onComplete">Told whether the backend agrees. When nobody knows, it counts as agreed, because it can't be asked twice.</param>
public sealed class StClaimCommand(long groupId, Action<bool>? onComplete = null) : Command<StClaimResponseMessage>(MessageTypes.ST_CLAIM_MSG)
{
    protected override Message Compose() => new StClaimMessage { GroupId = groupId };

    protected override void Succeeded(StClaimResponseMessage answer) => onComplete?.Invoke(answer.Success != 0);

    protected override void Failed(bool mayBeDone) => onComplete?.Invoke(mayBeDone);
}
