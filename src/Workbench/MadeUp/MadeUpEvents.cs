using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;

namespace Lumo.Workbench;

/// <summary>All events of the backend at once, for showcases: no backend is needed, and every button answers.</summary>
internal static class MadeUpEvents
{
    private const int Player = 42, Team = 7, Members = 50, OtherMembers = 500;

    private const string Rewards = """
        {"rewards":[{"id":1,"amount":6000,"rank":1},{"id":1,"amount":3000,"rank":2},{"id":1,"amount":2000,"rank":3},
        {"id":5,"amount":5,"rank":4},{"id":2,"amount":4,"rank":5},{"id":4,"amount":3,"rank":6},{"id":9,"amount":2,"rank":7},{"id":1,"amount":50,"rank":8}]}
        """;

    public static readonly string[] Names =
    [
        "Mila", "Cube Crusher", "小灯笼", "Bartholomew Wig", "", "Pip & Hodge", "星光下的小熊猫", "Anna-Lena", "x", "Comet",
        "Señor Ñandú", "夜猫子",
    ];

    private static readonly string[] _teams =
    [
        "Lantern Keepers", "夜空守望者联盟", "The Comet Club!", "Owls", "Bears Who Bake", "泡泡糖队", "Team 7",
        "Midnight Crew", "W", "Harbor Lights",
    ];

    private static readonly string[] _badges = ["Lantern", "Moon", "Twinkle", "Mirelle", "Hodge", "Dragon", "Rocket", "Bolt", "Leaf", "Sun"];

    /// <summary>A player who has come to level 128 and is in a team.</summary>
    public static void Begin()
    {
        MapShowcases.Prepare(won: 127);
        UserIdHelper.Instance.UserId = Player;
        UserIdHelper.Instance.UpdateUserTeam(Team, _teams[Team % _teams.Length], Members);
        FastPropertiesHelper.Instance.IsInSocialTeam = true;
        Neighbours.Backend = new Online();
        GeneralEventManager.Instance.Init();
        GeneralEventManager.Instance.CrownRush!.InfoPopupDisplayedAutomatically();
    }

    /// <summary>All of them have just begun, and the player doesn't know yet.</summary>
    public static void News()
    {
        Announce(EventTypes.StarTournament, 49, "");
        Announce(EventTypes.TeamChest, 49, "");
        Announce(EventTypes.TeamTournament, 49, "");
    }

    /// <param name="hours">Until it ends; 0 for one that is over.</param>
    public static void StarTournament(float hours = 27)
    {
        // only one that was joined in time is still there after its end
        if (hours == 0) StarTournament(1);
        Announce(EventTypes.StarTournament, hours, Rewards);
        var status = new StStatusResponseMessage { Status = (int)StarTournamentStatus.Joined, GroupId = 1, Rank = 12 };
        status.Members.AddRange(Enumerable.Range(1, 100).Select(static i => new StMemberInfo
        {
            UserId = i == 12 ? Player : 1000 + i,
            Nickname = Names[i % Names.Length],
            StarCount = 9 * (100 - i) + 4,
            TeamId = i % 4 == 0 ? 0 : i,
            TeamName = i % 4 == 0 ? "" : _teams[i % _teams.Length],
            TeamBadge = _badges[i % _badges.Length],
        }));
        GeneralEventManager.Instance.StarTournament!.UpdateFromBackend(status);
        GeneralEventManager.Instance.StarTournament!.InfoPopupAnimationPlayed();
    }

    /// <param name="hours">Until it ends; 0 for one that is over.</param>
    public static void TeamTournament(float hours = 49)
    {
        if (hours == 0) TeamTournament(49);
        Announce(EventTypes.TeamTournament, hours, """{"rewards":[50000,30000,20000,10000,5000],"userRewardLimit":5}""");
        var status = new TtStatusResponseMessage
        {
            Status = (int)(hours > 0 ? TeamTournamentStatus.Joined : TeamTournamentStatus.Finished),
            GroupId = 1,
            TeamId = Team,
            Count = Members,
        };
        status.Teams.AddRange(Enumerable.Range(1, 20).Select(static i => new TtTeamInfo
        {
            TeamId = i == 3 ? Team : 100 + i,
            TeamName = _teams[i % _teams.Length],
            TeamBadge = _badges[i % _badges.Length],
            StarCount = 260 * (20 - i) + 31,
        }));
        status.Members.AddRange(Enumerable.Range(1, Members).Select(static i => new TtMemberInfo
        {
            Id = i == 5 ? Player : OtherMembers + i,
            Nick = Names[i % Names.Length],
            Progress = Math.Max(0, 3 * (40 - i)),
            Disabled = i > 46 ? 1 : 0,
        }));
        GeneralEventManager.Instance.TeamTournament!.UpdateFromBackend(status);
        GeneralEventManager.Instance.TeamTournament!.InfoPopupAnimationPlayed();
    }

    /// <param name="stars">Of the 1200 that are needed.</param>
    public static void TeamChest(int stars)
    {
        const int target = 1200;
        Announce(EventTypes.TeamChest, 101, "");
        var chest = GeneralEventManager.Instance.TeamChest!;
        chest.PersistTeamChestInfo(Status(stars * 2 / 3));
        chest.PersistTeamChestInfo(Status(stars));
        chest.InfoPopupDisplayedAutomatically();

        TcStatusResponseMessage Status(int progress)
        {
            var status = new TcStatusResponseMessage
            {
                Status = (int)(progress >= target ? TeamChestStatus.Succeed : TeamChestStatus.Open),
                EventId = chest.EventId,
                Progress = progress,
                Target = target,
                TeamInfo = new TeamInfo { Id = Team, Name = _teams[0], Badge = _badges[0], Manager = OtherMembers + 3 },
            };
            status.TeamMembers.AddRange(Enumerable.Range(1, Members).Select(static i =>
                new TeamMemberInfo { Id = i == 9 ? Player : OtherMembers + i, Nick = Names[i % Names.Length] }));
            status.ChestMembers.AddRange(status.TeamMembers.Select((member, i) => new TcMemberInfo { Id = member.Id, Progress = progress / (i + 3) }));
            return status;
        }
    }

    /// <summary>The player has seen all icons before.</summary>
    public static void SkipTutorials()
    {
        MapLessons.Complete(MapLessons.KeyStarChestStart);
        MapLessons.Complete(MapLessons.KeyTeamChest);
        MapLessons.Complete(MapLessons.KeyTeamTournament);
    }

    private static void Announce(int type, float hours, string data)
    {
        var end = (int)(DateTimeExtensions.NowInTotalSeconds() + (long)(hours * 3600));
        GeneralEventManager.Instance.ProcessData(new EventEntity(type, end, 1, 0, 1, true, data, 0) { Id = 100 + type });
    }

    /// <summary>Seems to be there.</summary>
    internal sealed class Online : IBackend
    {
        public bool IsThereConnection => true;
    }
}
