using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>The stars of the team and of each member in the running team chest.</summary>
public sealed class TeamChestDao() : GenericDao<TeamChestEntity>(
    "TeamChest",
    GivenKey,
    "userId INTEGER NOT NULL",
    "nickName TEXT NOT NULL",
    "lastStarCount INTEGER NOT NULL",
    "currentStarCount INTEGER NOT NULL",
    "status INTEGER")
{
    private static readonly WorldValue<TeamChestDao> _instance = new(() => new TeamChestDao());

    public static TeamChestDao Instance => _instance.Value;

    /// <summary>The whole team's row, or null.</summary>
    public TeamChestEntity? GetTeamChestEntity(long eventId) => FindFirst("SELECT * FROM TeamChest WHERE userId=?1", -eventId);

    /// <summary>Most stars first; null when there is none.</summary>
    public List<TeamChestEntity>? GetTeamChestMembers(int eventId) =>
        Find("SELECT * FROM TeamChest WHERE userId<>?1 ORDER BY currentStarCount DESC", -eventId);

    /// <summary>To be called once the stars have been shown.</summary>
    public void UpdateLastStarCountsWithCurrentOnes() => ExecuteUpdate("UPDATE TeamChest SET lastStarCount=currentStarCount");

    /// <summary>Adds a member's new stars to the member's row and to the team's.</summary>
    public void IncrementUserStarCount(long userId, long eventId, int starCount) =>
        ExecuteUpdate("UPDATE TeamChest SET currentStarCount=currentStarCount+?3 WHERE userId IN (?1, ?2)", userId, -eventId, starCount);

    public void UpdateUserStatus(long userId, int status) => ExecuteUpdate("UPDATE TeamChest SET status=?2 WHERE userId=?1", userId, status);

    public void UpdateNickName(long userId, string nickName) => ExecuteUpdate("UPDATE TeamChest SET nickName=?2 WHERE userId=?1", userId, nickName);

    /// <summary>Replaces everything but the count that was last shown for the team.</summary>
    public void UpdateAllFromBackend(TcStatusResponseMessage response)
    {
        var shown = GetTeamChestEntity(response.EventId)?.LastStarCount ?? response.Progress;
        RemoveAll();
        CreateEntity(new TeamChestEntity(-response.EventId, response.TeamInfo?.Name ?? "", shown, response.Progress, response.Status));
        var shares = response.ChestMembers.ToLookup(share => share.Id);
        CreateManyEntities(response.TeamMembers.Select(member =>
        {
            var share = shares[member.Id].LastOrDefault() ?? new TcMemberInfo();
            return new TeamChestEntity(member.Id, member.Nick ?? "", share.Progress, share.Progress, share.Claimed);
        }));
    }
}
