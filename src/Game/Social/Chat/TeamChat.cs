using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>
/// The chat of the player's team, the oldest entry first. A request for lives is one entry that changes as others help, and
/// each member has only the latest.
/// </summary>
public sealed class TeamChat
{
    /// <summary>Seconds for which everybody can see that a member has got all lives.</summary>
    private const float CompletedSeconds = 1;

    private readonly SocialHelper _helper;
    private readonly List<ChatRow> _rows = [];

    internal TeamChat(SocialHelper helper)
    {
        _helper = helper;
        helper.Session.On("do-show-message", arguments => Take(new ChatMessage(arguments.FirstOrDefault())));
        helper.Session.On("do-list-requests", arguments => Add(arguments.FirstOrDefault().Items().Select(static item => new JoinRequest(item))));
        helper.Session.On("do-inform-new-request", arguments => Add([new JoinRequest(arguments.FirstOrDefault())]));
        helper.Session.OnAnswer("response-accept-req", RemoveJoinRequest);
        helper.Session.OnAnswer("response-deny-req", RemoveJoinRequest);
    }

    public IReadOnlyList<ChatRow> Rows => _rows;

    /// <summary>All entries are others than before.</summary>
    public event Action? Loaded;

    public event Action<ChatRow>? Added, Changed, Removed;

    /// <summary>Whether the player wants to read what others say, and to answer. News of the team and requests for lives come all the same.</summary>
    public bool IsEnabled
    {
        get => UserSettings.Instance.IsChatEnabled();
        set
        {
            UserSettings.Instance.SetChatEnabled(value);
            Loaded?.Invoke();
        }
    }

    /// <summary>Says something to the team. It appears when the service sends it to everybody.</summary>
    public void Send(string message)
    {
        message = RegexLib.RemoveTags.Replace(message, "");
        if (!string.IsNullOrWhiteSpace(message)) _helper.Session.Emit("request-msg", message);
    }

    /// <summary>The leader answers somebody who wants to join.</summary>
    public void Answer(JoinRequest stranger, bool accept) => _helper.Session.Emit(accept ? "request-accept-req" : "request-deny-req", stranger.Id);

    /// <summary>The player leaves a team, or goes to another.</summary>
    internal void Clear()
    {
        _rows.Clear();
        Loaded?.Invoke();
    }

    /// <summary>The player has come to a team. Those who want to join it may have been told of before.</summary>
    /// <param name="messages">The latest first.</param>
    public void Load(IReadOnlyList<ChatMessage> messages)
    {
        var strangers = _rows.FindAll(static row => row.Stranger != null);
        _rows.Clear();
        foreach (var message in messages.Reverse()) Add(message);
        _rows.AddRange(strangers);
        Loaded?.Invoke();
    }

    private void Take(ChatMessage message)
    {
        _helper.Members.Take(message);
        if (message.Type == ChatMessageType.HelpedToUser && message.LifeRequest!.FromId == UserIdHelper.Instance.UserId) _helper.Lives.RequestInbox();
        Add(message);
    }

    private void Add(ChatMessage message)
    {
        switch (message.Type)
        {
            case ChatMessageType.Unknown or ChatMessageType.Connected or ChatMessageType.Disconnected or ChatMessageType.NewManagerAssignedToTeam:
                return;
            case ChatMessageType.LeftRoom or ChatMessageType.UserIsKicked:
                RemoveWhere(row => row.LifeRequest?.FromId == message.EffectedSocialUser!.Id);
                break;
            case ChatMessageType.HelpedToUser when _rows.Find(row => row.RequestId == message.Dependant && row.LifeRequest != null) is { } asked:
                asked.Message = message;
                Changed?.Invoke(asked);
                RemoveIfCompleted(asked);
                return;
            case ChatMessageType.HelpAsked or ChatMessageType.HelpedToUser:
                var request = message.LifeRequest!;
                RemoveWhere(row => row.LifeRequest?.FromId == request.FromId && row.LifeRequest.MsgOrder() <= request.MsgOrder());
                break;
        }
        Add(new ChatRow(message));
    }

    private void Add(ChatRow row)
    {
        _rows.Add(row);
        Added?.Invoke(row);
        RemoveIfCompleted(row);
    }

    private void RemoveIfCompleted(ChatRow row)
    {
        if (row.LifeRequest is { IsCompleted: true }) Routine.InScene(RemoveLater(row));
    }

    private IEnumerator<Wait> RemoveLater(ChatRow row)
    {
        yield return Wait.Seconds(CompletedSeconds);
        RemoveWhere(other => other == row);
    }

    private void RemoveWhere(Predicate<ChatRow> isGone)
    {
        foreach (var row in _rows.FindAll(isGone))
        {
            _rows.Remove(row);
            Removed?.Invoke(row);
        }
    }

    // ---- players who want to join the closed team that the player leads

    private void Add(IEnumerable<JoinRequest> strangers)
    {
        foreach (var stranger in strangers)
            if (!_rows.Exists(row => row.Stranger?.Id == stranger.Id))
                Add(new ChatRow(stranger));
    }

    private void RemoveJoinRequest(SocialAnswer answer)
    {
        if (!answer.Succeeded)
        {
            Neighbours.Map.ShowError(Term.Error_TryAgain);
            return;
        }
        var id = answer.Payload.ToNumber();
        RemoveWhere(row => row.Stranger?.Id == id);
    }
}
