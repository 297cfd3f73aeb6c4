using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Social;

/// <summary>The lives that members of a team give each other. What others have given to the player goes into the inbox.</summary>
public sealed class Lives
{
    private const int MostInInbox = 10, CoinsToSee = 10;

    /// <summary>Milliseconds between two requests of a member, until the service says it better.</summary>
    private const long AskInterval = 4 * 60 * 60 * 1000;

    private const string InboxErrorKey = "Inbox_Error_", LatestKey = "LatestLifeOfTeam";

    private readonly SocialHelper _helper;
    private readonly SocialSession _session;

    /// <summary>Who gets a life of the player right now, for which request, and where the coins for it will come from.</summary>
    private readonly Dictionary<long, (string? Request, Vector3 Place)> _helping = [];

    private float _nextAsk;

    internal Lives(SocialHelper helper)
    {
        (_helper, _session) = (helper, helper.Session);
        _session.OnAnswer("response-ask-help", OnResponseAskHelp);
        _session.OnAnswer("response-show-my-help", TakeAskTime);
        _session.OnAnswer("response-help-user", OnResponseHelpUser);
        _session.OnAnswer("response-read-inbox", OnResponseReadInbox);
    }

    /// <summary>Somebody can be helped again who could not a moment ago.</summary>
    public event Action? HelpRefused;

    /// <summary>0 when the player can ask.</summary>
    public int SecondsUntilAsk => Math.Max(0, (int)MathF.Ceiling(_nextAsk - Time.Running));

    // ---- asking

    /// <summary>Asks the team for lives.</summary>
    public void Ask()
    {
        if (SecondsUntilAsk > 0) Neighbours.Map.ShowError(Term.Error_Wait);
        else if (!_session.IsAuthenticated) Neighbours.Map.ShowError(Term.Error_Connection);
        else if (InboxDAO.Instance.GetCount() >= MostInInbox) Neighbours.Map.ShowError(Term.InformInboxMaxLimit);
        else
        {
            SetAskLifeTime(0, AskInterval);
            _session.Emit("request-ask-help");
        }
    }

    /// <summary>Asks when the player may ask again.</summary>
    public void RequestMyLifeRequests() => _session.Emit("request-show-my-help");

    /// <summary>The player has come to a team.</summary>
    internal void Joined(Team team, long serverTime)
    {
        // what was asked on another connection is not answered on this one
        _helping.Clear();
        if (team.Helps.GetValueOrDefault(UserIdHelper.Instance.UserId) is { } own && own.NextTime > serverTime) SetAskLifeTime(serverTime, own.NextTime);
        else RequestMyLifeRequests();
    }

    private void OnResponseAskHelp(SocialAnswer answer)
    {
        if (answer.Error?.ErrorNo == SocialErrorNo.AskedTooEarly) Neighbours.Map.ShowError(Term.Error_Wait);
        else if (answer.Error != null) return;
        TakeAskTime(answer);
        if (!answer.Succeeded) return;
        EventSender.Listener?.Hear(TeamReports.LifeAsk(_session.JoinedTeam, new LifeRequest(answer.Payload).MsgId));
        Milestones.LifeAsked();
    }

    private void TakeAskTime(SocialAnswer answer)
    {
        if (answer.Error is { } error) SetAskLifeTime(error.ServerTime, error.Time);
        else if (answer.Succeeded && new LifeRequest(answer.Payload) is var request) SetAskLifeTime(request.ServerTime, request.NextTime);
    }

    /// <summary>Both in milliseconds of the service's clock.</summary>
    private void SetAskLifeTime(long now, long next)
    {
        var seconds = (next - now) / 1000;
        _nextAsk = seconds > 0 ? Time.Running + seconds : 0;
        if (seconds > 0) FastPropertiesHelper.Instance.UpdateAskLifeAvailableTime(Time.Now.TotalSeconds() + seconds);
        Neighbours.Map.ShowWhetherToAsk();
    }

