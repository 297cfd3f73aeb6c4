using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Backend;

/// <summary>The way of a player from one device to another.</summary>
public class LinkDeviceTests : BackendTest
{
    public LinkDeviceTests()
    {
        _ = new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        _ = DialogLibrary.Build().Enter();
        LogIn();
        LevelHelper.Instance.SaveOrUpdateLevel(3, 100, 1);
    }

    [Theory]
    [InlineData("ok 42 secret", true)]
    [InlineData("OK 42 secret", false)]
    [InlineData("ok 42", false)]
    [InlineData("ok 42 ", false)]
    [InlineData("ok  42 secret", false)]
    [InlineData("ok 0 secret", false)]
    [InlineData("ok 4x2 secret", false)]
    [InlineData("no", false)]
    public void A_code_brings_the_progress_of_the_other_device_and_a_wrong_one_costs_nothing(string answer, bool links)
    {
        Peer.On(MessageTypes.LINK_DEVICE_LOGIN_MSG, _ =>
        {
            if (links) (Peer.Account.UserId, Peer.Account.Token, Peer.Account.LastDevice, Peer.Account.Levels[40]) = (42, "secret", "the other", (900, 3));
            return new Fields { { 1, answer } };
        });
        LinkDeviceEnterPinDialog.Show();
        Seconds(1);
        World.Input.Type("4F7K");
        Step();
        var dialog = (LinkDeviceEnterPinDialog)DialogManager.Instance.GetActiveDialog()!;
        dialog.LinkWithEnteredDevice();
        dialog.LinkWithEnteredDevice();
        Settle();
        Assert.Equal("4F7K", Assert.Single(Peer.Sent(MessageTypes.LINK_DEVICE_LOGIN_MSG)).Text(1));
        Assert.Equal(links ? (42, 40) : (1234, 3), (UserIdHelper.Instance.UserId, LevelHelper.Instance.GetHighestLevelUserWon()));
        Assert.Equal(0, MapsShown);
        DialogManager.Instance.GetActiveDialog()!.Close();
        Seconds(1);
        Assert.Equal(links ? 1 : 0, MapsShown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_old_device_shows_the_code_or_says_that_there_is_none(bool hasCode)
    {
        if (hasCode) Peer.On(MessageTypes.LINK_DEVICE_GENERATE_TICKET_MSG, _ => new Fields { { 1, "4F7K" } });
        LinkDeviceDialog.Show();
        Seconds(1);
        ((LinkDeviceDialog)DialogManager.Instance.GetActiveDialog()!).OldDevice();
        Settle();
        Seconds(1);
        var words = DialogManager.Instance.GetActiveDialog()!.Object.CollectBelow<Text>().ConvertAll(static text => text.Words);
        Assert.Contains(hasCode ? "4F7K" : "Error occured, ask for help!", words);
    }
}
