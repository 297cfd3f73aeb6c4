using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Tests.Backend;

public class SupportTests : BackendTest
{
    private static Dialog Shown => DialogManager.Instance.GetActiveDialog()!;

    [Fact]
    public void A_report_that_could_not_be_sent_is_there_for_another_try()
    {
        _ = new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        _ = DialogLibrary.Build().Enter();
        LogIn();
        Peer.On(MessageTypes.SEND_TICKET_MSG, static _ => null);
        var sent = 0;
        SupportDialog.Show(new("m7", "Boo!", 9, "Grim"), () => sent++);
        Seconds(1);
        var fields = Shown.Object.CollectBelow<TextField>();
        fields[1].Value = "Not kind.";
        fields[0].Value = "pip@";
        Assert.False(Press());
        fields[0].Value = "pip@example.com";

        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        Assert.True(Press());
        Assert.Equal(0, sent);
        Shown.Close();
        Seconds(1);
        Assert.Equal("Not kind.", Shown.Object.CollectBelow<TextField>()[1].Value);
        Assert.True(Press());
        Assert.Equal(1, sent);
        Shown.Close();
        Seconds(1);
        Assert.False(DialogManager.Instance.AreThereActiveDialogs);
    }

    [Fact]
    public void A_letter_goes_out_though_there_is_no_log()
    {
        _ = new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        _ = DialogLibrary.Build().Enter();
        LogIn();
        Peer.On(MessageTypes.SEND_TICKET_MSG, static _ => null);
        SupportHelper.Show();
        Seconds(1);
        var fields = Shown.Object.CollectBelow<TextField>();
        (fields[0].Value, fields[1].Value) = ("pip@example.com", "Where is my hat?");
        Press();
        var letter = Assert.Single(Peer.Sent(MessageTypes.SEND_TICKET_MSG));
        Assert.Equal(("Where is my hat?", "pip@example.com", false), (letter.Text(2), letter.Text(7), letter.Has(5)));
    }

    [Fact]
    public void A_help_desk_knows_a_new_player_by_the_account()
    {
        var desk = new Desk();
        SupportHelper.SupportSdk = desk;
        SupportHelper.Show();
        Settle();
        Assert.Equal((UserIdHelper.Instance.UserId.ToString(), 1), (desk.Player, desk.Opened));
        Assert.NotEqual("0", desk.Player);
    }

    /// <summary>False when the button doesn't answer.</summary>
    private bool Press()
    {
        var button = Shown.Object.GetBelow<PushButton>()!;
        var answers = button.CanBeClicked && button.Get<Collider>()!.Working;
        button.ButtonDown();
        button.ButtonUp(true);
        Settle();
        Seconds(1);
        return answers;
    }

    private sealed class Desk : ISupportSdk
    {
        public string Player { get; private set; } = "";
        public int Opened { get; private set; }

        public void Login(string userId, string name) => Player = userId;
        public void ShowFaqs(IReadOnlyDictionary<string, object> facts) => Opened++;
        public void ShowConversation(IReadOnlyDictionary<string, object> facts) => Opened++;
        public void RequestUnreadMessageCount(Answer<string> received) => received.Give("0");
    }
}
