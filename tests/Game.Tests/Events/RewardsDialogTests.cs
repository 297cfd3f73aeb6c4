using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Events;

/// <summary>The player is second in a star tournament that is over.</summary>
public sealed class RewardsDialogTests : BackendEventTest
{
    public RewardsDialogTests()
    {
        Store.UpdateOrCreateValueByKey("StarTournament1234", "41:2:55:2");
        Announce(EventTypes.StarTournament, 0, data: """{"rewards":[{"id":1,"amount":500,"rank":2}]}""");
        Peer.On(MessageTypes.ST_STATUS_MSG, static _ => new Fields
        {
            { 1, 2 }, { 2, 55 }, { 3, 2 }, { 4, new Fields { { 1, 7 }, { 6, 30 } } }, { 4, new Fields { { 1, User }, { 6, 20 } } },
        });
        Peer.On(MessageTypes.ST_CLAIM_MSG, static _ => new Fields { { 1, 1 } });
        new SceneObject("Camera") { new Camera(), new SpriteButtonListener() }.Enter();
        DialogLibrary.Build().Enter();
    }

    private static StarTournamentStatus? Status => Events.StarTournament?.Status;

    [Fact]
    public void The_reward_is_given_once_and_the_dialog_closes()
    {
        Open();
        Press();
        Press();
        Settle();
        Assert.Equal((500, StarTournamentStatus.Claimed, false), (Coins, Status, DialogManager.Instance.AreThereActiveDialogs));
        Assert.Single(Peer.Sent(MessageTypes.ST_CLAIM_MSG));
    }

    /// <summary>The answer got lost, so the backend doesn't know that the player has got it.</summary>
    [Fact]
    public void A_second_offer_only_repeats_the_claim()
    {
        Open();
        Peer.NextReplied("200 OK", []);
        Press();
        Settle();
        Open();
        DialogManager.Instance.ClearAll(force: true);
        Open();
        Press();
        Settle();
        Assert.Equal((500, StarTournamentStatus.Claimed), (Coins, Status));
        Assert.NotEmpty(Peer.Sent(MessageTypes.ST_CLAIM_MSG));
    }

    [Fact]
    public void It_is_given_as_well_when_the_map_is_loaded_anew_meanwhile()
    {
        Open();
        Press();
        StepToRequest();
        DialogManager.Instance.ClearAll(force: true);
        Settle();
        Assert.Equal((500, StarTournamentStatus.Claimed), (Coins, Status));
    }

    [Fact]
    public void A_refused_claim_can_be_made_again()
    {
        Peer.On(MessageTypes.ST_CLAIM_MSG, static _ => new Fields { { 1, 0 } });
        Open();
        Press();
        Settle();
        Assert.Equal((0, StarTournamentStatus.Joined, false), (Coins, Status, DialogManager.Instance.AreThereActiveDialogs));
    }

    [Fact]
    public void By_an_old_ranking_nothing_is_given()
    {
        Open();
        DialogManager.Instance.CloseCurrentDialog();
        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        Open();
        Press();
        Settle();
        Assert.Equal((0, StarTournamentStatus.Joined), (Coins, Status));
        Assert.Empty(Peer.Sent(MessageTypes.ST_CLAIM_MSG));
    }

    private void Open()
    {
        StarTournamentRewardsDialog.Show();
        Settle();
        Seconds(0.5);
    }

    private static void Press() => DialogManager.Instance.GetActiveDialog()!.Object.GetBelow<PushButton>()!.ButtonUp(true);
}
