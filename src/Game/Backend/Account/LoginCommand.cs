using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Gets the player an account. The commands that had to wait for it follow.</summary>
/// <param name="waiting">They fail with the login.</param>
internal sealed class LoginCommand(BackendRequestHandler waiting) : Command<LoginResponseMessage>(MessageTypes.LOGIN_MSG)
{
    protected override Message Compose()
    {
        var known = CloudService.Instance?.ActiveCloudUser ?? CloudUser.Nobody;
        return new LoginMessage { AutoLoginId = UserIdHelper.RunId, CloudUserId = known.UserId, CloudUserToken = known.UserToken };
    }

    protected override void Succeeded(LoginResponseMessage answer)
    {
        if (answer.User is not { UserId: > 0 } user)
        {
            Failed(mayBeDone: true);
            return;
        }
        try
        {
            // a late answer changes nothing for a player who has got an account by now
            if (UserIdHelper.Instance.UserId == 0) Take(user);
            ConsentHelper.LoggedIn(user.UserId, answer.ConsentAccepted == 1);
            if (user.Restore != 1) HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(answer.ServerTime, null);
        }
        finally
        {
            if (user.Restore == 1) BackendCaller.Instance.Send(new SyncFullCommand(_ => SendWaiting()));
            else SendWaiting();
        }
    }

    protected override void Failed(bool mayBeDone)
    {
        BackendCaller.Instance.LoginEnded();
        waiting.Fail(mayBeDone: true);
    }

    private static void Take(UserMetaData user)
    {
        var player = UserIdHelper.Instance;
        // a device that had this account until its login was refused has the latest progress, as far as anybody knows
        SyncFullCommand.IsAnotherAhead = user.Restore == 1 && (SyncFullCommand.IsAnotherAhead || player.StoredUserId != user.UserId);
        (player.UserId, player.Token, player.FacebookName) = (user.UserId, user.Token, null);
        player.WriteToDb();
        UserIdChangeListener.UserIdChanged();
    }

    private void SendWaiting()
    {
        if (UserIdHelper.Instance.UserId == 0)
        {
            // the backend doesn't accept what it has given: whoever waits would log in again and again
            Failed(mayBeDone: true);
            return;
        }
        BackendCaller.Instance.LoginEnded();
        KovoAB.FetchABTests();
        BackendCaller.Instance.Send(waiting.Commands);
    }
}
