using Lumo.Game.Backend;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Asks how the star tournament stands.</summary>
/// <param name="groupId">The player's group, or 0.</param>
/// <param name="withList">With all players of the group.</param>
/// <param name="onComplete">Told whether there is something new.</param>
public sealed class StGetStatusCommand(long groupId, bool withList, Action<bool>? onComplete = null)
    : FetchingCommand<StStatusResponseMessage>(MessageTypes.ST_STATUS_MSG, onComplete)
{
    protected override Message Compose() => new StStatusMessage { WithList = withList ? 1 : 0, GroupId = groupId };

    protected override bool Take(StStatusResponseMessage answer)
    {
        var status = (StarTournamentStatus)answer.Status;
        if (!IsFresh || status == StarTournamentStatus.Error || GeneralEventManager.Instance.StarTournament is not { } tournament) return false;
        if (status == StarTournamentStatus.Throttled) tournament.ThrottledByBackend();
        else tournament.UpdateFromBackend(answer);
        return status != StarTournamentStatus.Throttled;
    }
}
