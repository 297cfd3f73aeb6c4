using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks how far some players have come in the champions league.</summary>
/// <param name="completed">Called once, with null when it can't be told.</param>
public sealed class CLUserScoresCommand(IReadOnlyList<long> userIds, Action<IReadOnlyList<ClMember>?> completed)
    : Command<ClUserScoresResponseMessage>(MessageTypes.CL_USER_SCORES_MSG)
{
    protected override Message Compose()
    {
        var message = new ClUserScoresMessage();
        message.IdList.AddRange(userIds);
        return message;
    }

    protected override void Succeeded(ClUserScoresResponseMessage answer) => completed(answer.Member);

    protected override void Failed(bool mayBeDone) => completed(null);
}
