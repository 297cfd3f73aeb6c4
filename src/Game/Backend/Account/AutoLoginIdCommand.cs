using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Tells the backend by which name this run of the game goes.</summary>
internal sealed class AutoLoginIdCommand() : Command<AutoLoginIdResponseMessage>(MessageTypes.AUTO_LOGIN_ID_MSG)
{
    /// <summary>The player for whom the backend has noted it.</summary>
    private static readonly WorldValue<long> _knownFor = new();

    private readonly long _user = UserIdHelper.Instance.UserId;

    /// <summary>True also for a player without an account: the login tells it.</summary>
    public static bool IsKnown => _knownFor.Value == UserIdHelper.Instance.UserId;

    protected override Message Compose() => new AutoLoginIdMessage { AutoLoginId = UserIdHelper.RunId };

    protected override void Succeeded(AutoLoginIdResponseMessage answer)
    {
        if (answer.Status > 0) _knownFor.Value = _user;
    }
}
