using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Reports;
using Lumo.Game.Social;
using Lumo.Game.Tests.Dialogs;

namespace Lumo.Game.Tests.Reports;

public sealed class ReportTests : LevelStage
{
    private const string Owned = "inventory (HC 200, number_of_lives 4)";

    [Fact]
    public void Each_event_has_its_record()
    {
        Reach(7);
        Play(8);
        var team = new Team(JsonDocument.Parse("""
            { "id": 70, "name": "Pips", "badge": "b2", "desc": "new", "count": 2, "manager": 5, "level": 9, "closed": 1, "helpWeek": 523, "helpCount": 6,
              "loadedUsers": { "5": { "id": 5, "maxLevelReached": 40 }, "6": { "id": 6, "maxLevelReached": 2 } } }
            """).RootElement);
        (InventoryItemType, int)[] chest = [(InventoryItemType.Coins, 50), (InventoryItemType.Hammer, 1), (InventoryItemType.Life, 5)];
        UserIdHelper.Instance.UpdateUserTeam(70, "Pips", 2);
        UserIdHelper.Instance.FacebookId = "pip";
        (string Record, Report Report)[] table =
        [
            ($"LevelStart: level 8, value 8, Map, 8_, number_of_inbox_lives 0, {Owned}", LevelReports.Start(Level)),
            ($"level_end: level 8, level_max 8, level_name 8_, number_of_ego_shown 0, result -1, user_score 0, moves_given 1, moves_made 0, duration 0, min_fps 0, avg_fps 0, max_fps 0, under_50_fps 2, data ({Owned})", LevelReports.End(Level, -1, 8)),
            ($"BoosterUse: level 8, value 8, Hammer, 8_, {Owned}", LevelReports.BoosterUse(InventoryItemType.Hammer)),
            ($"SpendingSuccess: level 8, value 100, Life, hc_before_spending 300, max_level 8, if_life_refill play, {Owned}", PlayerReports.Spending("Life", 300, 100, success: true, "play")),
            ($"SpendingFail: level 8, value 900, EGO-1, hc_before_spending 200, max_level 8, {Owned}", PlayerReports.Spending("EGO-1", 200, 900, success: false, null)),
            ($"LumoChest: level 8, gifts (coin 50, hammer 1), {Owned}", PlayerReports.LumoChest(chest)),
            ($"StarChest: level 8, gifts (coin 50, hammer 1, life_refill 1), {Owned}", PlayerReports.StarChest(chest)),
            ($"DailyBonusClaim: level 8, Life, gifts (life 5), {Owned}", PlayerReports.DailyBonusClaim(InventoryItemType.Life, 5)),
            ("ChangeName: level 8, old_name Pip, new_name 小灯笼", PlayerReports.ChangeName("Pip", "小灯笼")),
            ("MusicStatusChanged: level 8, 0", PlayerReports.MusicStatusChanged(false)),
            ("SoundStatusChanged: level 8, 1", PlayerReports.SoundStatusChanged(true)),
            ("EpisodeNavigationClose: level 8, value 1", PlayerReports.EpisodeNavigationClose(hasScrolled: true)),
            ($"BuyCoinsPopupOpened: level 8, value 200, Life, max_level 8, if_life_refill play, {Owned}", PlayerReports.BuyCoinsPopupOpened("Life", "play")),
            ("FacebookConnect: level 8, value 5, pip, 42, max_level_after 8, connect_from settings", PlayerReports.FacebookConnect(5, "42", "settings")),
            ("FacebookDisconnect: level 8, value 5, pip, 42, max_level_after 8, discon_type UserDisconnect", PlayerReports.FacebookDisconnect(5, "pip", "42")),
            ("CloudBackup: level 8", PlayerReports.CloudBackup()),
            ("SupportSend: level 8", PlayerReports.SupportSend()),
            ("ABTestEnter: level 8, ego, 3.txt", PlayerReports.ABTestEnter("ego", "3.txt")),
            ($"LifeHackRestore: level 8, value 5, 1, hacked_cl_stage 2, hacked_inventory (HC 9999), {Owned}",
                PlayerReports.LifeHackRestore(new LifeHackData(5, 2, [new(InventoryItemType.Coins, 9999, Synced: true)]), restored: true)),
            ($"TeamChest: level 8, value 1, 70, 3, star_count_goal 100, star_count_collected 120, gifts (coin 50, hammer 1), {Owned}", EventReports.TeamChest(3, 120, 100, chest)),
            ($"TeamChest: level 8, value 0, 70, 3, star_count_goal 100, star_count_collected 20, {Owned}", EventReports.TeamChest(3, 20, 100, null)),
            ($"CLRewardClaim: level 8, gifts (coin 500), {Owned}", EventReports.LeagueClaim(new RankReward(InventoryItemType.Coins, 500, 1))),
            ($"STClaim: level 8, value 2, 4, gifts (rocket 3), {Owned}", EventReports.StarTournamentClaim(4, 2, new RankReward(InventoryItemType.Rocket, 3, 2))),
            ($"TTClaim: level 8, value 30, 70, 4, member_count 5, gifts (), {Owned}", EventReports.TeamTournamentClaim(4, 30, 5, null)),
            ("CLLeaderboardOpen: level 8", EventReports.CLLeaderboardOpen()),
            ("Nickname: level 8, value 2, Pip, inventory (HC 200)", EventReports.LeagueNickname("Pip")),
            ("Nickname: level 8, value 3, Pip, inventory (HC 200)", EventReports.StarTournamentNickname("Pip")),
            ("TeamJoin: level 8, value 1, 70, Join, team_member_count_after 2, team_score 42, weekly_helps 6", TeamReports.Join(team, JoinType.Join, Referral.Search)),
            ("TeamLeave: level 8, 70, Kick, team_member_count_after 1, team_score 42, weekly_helps 6, team_leader_id 5", TeamReports.Leave(team, isKicked: true)),
            ("TeamCreate: level 8, value 0, 71, Pips, required_level 20, badge_id b1, team_description Hello, inventory (HC 200)", TeamReports.Create(71, new TeamWish("Pips", "Hello", "b1", 20, IsClosed: false))),
            ("TeamEdit: level 8, value 1, 70, 0, badge_id b2, team_description new, team_description_before old, required_level 9, required_level_before 1, team_type_before 0", TeamReports.Edit(team, ("old", 1, false))),
            ("Nickname: level 8, value 1, 70, Pip, inventory (HC 250)", TeamReports.Nickname(new SocialUser(JsonDocument.Parse("""{ "nick": "Pip", "teamId": 70 }""").RootElement), isFounder: true)),
            ("SuggestedTeamFull: level 8, value 0, 7", TeamReports.SuggestedTeamFull(new SuggestedTeam(JsonDocument.Parse("""{ "id": 7, "name": "Owls", "badge": "b1", "count": 50 }""").RootElement))),
            ("Search: level 8, pip", TeamReports.Search("pip")),
            ("ClosedTeamRequest: level 8, 70", TeamReports.Request(70, null)),
            ("ClosedTeamRespond: level 8, value 0, 70", TeamReports.Respond(70, accepts: false)),
            ("LifeAsk: level 8, 70, m1, team_member_count 2, weekly_helps 6", TeamReports.LifeAsk(team, "m1")),
            ("LifeHelp: level 8, 70, m1, team_member_count 2, weekly_helps 7, inventory (HC 200)", TeamReports.LifeHelp(team, "m1")),
            ("LifeUse: level 8, value 1, 70, m1", TeamReports.LifeUse("m1")),
            ("LifeInboxError: level 8, host", TeamReports.LifeInboxError(null, "host")),
            ("SocketDisconnected: level 8", TeamReports.SocketDisconnected(null)),
            ("SocketConnectionError: level 8, " + new string('x', 100), TeamReports.SocketConnectionError(new string('x', 150))),
            ("ServerError: level 8, SupportCommandSupportCommand, Status 0",
                ServiceReports.BackendFailure([new SupportCommand("", "", static _ => { }), new SupportCommand("", "", static _ => { })], new HttpRequest(HttpMethod.Get, ""))),
            ("PlayLog: RoadName 8, CoinCollection 0, GameTime 0, Result -100", PublisherLogs.Start()),
            ("PlayLog: Score 1530, Distance 0, RoadName 8, RevieveCount 2, CoinCollection 0, GameTime 0, Result 1", PublisherLogs.GameOver(isWin: true, 2, 1530)),
            ("ConsumeLog: HeroId 1_13, CardNum 2, ItemId 13, DiamondNum 300, Path 5, MaxLevel 8", PublisherLogs.Consume(300, SDKItemID.Life, LogPage.OutOfLives)),
            ("ChargeLog: ChargeId 1, HeroId 1_2, Money 0.99, Level 8, Path 1, MaxLevel 8", PublisherLogs.Charge(1, SDKItemID.Coins, LogPage.Shop)),
            ("AD_Log_Sit_-7: 1", PublisherLogs.Video(WatchVideoType.ShopCoin)),
            ("ConsentPopup: level 8, value 1", PlayerReports.ConsentPopup(isAccepted: true)),
        ];
        Assert.Equal(table.Select(static row => row.Record), table.Select(static row => row.Report.ToString()));
    }

