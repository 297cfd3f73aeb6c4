using Lumo.Game.Backend.Protocol;
using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Backend.Client;

/// <summary>Asks which timed events there are.</summary>
/// <param name="focusIn">The player has come back to the map: it plays what is new as soon as all of it is known.</param>
public sealed class GetEventsCommand(bool focusIn = false) : Command<GetEventsResponseMessage>(MessageTypes.GET_EVENTS_MSG)
{
    private static readonly WorldValue<bool> _playsNews = new();

    /// <summary>To be called with the last of the news, which is how the star tournament stands.</summary>
    internal static void PlayNews()
    {
        if (_playsNews.Value) Neighbours.Map.RestartAnimations();
        _playsNews.Value = false;
    }

    protected override void Succeeded(GetEventsResponseMessage answer)
    {
        _playsNews.Value = false;
        if (!IsFresh) return;
        EventDataHelper.Instance.UpdateEventsFromBackend(answer.Events);
        // a team chest that nothing is known about has news of its own
        if (FastPropertiesHelper.Instance.IsInSocialTeam && GeneralEventManager.Instance.TeamChest is { ChestEntity: null } chest)
            BackendCaller.Instance.Send(new TcGetStatusCommand(UserIdHelper.Instance.TeamId, chest.EventId, focusIn));
        else _playsNews.Value = focusIn;
    }
}
