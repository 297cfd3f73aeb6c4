using Lumo.Game.Backend.Protocol;
using Lumo.Game.Data;

namespace Lumo.Game.Backend.Client;

/// <summary>Ends the champions league for the player, who takes what the rank has brought.</summary>
/// <param name="completed">Told whether the backend agrees. When nobody knows, it counts as agreed, because it can't be asked twice.</param>
public sealed class CLClaimCommand(Action<bool> completed) : Command(MessageTypes.CL_CLAIM_MSG)
{
    protected override Message Compose() => new ClClaimMessage { ClId = ChampionsLeagueHelper.Instance.LeagueId };

    protected override void Succeeded(byte[]? data) => completed(true);

    protected override void Failed(bool mayBeDone) => completed(mayBeDone);
}
