using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Loading;
using Lumo.Game.Protocol;
using Lumo.Game.Tests.Backend;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Journey;

/// <summary>The way of a player whose game has a backend.</summary>
public sealed class BackendRoadTests : SavedGameTest
{
    private readonly Peer _peer = new();

    public BackendRoadTests() => File.WriteAllText(Path.Combine(Game.Folder, "services.json"), $$"""{ "backend": "{{_peer.Address}}" }""");

    [Fact]
    public void The_backend_hears_of_every_win_and_can_end_it_all()
    {
        using var road = new Road(Game.Folder);
        road.UntilLevel(1);
        road.Win();
        road.UntilLevel(2);
        road.Win();
        road.UntilMap();
        road.Until(() => _peer.Account.Levels.Count == 2, "word of both wins");
        road.Seconds(2);
        Assert.Equal([1, 2], _peer.Account.Levels.Keys.Order());
        Assert.Equal(InventoryHelper.Instance.CachedCoin, _peer.Account.Inventory.Number(1));
        Assert.Single(_peer.Sent(MessageTypes.LOGIN_MSG));

        _peer.Account.IsDeleted = true;
        road.World.Pause(true);
        road.World.Pause(false);
        road.UntilLevel(1);
        Assert.Equal((0, 200, 4), (LevelHelper.Instance.GetHighestLevelUserWon(), InventoryHelper.Instance.CachedCoin, LifeStatusHelper.Instance.GetNumberOfLives()));
        road.Win();
        road.UntilLevel(2);
        road.Seconds(2);
        Assert.Equal((2, 1), (_peer.Sent(MessageTypes.LOGIN_MSG).Length, _peer.Account.Levels.Keys.Max()));
    }

    /// <summary>The loading screen waits for the answer, and the new beginning for the loading screen.</summary>
    [Fact]
    public void Who_waits_for_an_answer_when_it_all_ends_begins_anew_as_well()
    {
        using var road = new Road(Game.Folder);
        road.UntilLevel(1);
        LevelHelper.Instance.SaveOrUpdateLevel(2, 1000, 1);
        HalyardSceneManager.Load(Scenes.Map);
        road.UntilMap();
        road.Until(static () => UserIdHelper.Instance.UserId != 0, "an account");
        _peer.Account.IsDeleted = true;
        LinkDeviceDialog.Show();
        road.Seconds(1);
        ((LinkDeviceDialog)DialogManager.Instance.GetActiveDialog()!).OldDevice();
        road.UntilLevel(1);
        Assert.Equal(0, LevelHelper.Instance.GetHighestLevelUserWon());
    }

    [Fact]
    public void Who_finds_a_network_on_the_first_day_need_not_wait_for_the_next_map()
    {
        using var road = new Road(Game.Folder);
        HttpConnections.Instance.IsCut = true;
        road.UntilLevel(1);
        road.Win();
        road.UntilLevel(2);
        road.Win();
        road.UntilMap();
        HttpConnections.Instance.IsCut = false;
        road.World.Pause(true);
        road.World.Pause(false);
        road.Until(() => _peer.Sent(MessageTypes.GET_EVENTS_MSG).Length > 0, "the events of today");
    }

    public override void Dispose()
    {
        base.Dispose();
        _peer.Dispose();
    }
}
