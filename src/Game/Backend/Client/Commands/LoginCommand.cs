using Lumo.Game.Backend.Protocol;
using Lumo.Game.Core;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Scenes;

namespace Lumo.Game.Backend.Client;

/// <summary>Gets the player an account. The commands that had to wait for it follow.</summary>
/// <param name="waiting">They fail with the login.</param>
internal sealed class LoginCommand(BackendRequestHandler waiting) : Command<LoginResponseMessage>(MessageTypes.LOGIN_MSG)
{
    private static readonly WorldValue<string> _runId = new(static () => Guid.NewGuid().ToString());

    /// <summary>A random name of this run of the game.</summary>
    public static string RunId => _runId.Value;

    protected override Message Compose() => new LoginMessage { AutoLoginId = RunId };

    protected override void Succeeded(LoginResponseMessage answer)
    {
        if (answer.User is not { UserId: > 0 } user)
        {
            Failed(mayBeDone: true);
            return;
        }
        BackendCaller.Instance.LoginEnded();
        var player = UserIdHelper.Instance;
        if (player.UserId == 0)
        {
            (player.UserId, player.Token, player.FacebookName) = (user.UserId, user.Token, null);
            player.WriteToDb();
            PushTags.Set("UserIdTag", user.UserId.ToString(System.Globalization.CultureInfo.InvariantCulture));
        }
        if (user.Restore == 1)
        {
            BackendCaller.Instance.Send(new SyncFullCommand((success, _) =>
            {
                BackendCaller.Instance.Send(waiting.Commands);
                if (success) Routine.InWorld(ShowRestore());
            }));
            return;
        }
        HalyardDateTime.UpdateServerTimeAndResetEarnedLifeCount(answer.ServerTime, null);
        BackendCaller.Instance.Send(waiting.Commands);
    }

    protected override void Failed(bool mayBeDone)
    {
        BackendCaller.Instance.LoginEnded();
        waiting.Fail(mayBeDone: true);
    }

    /// <summary>The progress of the account holds from now on. A level that was begun without it ends, and costs nothing.</summary>
    private static IEnumerator<Wait> ShowRestore()
    {
        yield return Wait.While(static () => HalyardSceneManager.IsBusy || HalyardSceneManager.CurrentScene is not (Scenes.Scenes.GamePlay or Scenes.Scenes.Map));
        var costALife = HalyardSceneManager.CurrentScene == Scenes.Scenes.GamePlay
            && PlayerLevelHost.GameplayUserId == UserIdHelper.Instance.UserId && PlayerLevelHost.DidUseLife;
        HalyardSceneManager.Load(Scenes.Scenes.Map, Term.Refreshing);
        if (costALife) LifeStatusHelper.Instance.IncreaseLife(syncNow: true);
    }
}
