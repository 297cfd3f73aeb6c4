using System.Text.Json;
using Lumo.Game.Data;

namespace Lumo.Game.Social;

/// <summary>
/// Something that the player wants of the service, one at a time: while it runs, more of its kind are not heard. It waits until
/// the player is logged in, and asks players for a name who need one for it.
/// </summary>
/// <param name="helper">Knows the service.</param>
/// <param name="needsUser">It is only for players with a name.</param>
public abstract class OneAction(SocialHelper helper, bool needsUser)
{
    /// <summary>A service that always wants it once more is not obeyed for ever.</summary>
    private const int MostRepeats = 3;

    private Action? _send;
    private Routine? _start;
    private int _repeats;

    /// <summary>Told once whether it has succeeded.</summary>
    public event Action<bool>? Ended;

    public bool IsRunning { get; private set; }

    protected SocialHelper Helper => helper;
    protected SocialSession Session => helper.Session;

    /// <summary>The connection has ended, and nobody will answer any more.</summary>
    internal void Cancel()
    {
        if (!IsRunning) return;
        _start?.Stop();
        End(false);
    }

    protected void Begin(Action send)
    {
        if (IsRunning) return;
        _send = send;
        _repeats = 0;
        Start();
    }

    /// <summary>Does the same once more, as the service wants it.</summary>
    /// <param name="prepare">What has to happen before.</param>
    /// <returns>False when that would be once too often.</returns>
    protected bool TryAgain(Action prepare)
    {
        if (_repeats++ == MostRepeats) return false;
        prepare();
        Start();
        return true;
    }

    /// <summary>Does the same at the server that knows the team, when the service names one.</summary>
    protected bool TryOtherHost(SocialError? error) =>
        error is { ErrorNo: SocialErrorNo.OtherHost, Host: { Length: > 0 } host } && TryAgain(() => Session.ChangeHost(host));

    private protected void OnAnswer(SocialAnswer answer)
    {
        if (!IsRunning) return;
        IsRunning = false;
        var succeeded = answer.Succeeded;
        try
        {
            if (succeeded) Succeed(answer.Payload);
        }
        catch (FormatException e)
        {
            LogManager.Error(LogTags.OneAction, "The answer to {0} can't be read. {1}", GetType().Name, e.Message);
            succeeded = false;
        }
        if (!succeeded) Fail(answer.Error);
        if (!IsRunning) End(succeeded);
    }

    protected abstract void Succeed(JsonElement payload);

    /// <param name="error">Null when the answer makes no sense.</param>
    protected virtual void Fail(SocialError? error)
    {
        LogManager.Error(LogTags.OneAction, "{0} has failed. {1}", GetType().Name, error);
        Neighbours.Map.ShowError(Term.Error_TryAgain);
    }

    private void Start()
    {
        IsRunning = true;
        _start = Routine.InScene(SendWhenReady());
    }

    private IEnumerator<Wait> SendWhenReady()
    {
        while (!Session.IsAuthenticated) yield return Wait.Frame;
        if (needsUser && Session.CurrentSocialUser == null)
        {
            yield return Wait.For(helper.User.CreateUser());
            if (Session.CurrentSocialUser == null)
            {
                End(false);
                yield break;
            }
        }
        _send!();
    }

    private void End(bool succeeded)
    {
        IsRunning = false;
        Ended?.Invoke(succeeded);
    }
}
