using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Backend;

/// <summary>Joins the champions league.</summary>
/// <param name="nickname">For the ranking; empty for a player who should have one.</param>
public sealed class CLJoinCommand(Action<ClJoinResponseMessage?> completed, string nickname) : Command<ClJoinResponseMessage>(MessageTypes.CL_JOIN_MSG, completed)
{
    protected override Message Compose() => new ClJoinMessage { ClId = ChampionsLeagueHelper.Instance.LeagueId, Nickname = nickname };
}
