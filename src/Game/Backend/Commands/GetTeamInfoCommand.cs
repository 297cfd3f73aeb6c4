using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Asks about a team and its members.</summary>
public sealed class GetTeamInfoCommand(int teamId, Action<GetTeamInfoResponseMessage?> completed)
    : Command<GetTeamInfoResponseMessage>(MessageTypes.GET_TEAM_INFO_MSG, completed)
{
    protected override Message Compose() => new GetTeamInfoMessage { TeamId = teamId };

    protected override void Succeeded(GetTeamInfoResponseMessage answer)
    {
        // the helps of each week are counted anew
        var week = HalyardDateTime.GetServerWeek();
        foreach (var member in answer.TeamMembers)
            if (member.HelpWeek < week)
                member.HelpCount = 0;
        base.Succeeded(answer);
    }
}
