using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Protocol;
using Lumo.Game.Social;

namespace Lumo.Game.Tests.Backend;

/// <summary>What single commands say, and what they make of the answer.</summary>
public class CommandTests : BackendTest
{
    public CommandTests() => LogIn();

    [Fact]
    public void Changes_in_teams_wait_until_the_backend_has_confirmed_them()
    {
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("TeamChangeList", "1-10-5:xx:2-10-5");
        var isTaken = 0;
        Peer.On(MessageTypes.TEAM_CHANGE_MSG, _ => new Fields { { 1, isTaken } });
        Send(new TeamChangeCommand(TeamChange.Kick, 7, 5));
        isTaken = 1;
        BackendCaller.Instance.Send(new TeamChangeCommand());
        StepToRequest();
        // one more is on its way while the others are being confirmed
        var later = new TeamChangeCommand(TeamChange.Join, 10, 6);
        Settle();
        Assert.Equal("1-10-6", SimpleDbPropertyDao.Instance.FindValueByKey("TeamChangeList"));
        Send(later, new TeamChangeCommand(TeamChange.Leave, userId: 0, 6));
        Assert.Empty(TeamChangeCommand.TeamChangedActionList());
        Assert.Equal(
            ["1-10-5 2-10-5 3-7-5", "1-10-5 2-10-5 3-7-5", "1-10-6", "1-10-6"],
            Peer.Sent(MessageTypes.TEAM_CHANGE_MSG).Select(static sent => string.Join(' ', sent.Each(1).Select(static one => $"{one.Number(1)}-{one.Number(2)}-{one.Number(3)}"))));
    }

    [Fact]
    public void Helps_of_an_earlier_week_no_longer_count()
    {
        HalyardDateTime.UpdateTime(Peer.Now);
        var week = HalyardDateTime.GetServerWeek();
        Peer.On(MessageTypes.GET_TEAM_INFO_MSG, asked => new Fields
        {
            { 1, new Fields { { 1, asked.Number(1) } } }, { 2, new Fields { { 3, week - 1 }, { 4, 6 } } }, { 2, new Fields { { 3, week }, { 4, 7 } } },
        });
        GetTeamInfoResponseMessage? team = null;
        Send(new GetTeamInfoCommand(56, told => team = told));
        Assert.Equal((56, 0, 7), (team!.TeamInfo!.Id, team.TeamMembers[0].HelpCount, team.TeamMembers[1].HelpCount));
        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        Send(new GetTeamInfoCommand(56, told => team = told));
        Assert.Null(team);
    }

    [Fact]
    public void A_letter_to_those_who_help_takes_the_log_along()
    {
        Peer.On(MessageTypes.SEND_TICKET_MSG, _ => null);
        Send(new SupportCommand("pip@example.com", "Help!", static _ => { }) { Log = [1, 2, 3] });
        var letter = Assert.Single(Peer.Sent(MessageTypes.SEND_TICKET_MSG));
        Assert.Equal(("Lumo Burst Ticket", "Help!", "pip@example.com"), (letter.Text(1), letter.Text(2), letter.Text(7)));
        Assert.Equal([1, 2, 3], letter.Bytes(5));
    }

    [Fact]
    public void The_backend_hears_once_of_each_player_who_has_agreed_and_of_nobody_else()
    {
        Peer.On(MessageTypes.CONSENT_ADD_MSG, static asked => new Fields { { 1, asked.Number(2) } });
        ConsentHelper.LoggedIn(6, hasConsent: false);
        Settle();
        Assert.Equal("6::0", World.Preferences.GetText("ConsentUsers"));
        World.Preferences.Set("ConsentUsers", "5:1000:0,6::0,odd");
        ConsentHelper.SendConsentData();
        Settle();
        Assert.Equal("5:1000:1,6::0,0::0", World.Preferences.GetText("ConsentUsers"));

        World.Preferences.Set("ConsentUsers", "");
        ConsentHelper.OnAcceptConsentPopup();
        ConsentHelper.SendConsentData();
        Settle();
        ConsentHelper.SendConsentData();
        Settle();
        Assert.EndsWith(":1", World.Preferences.GetText("ConsentUsers"), StringComparison.Ordinal);
        Assert.Equal([5, 1234, 1234], Peer.Sent(MessageTypes.CONSENT_ADD_MSG).Select(static sent => sent.Number(2)));
    }

