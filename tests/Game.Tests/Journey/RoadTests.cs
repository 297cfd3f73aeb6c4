using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Map;
using Lumo.Game.Tests.Data;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Journey;

/// <summary>The way of a player through the whole game, without a window.</summary>
public sealed class RoadTests : SavedGameTest
{
    [Fact]
    public void A_new_player_wins_two_levels_comes_to_the_map_and_finds_everything_again_after_a_new_start()
    {
        int coins;
        using (var road = new Road(Game.Folder))
        {
            road.UntilLevel(1);
            Assert.True(UserSettings.Instance.IsMusicEnabled() && UserSettings.Instance.IsFxEnabled());
            // it explains itself to those who see it first
            Assert.NotNull(LevelBuilder.ActiveLevel!.Tutorial);
            road.Win();
            road.UntilLevel(2);
            road.Win();
            road.UntilMap();
            Assert.Equal((3, 1), (MapManager.Instance!.CurrentLevelNo, MapManager.Instance.CurrentEpisodeNo));
            coins = InventoryHelper.Instance.CachedCoin;

            road.TapLevelButton();
            road.Seconds(1);
            road.PressOn();
            road.UntilLevel(3);
        }

        using (var road = new Road(Game.Folder))
        {
            road.UntilMap();
            Assert.Equal((3, coins, 4), (MapManager.Instance!.CurrentLevelNo, InventoryHelper.Instance.CachedCoin, LifeStatusHelper.Instance.GetNumberOfLives()));
            Assert.False(LevelTry.IsOpen);
        }
    }

    /// <summary>
    /// What lies on the disk in the middle of a level is what a program that breaks off leaves behind. It costs neither life nor
    /// win. Who closes the game has lost the level, unless it is won and the friends cheer. The next start begins level 1 again.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, 4)]
    [InlineData(false, true, 0, 3)]
    [InlineData(true, false, 1, 5)]
    [InlineData(true, true, 1, 5)]
    public void A_level_that_had_no_end_is_settled_by_the_next_start(bool cheers, bool closes, int highest, int lives)
    {
        using var left = new SavedGame();
        using (var road = new Road(Game.Folder))
        {
            road.UntilLevel(1);
            Assert.Equal(4, LifeStatusHelper.Instance.GetNumberOfLives());
            if (cheers) road.MeetGoals();
            road.Seconds(0.1f);
            Assert.Equal(0, LevelHelper.Instance.GetHighestLevelUserWon());
            foreach (var file in Directory.GetFiles(Game.Folder)) File.Copy(file, Path.Combine(left.Folder, Path.GetFileName(file)));
        }
        using (var road = new Road(closes ? Game.Folder : left.Folder))
        {
            if (cheers) road.UntilMap();
            else road.UntilLevel(1);
            Assert.Equal((highest, lives), (LevelHelper.Instance.GetHighestLevelUserWon(), LifeStatusHelper.Instance.GetNumberOfLives()));
        }
    }
}
