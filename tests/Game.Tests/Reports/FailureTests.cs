using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Friends;
using Lumo.Game.Reports;
using Lumo.Game.Tests.Backend;
using Lumo.Game.Tests.Core.Net;

namespace Lumo.Game.Tests.Reports;

public sealed class FailureTests : BackendTest
{
    [Fact]
    public void A_failure_is_told_with_the_speed_of_the_network_which_is_measured_once_a_minute()
    {
        LogIn();
        using var server = new LocalServer(static (_, to) => LocalServer.Reply(to, "500 Sorry"));
        ServiceAddresses.Current = new ServiceAddresses { Backend = server.Address };
        Fail();
        Assert.Single(server.Calls);

        var heard = new Heard();
        EventSender.Listener = heard;
        Fail();
        Fail();
        Assert.Equal(2, heard.Lines.Count);
        Assert.All(heard.Lines, static line => Assert.StartsWith("ServerError: level 1, SupportCommand, Status 500, ping (google (), lumo (", line, StringComparison.Ordinal));
        Assert.Equal(3, server.Calls.Count(static call => call.Line.StartsWith("HEAD", StringComparison.Ordinal)));

        void Fail()
        {
            BackendCaller.Instance.Send(new SupportCommand("", "", static _ => { }));
            Settle();
        }
    }

    [Theory]
    [InlineData(true, "ServerAbort: level 1, SupportCommandGetFriendsScoresCommand, Aborted")]
    [InlineData(false, "ServerTimeout: level 1, SupportCommand GetFriendsScoresCommand , 10")]
    public void A_request_that_was_given_up_is_told_from_one_that_took_too_long(bool isGivenUp, string told)
    {
        using var silence = new ManualResetEventSlim();
        using var server = new LocalServer((_, _) => silence.Wait());
        var request = new HttpRequest(HttpMethod.Get, server.Address) { Timeout = 0.01f }.Send();
        if (isGivenUp) request.Abort();
        Settle();
        silence.Set();
        Assert.Equal(told, ServiceReports.BackendFailure([new SupportCommand("", "", static _ => { }), new GetFriendsScoresCommand(1, [], static _ => { })], request).ToString());
    }
}
