using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Knows who is in the player's team and who of them plays right now, and lets its leader decide who belongs to it.</summary>
public sealed class Members
{
    private readonly SocialHelper _helper;
    private readonly SocialSession _session;
    private readonly HashSet<long> _online = [];

    internal Members(SocialHelper helper)
    {
        (_helper, _session) = (helper, helper.Session);
        _session.OnAnswer("response-list-online", OnOnlineUsers);
        _session.OnAnswer("response-kick-user", OnResponseKickUser);
    }

    /// <summary>How many play right now.</summary>
    public int OnlineCount => _online.Count;

    /// <summary>The leader sends a member away.</summary>
    public void RequestKick(long userId) => _session.Emit("request-kick-user", userId);

    internal void RequestOnlineUsers() => _session.Emit("request-list-online");

    /// <summary>Only the backend knows how far members have come in the champions league.</summary>
    internal CLUserScoresCommand RequestScores(params IReadOnlyList<long> userIds) => new(userIds, answer =>
    {
        foreach (var score in answer?.Member ?? [])
            if (long.TryParse(score.Id, out var id) && _session.JoinedTeam?.Members.GetValueOrDefault(id) is { } member)
                member.CLScore = score.Score;
        _helper.TellOfTeam();
    });

    /// <summary>Somebody has come, gone or done something good.</summary>
    internal void Take(ChatMessage message)
    {
        var user = message.EffectedSocialUser;
        switch (message.Type)
        {
            case ChatMessageType.LeftRoom or ChatMessageType.UserIsKicked:
                _online.Remove(user!.Id);
                if (_session.JoinedTeam is { } left && left.Members.Remove(user.Id)) left.Count--;
                break;
            case ChatMessageType.JoinRoom or ChatMessageType.Connected or ChatMessageType.AcceptedToTeam:
                if (message.Type != ChatMessageType.AcceptedToTeam) _online.Add(user!.Id);
                if (_session.JoinedTeam is not { } joined) break;
                if (!joined.Members.ContainsKey(user!.Id)) joined.Count++;
                joined.Members[user.Id] = user;
                BackendCaller.Instance.Send(RequestScores(user.Id));
                break;
            case ChatMessageType.Disconnected:
                _online.Remove(user!.Id);
                break;
            case ChatMessageType.HelpedToUser when _session.JoinedTeam is { } team:
                if (team.Members.TryGetValue(message.HelperId, out var helper)) helper.HelpCount++;
                team.Helps[message.LifeRequest!.FromId] = message.LifeRequest;
                team.HelpsCount++;
                break;
            case ChatMessageType.NewManagerAssignedToTeam when _session.JoinedTeam is { } led:
                led.Manager = message.HelperId;
                break;
            default:
                return;
        }
        _helper.TellOfTeam();
    }

    private void OnOnlineUsers(SocialAnswer answer)
    {
        if (answer.Error != null) return;
        _online.Clear();
        if (answer.Payload.ValueKind == JsonValueKind.Object)
            _online.UnionWith(answer.Payload.EnumerateObject().Select(static user => user.Value.Number("id")));
        _helper.TellOfTeam();
    }

    private void OnResponseKickUser(SocialAnswer answer)
    {
        if (!answer.Succeeded)
        {
            Neighbours.Map.ShowError(Term.Error_TryAgain);
            return;
        }
        var kicked = new SocialUser(answer.Payload);
        _session.JoinedTeam?.Members.Remove(kicked.Id);
        BackendCaller.Instance.Send(new TeamChangeCommand(TeamChange.Kick, kicked.Id, kicked.TeamId));
        _helper.TellOfTeam();
    }
}
