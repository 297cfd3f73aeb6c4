using System.Text.Json;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Map;
using Lumo.Game.Protocol;
using Lumo.Game.Social;

namespace Lumo.Workbench;

/// <summary>The page of the teams, with a made-up team.</summary>
internal static class TeamShowcases
{
    private static readonly (string Nick, int Level, int Stage)[] Players =
    [
        ("Pip", 214, 0), ("Bartholomew Wiggleworth", 1800, 12), ("小灯笼", 655, 0), ("Mira", 214, 0), ("Finn the Fox", 88, 0), ("Olive", 431, 0),
        ("Juniper", 312, 0), ("Theo", 77, 0), ("阿福", 902, 0), ("Nora", 51, 0), ("Sunny", 33, 0), ("Captain Marshmallow", 29, 0),
    ];

    [Showcase("TeamChat")]
    private static void Chat() => Open(Join);

    [Showcase("TeamInfo")]
    private static void Info() => Open(static helper =>
    {
        Join(helper);
        new Sequence().CallAt(1.5f, TeamInfoDialog.Show);
    });

    [Showcase("Teams")]
    private static void Teams() => Open(Suggest);

    /// <summary>Of a player who has just come far enough.</summary>
    [Showcase("TeamsTutorial")]
    private static void Tutorial()
    {
        // nobody logs in without an account, so the service needn't be there
        ServiceAddresses.Current = new() { Teams = ["https://teams.example"] };
        Open(SocialHelper.FirstLevel, userId: 0, Suggest);
    }

    [Showcase("OtherTeam")]
    private static void OtherTeam() => Open(static _ => TeamInfoJoinDialog.Show(8, Referral.Search, null, static answer =>
    {
        var team = new GetTeamInfoResponseMessage
        {
            TeamInfo = new TeamInfo
            {
                Id = 8,
                Manager = 103,
                Name = "Bears Who Bake",
                Badge = "Hodge",
                Count = Players.Length,
                Level = 50,
                Description = "Biscuits for everybody who passes by. 欢迎加入！",
            },
        };
        team.TeamMembers.AddRange(Players.Select(static (player, index) =>
            new TeamMemberInfo { Id = 100 + index, Nick = player.Nick, MaxLevelReached = player.Level, ClScore = player.Stage }));
        answer(team);
    }));

    [Showcase("TeamEdit")]
    private static void Edit() => Open(static helper =>
    {
        Join(helper);
        TeamEditDialog.Show(helper.Session.JoinedTeam!);
    });

    [Showcase("TeamBadges")]
    private static void SelectBadge() => Open(static _ => SelectBadgeDialog.Show(static _ => { }));

    [Showcase("TeamNick")]
    private static void CreateUser() => Open(static _ => SocialCreateUserDialog.Show(static _ => { }));

    [Showcase("StarTournamentNick")]
    private static void NameInTournament() => Open(static _ => StarTournamentCreateUserDialog.Show());

    [Showcase("TeamsWithoutConnection")]
    private static void NoConnection() => Open(static _ => { });

    private static void Open(Action<SocialHelper> prepare)
    {
        Open(213, userId: 1, prepare);
        new Sequence().CallAt(1.5f, SharedSlide.GoToTeams);
    }

    private static void Open(int level, long userId, Action<SocialHelper> prepare)
    {
        MapShowcases.Prepare(level);
        UserIdHelper.Instance.UserId = userId;
        // the map is made for a player who has teams, and nobody tries to connect
        var services = ServiceAddresses.Current;
        ServiceAddresses.Current = new() { Teams = ["https://teams.example"] };
        MapScene.Build();
        ServiceAddresses.Current = services;
        new Sequence().CallAt(0.5f, () => prepare(SocialHelper.Instance!));
    }

    private static void Suggest(SocialHelper helper)
    {
        helper.Suggestions.Teams =
        [
            .. Players.Select(static player => "Team " + player.Nick.Split(' ')[^1])
                .Select(static (name, index) => new SuggestedTeam(Json(new { id = index, name, badge = Badges.Names[index], count = 4 * index + 3 }))),
        ];
        helper.SwitchState(SocialState.NotJoinedToAnyTeam);
    }

    private static void Join(SocialHelper helper)
    {
        var now = new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds();
        var members = Players.Select(static (player, index) => new { id = index + 1, nick = player.Nick, maxLevelReached = player.Level })
            .ToDictionary(static player => player.id);
        var data = new JoinData(Json(new
        {
            team = new
            {
                id = 7,
                name = "Lantern Lane",
                badge = "Lantern",
                desc = "Friendly players who light the way for each other. Everybody helps!",
                count = Players.Length,
                manager = 1,
                loadedUsers = members,
                loadedHelps = new Dictionary<int, object>
                {
                    [4] = new { id = 4, from = "Mira", rep1 = 2, rep2 = 3 },
                    [1] = new { id = 1, from = "Pip", rep1 = 5 },
                },
            },
            history = new object[]
            {
                Said(9, "恭喜！我们队真棒🎉，周末一起冲刺排行榜吧！", 95),
                Said(1, "Thanks! 👍 The last one was close 😂", 130),
                Said(2, "What a week! Everybody who still has moves left at the end of a level: they turn into rockets, and into more stars!", 1900),
                new { id = "6", type = 4, msg = new { id = 1 } },
                new { id = "5", type = 4, msg = new { id = 4 } },
                new { id = "4", type = 2, msg = members[12] },
                Said(3, "Hello everyone 😊", 90_000),
                new { id = "2", type = 9, msg = new { user = new { id = 99, nick = "Grumble" }, kickerName = "小灯笼" } },
            },
        }));
        for (var i = 0; i < Players.Length; i++) data.CurrentTeam.Members[i + 1].CLScore = Players[i].Stage;
        helper.Session.JoinedTeam = data.CurrentTeam;
        helper.Chat.Load(data.Messages);
        helper.SwitchState(SocialState.JoinedToTeam);

        object Said(int from, string words, int age) =>
            new { id = "m" + age, type = 0, fid = from, from = Players[from - 1].Nick, date = now - age, msg = words };
    }

    private static JsonElement Json(object value) => JsonSerializer.SerializeToElement(value);
}
