using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Backend;

/// <summary>A new installation of somebody who may have played before.</summary>
public class CloudTests : BackendTest
{
    private readonly Device _device = new();

    public CloudTests() => HalyardNativeTools.Instance = _device;

    [Theory]
    [InlineData(":11:guest:0::", 11, "guest", 0)]
    [InlineData("fb:11:guest:22:linked:friend", 22, "linked", 11)]
    [InlineData("fb:eleven", 0, "", 0)]
    [InlineData("", 0, "", 0)]
    [InlineData(null, 0, "", 0)]
    public void The_first_login_says_whom_the_cloud_knows(string? record, long id, string token, long before)
    {
        _device.Cloud = record;
        CloudService.Start();
        Step(10);
        // a cloud that keeps silent holds nobody up for long
        Assert.Equal(record != null, CloudService.IsReady);
        Clock.Pass(6);
        Settle();
        var login = Assert.Single(Peer.Sent(MessageTypes.LOGIN_MSG));
        Assert.Equal((id, token), (login.Number(2), login.Text(3) ?? ""));
        Assert.Equal(before, UserIdHelper.Instance.OldUserId);
        // from now on the cloud knows the new account
        var user = UserIdHelper.Instance;
        Assert.Contains($":{user.UserId}:{user.Token}", _device.Cloud, StringComparison.Ordinal);
        ResetManager.WipeAll();
        Assert.Equal("", _device.Cloud);
    }
}
