using System.Text.Json.Nodes;
using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Store;

namespace Lumo.Game.Social;

/// <summary>What happens around teams.</summary>
public static class TeamReports
{
    /// <param name="team">The player's new one.</param>
    /// <param name="type">Why.</param>
    /// <param name="referral">Where the player has found it.</param>
    public static Report Join(Team team, JoinType type, Referral? referral) => Report.Of("TeamJoin", (int?)referral, Report.Text(team.Id), type.ToString(),
        Payload.Of(("team_member_count_after", team.Members.Count), Score(team), Helps(team)));

    /// <param name="team">The player's last one.</param>
    /// <param name="isKicked">The others wanted it.</param>
    public static Report Leave(Team team, bool isKicked) => Report.Of("TeamLeave", how: Report.Text(team.Id), more: isKicked ? "Kick" : "Leave",
        data: Payload.Of(("team_member_count_after", team.Count - 1), Score(team), Helps(team), ("team_leader_id", team.Manager)));

    /// <param name="teamId">The new team.</param>
    /// <param name="wish">What the player wants it to be.</param>
    public static Report Create(long teamId, TeamWish wish) => Report.Of("TeamCreate", wish.IsClosed ? 1 : 0, Report.Text(teamId), wish.Name, Payload.Of(
        ("required_level", wish.Level), ("country", ""), ("badge_id", wish.Badge), ("team_description", wish.Description), Payload.Coins()));

    /// <param name="team">As it is now.</param>
    /// <param name="before">What it said, whom it took and whether it was closed.</param>
    public static Report Edit(Team team, (string? Description, long Level, bool IsClosed) before) =>
        Report.Of("TeamEdit", team.Closed ? 1 : 0, Report.Text(team.Id), Report.Player, Payload.Of(
            ("country", ""), ("badge_id", team.Badge), ("team_description", team.Description), ("team_description_before", before.Description),
            ("required_level", team.Level), ("required_level_before", before.Level), ("team_type_before", before.IsClosed ? 1 : 0)));

    /// <summary>The teams have got to know the player.</summary>
    /// <param name="user">As they know the player now.</param>
    /// <param name="isFounder">The player has founded the first team, and has not joined it.</param>
    public static Report Nickname(SocialUser user, bool isFounder) => Report.Of("Nickname", isFounder ? 1 : 0, Report.Text(user.TeamId), user.Nick,
        Payload.Of(("country", ""), Payload.Coins(StoreManager.TeamPrize)));

    /// <summary>The player looks for a team.</summary>
    public static Report Search(string text) => Report.Of("Search", how: text);

    /// <summary>A closed team has to decide about the player.</summary>
    public static Report Request(long teamId, SuggestedTeam? team) =>
        Report.Of("ClosedTeamRequest", how: Report.Text(teamId), more: team == null ? "" : Report.Text(team.Manager));

    /// <summary>It has decided.</summary>
    public static Report Respond(long teamId, bool accepts) => Report.Of("ClosedTeamRespond", accepts ? 1 : 0, Report.Text(teamId), "");

    /// <summary>A team that was suggested to the player had no room any more.</summary>
    public static Report SuggestedTeamFull(SuggestedTeam team) =>
        Report.Of("SuggestedTeamFull", (int)(Time.Running - team.SuggestedTime), Report.Text(team.Id));

    /// <summary>The player has asked the team for lives.</summary>
    public static Report LifeAsk(Team? team, string? messageId) =>
        Report.Of("LifeAsk", how: IdOf(team), more: messageId, data: Payload.Of(("team_member_count", team?.Count ?? 0), Helps(team)));

    /// <summary>The player has given a life.</summary>
    public static Report LifeHelp(Team? team, string? messageId) => Report.Of("LifeHelp", how: IdOf(team), more: messageId,
        data: Payload.Of(("team_member_count", team?.Count ?? 0), Helps(team, more: 1), Payload.Coins()));

    /// <summary>The player has taken a life that was sent.</summary>
    public static Report LifeUse(string messageId) =>
        Report.Of("LifeUse", 1, UserIdHelper.Instance.TeamId is > 0 and var team ? Report.Text(team) : null, messageId);

    /// <summary>A life has come without a sender or a number.</summary>
    public static Report LifeInboxError(Team? team, string? host) => Report.Of("LifeInboxError", how: IdOf(team), more: host);

    public static Report SocketDisconnected(string? reason) => Report.Of("SocketDisconnected", more: ServiceReports.Cut(reason));

    public static Report SocketConnectionError(string reason) => Report.Of("SocketConnectionError", more: ServiceReports.Cut(reason));

    private static string IdOf(Team? team) => team == null ? "" : Report.Text(team.Id);

    private static (string Key, JsonNode? Value) Score(Team team) => ("team_score", team.Members.Values.Sum(static member => member.MaxLevelReached));

    /// <summary>Lives that the members have given each other this week.</summary>
    private static (string Key, JsonNode? Value) Helps(Team? team, int more = 0) =>
        ("weekly_helps", (team?.HelpWeek == HalyardDateTime.GetServerWeek() ? team.HelpsCount : 0) + more);
}
