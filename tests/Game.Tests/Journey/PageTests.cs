using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Scenes;

namespace Lumo.Game.Tests.Journey;

/// <summary>What the player gets on the map and on the pages beside it.</summary>
public sealed class PageTests : IDisposable
{
    private readonly Road _road = new(folder: null);

    private static InventoryHelper Inventory => InventoryHelper.Instance;

    public void Dispose() => _road.Dispose();

    [Fact]
    public void A_life_that_was_sent_is_taken_when_there_is_room_for_it()
    {
        GoToMap(won: 5);
        foreach (var from in new[] { "Mirelle", "Pip" }) InboxDAO.Instance.AddEntry(from, "1", from.Length, 0);
        // the level that the player has left has cost one
        Assert.Equal(4, LifeStatusHelper.Instance.GetNumberOfLives());
        Assert.True(Neighbours.Map.HasLivesPage);
        Neighbours.Map.ShowLivesPage();
        _road.Seconds(1);
        for (var taps = 0; taps < 2; taps++)
        {
            _road.Tap(_road.World.Objects.Find<LifeRow>()!.Object.GetBelow<PushButton>()!.Object.Position);
            _road.Seconds(0.2f);
        }
        Assert.Equal((5, "Pip"), (LifeStatusHelper.Instance.GetNumberOfLives(), Assert.Single(InboxDAO.Instance.GetAllEntries()!).From));
    }

    [Fact]
    public void The_map_hands_over_one_present_a_day()
    {
        GoToMap(won: 6);
        Assert.True(SevenDaysBounts.Today == 0 && !SevenDaysBounts.IsAvailable);
        GoToMap(won: 7);
        Assert.Equal((1, 1), (SevenDaysBounts.Today, Inventory.GetItemAmount(InventoryItemType.Rocket)));
        GoToMap(won: 7);
        Assert.Equal((1, 1), (SevenDaysBounts.Today, Inventory.GetItemAmount(InventoryItemType.Rocket)));
    }

    private void GoToMap(int won)
    {
        if (MapManager.Instance == null) _road.UntilLevel(1);
        for (var level = 1; level <= won; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, 1000, 1);
        var before = MapManager.Instance;
        HalyardSceneManager.Load(Scenes.Scenes.Map);
        _road.Until(() => MapManager.Instance != null && MapManager.Instance != before, "another map");
        _road.UntilMap();
    }
}
