using Lumo.Game.Backend.Protocol;
using Lumo.Game.Data;

namespace Lumo.Game.Backend.Client;

/// <summary>Asks how the champions league stands for the player.</summary>
/// <param name="completed">Called once, with null when it can't be told.</param>
public sealed class CLGetStatusCommand(Action<ClStatusResponseMessage?> completed) : Command<ClStatusResponseMessage>(MessageTypes.CL_STATUS_MSG)
{
    protected override Message Compose()
    {
        var league = ChampionsLeagueHelper.Instance;
        return new ClStatusMessage
        {
            MaxLevel = LevelHelper.Instance.GetHighestLevelUserWon(),
            GroupId = league.IsInChampionsLeague ? league.GroupId : 0,
        };
    }

    protected override void Succeeded(ClStatusResponseMessage answer) => completed(answer);

    protected override void Failed(bool mayBeDone) => completed(null);
}