    // ---- giving

    /// <summary>Whether the player can give a life for this request. Whatever has become of help for an earlier one, this is another.</summary>
    public bool CanHelp(LifeRequest request) =>
        UserIdHelper.Instance.UserId is var user && request.FromId != user && !request.Helpers.Contains(user)
        && !(_helping.TryGetValue(request.FromId, out var help) && help.Request == request.MsgId);

    /// <param name="request">Whom to give a life.</param>
    /// <param name="place">Where the coins for it come from.</param>
    public void Help(LifeRequest request, Vector3 place)
    {
        if (!CanHelp(request)) return;
        _helping[request.FromId] = (request.MsgId, place);
        _session.Emit("request-help-user", request.FromId, GameVersionManager.Version.ToString());
    }

    private void OnResponseHelpUser(SocialAnswer answer)
    {
        if (answer.Error?.ErrorNo == SocialErrorNo.HelpedTooEarly)
        {
            var minutes = answer.Error.Time / 60_000 + 1;
            Neighbours.Map.ShowErrorMessage(minutes > 1 ? Localization.Get(Term.WaitForHelpPlural, minutes) : Localization.Get(Term.WaitForHelpSingular));
            _helping.Remove(answer.Error.UserId);
            HelpRefused?.Invoke();
        }
        if (!answer.Succeeded) return;
        var request = new LifeRequest(answer.Payload);
        // each life is paid once, however often the service tells of it
        if (!_helping.Remove(request.FromId, out var help)) return;
        Earn(StoreManager.SocialHelp, help.Place);
        EventSender.Listener?.Hear(TeamReports.LifeHelp(_session.JoinedTeam, request.MsgId));
    }

    private static void Earn(int coins, Vector3 place)
    {
        Reward.Give(InventoryItemType.Coins, coins, coinsFly: Neighbours.Map.IsThere);
        Neighbours.Map.FlyCoins(coins, Math.Min(coins, CoinsToSee), place);
    }

    // ---- getting

    /// <summary>Asks for the next thing that waits for the player. After a life it goes on by itself until nothing is left.</summary>
    internal void RequestInbox() => _session.Emit("request-read-inbox");

    private void OnResponseReadInbox(SocialAnswer answer)
    {
        if (!answer.Succeeded) return;
        var item = new InboxMessage(answer.Payload);
        switch (item.Type)
        {
            // also from somebody without a name: what waits behind it comes only when it is taken
            case InboxMessageType.Life when item.MessageId is { } id:
                TakeLife(item.FromNick ?? "", id, item.FromId);
                _session.Emit("request-inbox-consumed", new { messageId = id, fromId = item.FromId.ToString() });
                RequestInbox();
                break;
            case InboxMessageType.Life when item.FromNick is { Length: > 0 } nick && !World.Current.Preferences.Has(InboxErrorKey + nick):
                // told once for each sender
                World.Current.Preferences.Set(InboxErrorKey + nick, 1);
                EventSender.Listener?.Hear(TeamReports.LifeInboxError(_session.JoinedTeam, _session.LatestHost));
                break;
            case InboxMessageType.Rejection:
                _helper.Join.Rejected(item.RejectedToTeam);
                break;
            case InboxMessageType.Campaign when item.CampaignType == 1:
                Earn(StoreManager.TeamPrize, default);
                break;
        }
    }

    /// <summary>The service sends the latest once more when it has not heard that it arrived. The player may have used it by then.</summary>
    private static void TakeLife(string nick, string id, long fromId)
    {
        var (properties, key, life) = (SimpleDbPropertyDao.Instance, UserIdHelper.Instance.KeyOf(LatestKey), $"{id} {fromId}");
        if (properties.FindValueByKey(key) == life) return;
        InboxDAO.Instance.AddEntry(nick, id, fromId, InboxType.Team);
        properties.UpdateOrCreateValueByKey(key, life);
    }
}
