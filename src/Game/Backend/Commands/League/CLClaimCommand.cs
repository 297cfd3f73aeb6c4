using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Ends the champions league for the player, who takes what the rank has brought.</summary>
/// <param name="completed">Told whether the backend agrees. When nobody knows, it counts as agreed, because it can't be asked twice.</param>
public sealed class CLClaimCommand(int leagueId, Action<bool>? completed = null) : Command(MessageTypes.CL_CLAIM_MSG)
{
    protected override Message Compose() => new ClClaimMessage { ClId = leagueId };

    protected override void Succeeded(byte[]? data) => completed?.Invoke(true);

    protected override void Failed(bool mayBeDone) => completed?.Invoke(mayBeDone);
}