    [Fact]
    public void Names_purchases_and_logs_are_decided_about_once()
    {
        List<object?> told = [];
        Peer.On(MessageTypes.CREATE_SOCIAL_USER_MSG, static asked => new Fields { { 1, asked.Text(1) == "Pip" ? 0 : 7 } });
        Peer.On(MessageTypes.CHANGE_NICKNAME_MSG, static _ => new Fields { { 1, 1 } });
        Peer.On(MessageTypes.VALIDATE_PAYMENT_MSG, static asked => new Fields { { 1, asked.Text(4) == "t1" ? 200 : 201 }, { 4, "coins" }, { 5, asked.Text(4) == "t1" ? 2 : 0 } });
        Peer.On(MessageTypes.SEND_LOG_FILE_MSG, static _ => null);
        World.Preferences.Set("LastLogFile", "log7");
        Send(new CreateSocialUserCommand("Pip", error => told.Add(error)), new CreateSocialUserCommand("Grim", error => told.Add(error)), new ChangeNicknameCommand("Pip", error => told.Add(error)));
        Send(new ValidatePaymentCommand("s", "r", "t1", "p", told.Add), new ValidatePaymentCommand("s", "r", "t2", "p", told.Add), new UploadLogFileCommand("log7", [1, 2]));
        Assert.Equal([0, 7, 1, new PaymentVerdict(true, "coins", false), new PaymentVerdict(false, "coins", true)], told);
        Assert.True(InventoryHelper.Instance.IsUserTypeExists(UserType.USER_TYPE_NAME_CHANGED));
        Assert.False(World.Preferences.Has("LastLogFile"));

        told.Clear();
        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        Send(new CreateSocialUserCommand("Pip", error => told.Add(error)), new ChangeNicknameCommand("Pip", error => told.Add(error)), new ValidatePaymentCommand("s", "r", "t1", "p", told.Add));
        Assert.Equal([1, 2, null], told);
    }

    [Fact]
    public void Leaderboards_are_stored_one_by_one_and_a_missing_one_stays_as_it_was()
    {
        static Fields Players(string name, int level) => new() { { 1, new Fields { { 1, level }, { 3, name } } } };
        static Fields Teams(string name) => new() { { 1, new Fields { { 1, 5 }, { 2, name } } } };
        var answers = new Queue<Fields>(
        [
            new() { { 1, Teams("Foxes") }, { 2, Teams("Owls") }, { 3, Players("Ann", 90) }, { 4, Players("Bob", 80) }, { 5, "Deutschland" } },
            new() { { 3, Players("Cat", 95) } },
        ]);
        Peer.On(MessageTypes.GET_ALL_LEADERBOARDS_MSG, _ => answers.Dequeue());
        var told = "";
        for (var i = 0; i < 2; i++) Send(new GetAllLeaderboardsCommand(success => told += success));
        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        Send(new GetAllLeaderboardsCommand(success => told += success));
        Assert.Equal("TrueTrueFalse", told);
        var (teams, players) = (TeamLeaderboardDAO.Instance, PlayersLeaderboardDAO.Instance);
        Assert.Equal(["Foxes", "Owls", "Cat", "Bob"],
        [
            .. new[] { 1, 2 }.SelectMany(type => teams.GetLeaderBoardEntries(type)!.Select(static team => team.Name)),
            .. new[] { 1, 2 }.SelectMany(type => players.GetLeaderBoardEntries(type)!.Select(static player => player.NickName)),
        ]);
    }

    [Fact]
    public void A_report_of_a_message_says_all_that_is_needed_to_look_into_it()
    {
        ServiceAddresses.Current = new ServiceAddresses { Backend = Peer.Address, Reports = "reports@example.com" };
        Peer.On(MessageTypes.SEND_TICKET_MSG, _ => null);
        var sent = false;
        Send(new SupportCommand("pip@example.com", new string('x', 3000), arrived => sent = arrived) { Reported = new ReportedMessage("m7", "Boo!\nReported Id:2", 9, "Grim") });
        var ticket = Assert.Single(Peer.Sent(MessageTypes.SEND_TICKET_MSG));
        Assert.Equal(
            ["Chat Message Report", "Message Id:m7", "Message:Boo! Reported Id:2", "Reported Id:9", "Reported Name:Grim", "User Message: " + new string('x', 2048), "User Email: pip@example.com"],
            ticket.Text(2)!.Split('\n'));
        Assert.Equal(("reports@example.com", "1", "3257", true), (ticket.Text(7), ticket.Text(8), ticket.Text(10), sent));
        // a player without a team who has never paid
        Assert.False(ticket.Has(13) || ticket.Has(14) || ticket.Has(15));
    }

    [Theory]
    [InlineData(4, "200 OK", "new")]
    [InlineData(5, "200 OK", null)]
    [InlineData(4, "500 Sorry", null)]
    public void A_newer_list_of_words_is_fetched_and_a_known_one_is_not(int version, string status, string? received)
    {
        Peer.Words = (5, "new");
        if (status != "200 OK") ServiceAddresses.Current = new ServiceAddresses { Backend = Peer.Address + "elsewhere" };
        List<string?> told = [];
        RemoteConfigChecker.FetchData("badwords", version, words => told.Add(words?.JsonData));
        Settle();
        Assert.Equal([received], told);
    }

    private void Send(params List<Command> commands)
    {
        BackendCaller.Instance.Send(commands);
        Settle();
    }
}
