using Lumo.Game.Backend;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Backend;

/// <summary>A command that only notes what it hears.</summary>
internal sealed class Probe() : Command<GetTeamInfoResponseMessage>(MessageTypes.GET_TEAM_INFO_MSG)
{
    public List<string> Heard { get; } = [];

    protected override void Succeeded(GetTeamInfoResponseMessage answer) => Heard.Add("done");

    protected override void Failed(bool mayBeDone) => Heard.Add(mayBeDone ? "may be done" : "not done");
}
