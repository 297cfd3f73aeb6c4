using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks how the champions league stands for the player.</summary>
public sealed class CLGetStatusCommand(Action<ClStatusResponseMessage?> completed) : Command<ClStatusResponseMessage>(MessageTypes.CL_STATUS_MSG, completed)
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

    protected override void Succeeded(ClStatusResponseMessage answer)
    {
        // the claim has never arrived, but the player has got the prize
        if (answer.Status == ClStatusType.FINISHED && PaidPrizes.Find(ChampionsLeagueHelper.Name, answer.ClId) != null)
        {
            BackendCaller.Instance.Send(new CLClaimCommand(answer.ClId));
            answer.Status = ClStatusType.CLOSED;
        }
        base.Succeeded(answer);
    }
}
