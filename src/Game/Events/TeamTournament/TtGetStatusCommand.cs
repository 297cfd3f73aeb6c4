using Lumo.Game.Backend;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Asks how the team tournament stands.</summary>
/// <param name="eventId">The event that the player takes part in, or 0.</param>
/// <param name="groupId">Group of the player's team, or 0.</param>
/// <param name="teamId">The player's team.</param>
/// <param name="onComplete">Told whether there is something new.</param>
public sealed class TtGetStatusCommand(long eventId, long groupId, long teamId, Action<bool>? onComplete = null)
    : FetchingCommand<TtStatusResponseMessage>(MessageTypes.TT_STATUS_MSG, onComplete)
{
    protected override Message Compose() => new TtStatusMessage { EventId = eventId, GroupId = groupId, TeamId = teamId };

    protected override bool Take(TtStatusResponseMessage answer)
    {
        var status = (TeamTournamentStatus)answer.Status;
        if (!IsFresh || status == TeamTournamentStatus.Error || GeneralEventManager.Instance.TeamTournament is not { } tournament) return false;
        if (status == TeamTournamentStatus.Throttled)
        {
            tournament.ThrottledByBackend();
            return false;
        }
        // another event can have begun meanwhile
        if (tournament.EventId != eventId) return false;
        tournament.UpdateFromBackend(answer);
        return true;
    }
}