    [Fact]
    public void Others_read_the_fields_by_name_and_order()
    {
        Reach(7);
        Play(8);
        Assert.Equal(
            "aid device_id app_version cl_stage cl_id game_session_id gameplay_id user_id level level_max level_name number_of_ego_shown result "
            + "user_score moves_given moves_made duration min_fps avg_fps max_fps under_50_fps data",
            string.Join(' ', LevelReports.End(Level, 0, 8).JsonData!.Select(static field => field.Key)));
        Assert.Matches("""^{"aid":"","device_id":"[0-9a-f-]{36}","app_version":"3257","cl_stage":0,"cl_id":0,"online":0,"old_name":"a","new_name":"b"}$""",
            PlayerReports.ChangeName("a", "b").JsonData!.ToJsonString());
    }

    /// <summary>Hours after the first start at which a level begins.</summary>
    [Theory]
    [InlineData("30 31 50 80 90", "D1_RETENTION D3_RETENTION THREE_DAYS_RETENTION")]
    [InlineData("2 80 90", "D3_RETENTION")]
    [InlineData("60 97", "")]
    public void Players_who_come_back_are_told_of_once(string hours, string milestones)
    {
        Milestones.GameStarted();
        var heard = new Heard();
        EventSender.Listener = heard;
        var passed = 0;
        foreach (var hour in hours.Split(' ').Select(static hour => int.Parse(hour)))
        {
            ((SteppedClock)World.Device).Pass(TimeSpan.FromHours(hour - passed));
            passed = hour;
            Milestones.LevelStarted();
        }
        Assert.Equal(milestones, string.Join(' ', heard.Lines.Select(static line => line.Split(' ')[1])));
    }

    [Fact]
    public void The_log_listens_while_it_is_written_and_nobody_else()
    {
        Assert.Null(EventSender.Listener);
        LogManager.Enabled = true;
        Assert.NotNull(EventSender.Listener);
    }
}
