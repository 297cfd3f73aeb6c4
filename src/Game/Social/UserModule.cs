using System.Text.Json;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>Tells the service who the player is, and gives those a name there who have none.</summary>
public sealed class UserModule
{
    private readonly SocialHelper _helper;
    private readonly SocialSession _session;
    private bool _isWaiting, _isNew;

    internal UserModule(SocialHelper helper)
    {
        (_helper, _session) = (helper, helper.Session);
        _session.On("do-Authenticate", _ => Authenticate());
        _session.On("do-Authenticate-Result", OnDoAuthenticateResult);
        _session.OnAnswer("response-create-user", OnResponseCreateUser);
        _session.On("throttled", static _ => LogManager.Error(LogTags.SocialSession, "The service finds that the game asks too much."));
    }

    /// <summary>The level that the player has come to.</summary>
    public static int Level => LevelHelper.Instance.NextLevel;

    /// <summary>Asks the player for a name. It gets what the player has chosen, or null for a player who would rather not.</summary>
    public Action<Action<string?>> AskForNick { private get; set; } = SocialCreateUserDialog.Show;

    /// <summary>Tells the service of levels that it doesn't know of.</summary>
    internal void RequestUpdateMaxLevel()
    {
        if (_session.CurrentSocialUser?.MaxLevelReached < Level) _session.Emit("request-update-user-level", Level);
    }

    /// <summary>Whether the player has got a name here since this was asked last.</summary>
    internal bool TakeNews()
    {
        var isNew = _isNew;
        _isNew = false;
        return isNew;
    }

    /// <summary>Makes the player known to the service, if the player likes.</summary>
    internal IEnumerator<Wait> CreateUser()
    {
        string? nick = null;
        var isAsking = true;
        try
        {
            AskForNick(chosen => (nick, isAsking) = (chosen, false));
            // a reward that waits can sweep the question away
            while (isAsking && DialogManager.Instance.AreThereActiveDialogs) yield return Wait.Frame;
        }
        finally
        {
            // without a connection a name would be of no use
            if (isAsking) (DialogManager.Instance.GetActiveDialog() as SocialCreateUserDialog)?.Close();
        }
        if (nick == null) yield break;
        _isWaiting = true;
        _session.Emit("request-create-user", new { nick, level = Level });
        while (_isWaiting) yield return Wait.Frame;
    }

    private void Authenticate()
    {
        var user = UserIdHelper.Instance;
        _session.Emit("reply-Authenticate", new
        {
            userId = user.UserId.ToString(),
            token = user.Token ?? "",
            version = GameVersionManager.Version.ToString(),
        });
    }

    private void OnDoAuthenticateResult(JsonElement[] arguments)
    {
        if (arguments is not [{ ValueKind: JsonValueKind.True }, ..])
        {
            LogManager.Warning(LogTags.SocialSession, "The service has not accepted the player.");
            return;
        }
        _session.IsAuthenticated = true;
        if (arguments is [_, { ValueKind: JsonValueKind.Object } known, ..])
        {
            var user = _session.CurrentSocialUser = new SocialUser(known);
            RequestUpdateMaxLevel();
            _helper.Lives.RequestInbox();
            UserIdHelper.Instance.UpdateNickName(user.Nick);
            if (user.TeamId > 0)
            {
                _helper.Join.Come(user.TeamId, JoinType.Return);
                return;
            }
            LeaveTeamAction.ForgetTeam(isPlayersWish: false);
        }
        _helper.SwitchState(SocialState.NotJoinedToAnyTeam);
    }

    private void OnResponseCreateUser(SocialAnswer answer)
    {
        _isWaiting = false;
        if (answer.Succeeded)
        {
            _session.CurrentSocialUser = new SocialUser(answer.Payload);
            _isNew = true;
            UserIdHelper.Instance.UpdateNickName(_session.CurrentSocialUser.Nick);
        }
        else Neighbours.Map.ShowError(Term.Error_TryAgain);
    }
}
