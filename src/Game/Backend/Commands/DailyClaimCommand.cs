using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Tells the backend that the player has taken the daily bonus.</summary>
internal sealed class DailyClaimCommand() : Command(MessageTypes.DAILY_CLAIM_MSG)
{
    protected override Message Compose() => new DailyClaimMessage { Duration = DailyBonusHelper.Instance.GetClaimDuration() };

    protected override void Succeeded(byte[]? data) => DailyBonusHelper.Instance.SetDailyWaitingClaimStatus(false);
}
