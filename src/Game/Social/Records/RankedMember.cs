using Lumo.Game.Data;
using Lumo.Game.Events;

namespace Lumo.Game.Social;

/// <summary>A member as the lists of teams rank them. The teams' service knows the player's own team, the backend all others.</summary>
internal readonly record struct RankedMember(long Id, string? Nick, int Level, int Stage, long HelpWeek, long HelpCount)
{
    /// <summary>Those who have come furthest are first, then those who help most.</summary>
    /// <param name="members">In any order.</param>
    /// <param name="leader">Id of the one who leads the team.</param>
    public static RankingRow[] Rank(IEnumerable<RankedMember> members, long leader) =>
    [
        .. members.OrderByDescending(static member => member.Level + member.Stage).ThenByDescending(static member => member.Level)
            .ThenByDescending(static member => member.HelpWeek).ThenByDescending(static member => member.HelpCount)
            .Select((member, index) => new RankingRow(index + 1, member.Nick, member.Level + member.Stage)
            {
                PlayerId = member.Id,
                IsOwn = member.Id == UserIdHelper.Instance.UserId,
                Remark = member.Id == leader ? Localization.Get(Term.TeamLeader) : null,
            }),
    ];
}
