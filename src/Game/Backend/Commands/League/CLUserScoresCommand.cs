using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks how far some players have come in the champions league.</summary>
public sealed class CLUserScoresCommand(IReadOnlyList<long> userIds, Action<ClUserScoresResponseMessage?> completed)
    : Command<ClUserScoresResponseMessage>(MessageTypes.CL_USER_SCORES_MSG, completed)
{
    protected override Message Compose()
    {
        var message = new ClUserScoresMessage();
        message.IdList.AddRange(userIds);
        return message;
    }
}
