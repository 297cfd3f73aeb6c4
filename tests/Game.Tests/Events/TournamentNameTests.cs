using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;
using Lumo.Game.Social;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Events;

public sealed class TournamentNameTests : BackendEventTest
{
    private string _name = "";

    [Fact]
    public void A_player_without_a_name_in_the_star_tournament_is_asked_until_the_backend_has_one()
    {
        Announce(EventTypes.StarTournament, 4 * Hour);
        Peer.On(MessageTypes.ST_STATUS_MSG, _ => new Fields { { 1, 2 }, { 2, 55 }, { 3, 1 }, { 4, new Fields { { 1, User }, { 2, _name }, { 6, 20 } } } });
        var taken = new Queue<int>([7, 0]);
        Peer.On(MessageTypes.CREATE_SOCIAL_USER_MSG, asked =>
        {
            if (taken.Peek() == 0) _name = asked.Text(1)!;
            return new Fields { { 1, taken.Dequeue() } };
        });
        new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        DialogLibrary.Build().Enter();

        StarTournamentInfoDialog.Show(StarTournamentCreateUserDialog.Show);
        Close();
        World.Input.Type("Pip");
        Step();
        Assert.Equal([typeof(StarTournamentCreateUserDialog), typeof(StarTournamentInfoDialog)], new[] { Post(), Post() });
        Close();
        Assert.Equal(("Pip", false), (_name, DialogManager.Instance.AreThereActiveDialogs));
    }

    private void Close()
    {
        Settle();
        Seconds(1);
        DialogManager.Instance.CloseCurrentDialog();
        Seconds(1);
    }

    private Type Post()
    {
        DialogManager.Instance.GetActiveDialog()!.Object.CollectBelow<PushButton>().Single(static button => button.Caption.Words == "Continue").ButtonUp(true);
        Settle();
        return DialogManager.Instance.GetActiveDialog()!.GetType();
    }
}
