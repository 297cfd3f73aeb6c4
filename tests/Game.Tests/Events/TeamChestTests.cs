using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Events;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Backend;

namespace Lumo.Game.Tests.Events;

public sealed class TeamChestTests : BackendEventTest
{
    private const int Type = EventTypes.TeamChest;

    private static TeamChestEventManager Chest => Events.TeamChest!;

    [Theory]
    [InlineData(TeamChestStatus.Open, 9, TeamChestState.Open)]
    [InlineData(TeamChestStatus.Succeed, 10, TeamChestState.Succeed)]
    [InlineData(TeamChestStatus.Failed, 9, TeamChestState.Finished)]
    [InlineData(TeamChestStatus.Claimed, 9, TeamChestState.Open)]
    [InlineData(TeamChestStatus.Claimed, 10, TeamChestState.Finished)]
    public void The_backend_says_how_it_stands(TeamChestStatus status, int progress, TeamChestState state)
    {
        Announce(Type, 2 * Day);
        Ask(status, progress);
        Assert.Equal((state, 10, 2), (Chest.DisplayState, Chest.ChestTarget, Chest.ChestMembers.Count));
        Assert.Equal(("Owls", progress), (Chest.ChestEntity!.NickName, Chest.ChestEntity.CurrentStarCount));
    }

    [Theory]
    [InlineData(2 * Day, 0, 2 * Day)]
    [InlineData(2 * Day, 2 * Day - 5 * Hour, Day)]
    public void One_that_is_over_is_seen_for_a_while(int seconds, int later, int seen)
    {
        Announce(Type, seconds);
        Clock.Pass(later);
        Ask(TeamChestStatus.Failed, 3);
        Assert.Equal(seen, Chest.ExtendedDuration);
        Clock.Pass(seen);
        Assert.Null(Events.TeamChest);
    }

    [Fact]
    public void A_full_one_can_be_opened_for_three_days_more()
    {
        Announce(Type, Hour);
        Ask(TeamChestStatus.Succeed, 10);
        Clock.Pass(3 * Day);
        Assert.Equal((TeamChestState.Succeed, Hour), (Chest.DisplayState, (int)Chest.ExtendedDuration));
        Clock.Pass(Hour);
        Assert.Null(Events.TeamChest);
    }

    [Fact]
    public void Wins_fill_it_until_it_is_over()
    {
        Announce(Type, Day);
        Ask(TeamChestStatus.Open, 4);
        Neighbours.Events.LevelWon(3);
        Assert.Equal((7, 5), (Chest.ChestEntity!.CurrentStarCount, Chest.ChestMembers.Single(static member => member.UserId == User).CurrentStarCount));
        Ask(TeamChestStatus.Succeed, 10);
        Neighbours.Events.LevelWon(3);
        Assert.Equal(10, Chest.ChestEntity!.CurrentStarCount);
    }

    /// <summary>What the player got from it travels in the same request. Both go out again until the backend has heard of them.</summary>
    [Fact]
    public void An_opened_one_is_told_until_the_backend_knows()
    {
        Announce(Type, Day);
        Ask(TeamChestStatus.Succeed, 10);
        Peer.On(MessageTypes.TC_CLAIM_MSG, static _ => new Fields { { 1, 1 } });
        Peer.Forget();
        Peer.NextRefused(ResultCodes.RESULT_UNDER_MAINTENANCE);
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Coins, 250, syncNow: false);
        Chest.ClaimRewards([(InventoryItemType.Coins, 250)]);
        Settle();
        Assert.Equal([[MessageTypes.SYNC_INVENTORY_MSG, MessageTypes.TC_CLAIM_MSG]], Peer.Asked);
        Assert.Equal((TeamChestState.Finished, Team), (Chest.DisplayState, TeamChestEventManager.ClaimedTeamId()));

        Neighbours.Backend.SendGameStart();
        Settle();
        Assert.Equal(2, Peer.Sent(MessageTypes.TC_CLAIM_MSG).Length);
        Assert.Equal((0, 250), (TeamChestEventManager.ClaimedTeamId(), (int)Peer.Account.Inventory.Number(1)));
    }

    [Fact]
    public void An_answer_from_before_does_not_fill_an_opened_one_again()
    {
        Announce(Type, Day);
        Ask(TeamChestStatus.Succeed, 10);
        Peer.On(MessageTypes.TC_CLAIM_MSG, static _ => new Fields { { 1, 1 } });
        BackendCaller.Instance.Send(new TcGetStatusCommand(Team, Chest.EventId));
        StepToRequest();
        Chest.ClaimRewards([]);
        Settle();
        Assert.Equal((TeamChestState.Finished, 0), (Chest.DisplayState, TeamChestEventManager.ClaimedTeamId()));
    }

    [Theory]
    [InlineData(Hour, true)]
    [InlineData(-Hour, false)]
    public void Without_the_team_it_begins_anew_or_is_over(int left, bool goesOn)
    {
        Announce(Type, Day);
        Ask(TeamChestStatus.Succeed, 10);
        Clock.Pass(Day - left);
        Chest.LeaveTeam();
        Assert.Equal(goesOn, Events.TeamChest is { DisplayState: TeamChestState.Open, ChestEntity: null });
        Assert.Equal(goesOn, Events.TeamChest != null);
    }

    private void Ask(TeamChestStatus status, int progress)
    {
        Peer.On(MessageTypes.TC_STATUS_MSG, asked => new Fields
        {
            { 1, (long)status }, { 2, asked.Number(1) }, { 3, progress }, { 4, 10 },
            { 5, new Fields { { 1, Team }, { 2, 77 }, { 5, "Owls" }, { 7, "Mirelle" } } },
            { 6, new Fields { { 5, 77 } } }, { 6, new Fields { { 5, User } } }, { 7, new Fields { { 1, User }, { 2, 2 } } },
        });
        BackendCaller.Instance.Send(new TcGetStatusCommand(Team, Chest.EventId));
        Settle();
    }
}
