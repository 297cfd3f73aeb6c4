using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Opens the questions about timed events. This edition runs its own, so the backend's list of them is left alone.</summary>
/// <param name="focusIn">The player has come back to the map: it plays what is new as soon as all of it is known.</param>
public sealed class GetEventsCommand(bool focusIn = false) : Command(MessageTypes.GET_EVENTS_MSG)
{
    private bool _playsNews;

    protected override void Succeeded(byte[]? data)
    {
        if (!IsFresh) return;
        // a team chest that nothing is known about has news of its own
        if (FastPropertiesHelper.Instance.IsInSocialTeam && GeneralEventManager.Instance.TeamChest is { ChestEntity: null } chest)
            BackendCaller.Instance.Send(new TcGetStatusCommand(UserIdHelper.Instance.TeamId, chest.EventId, focusIn));
        else _playsNews = focusIn;
    }

    internal override void AllAnswered()
    {
        if (_playsNews) Neighbours.Map.RestartAnimations();
    }
}
