using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

public class RewardTests : WorldTest
{
    private static ChestHelper Chests => ChestHelper.Instance;

    [Theory]
    [InlineData(8, 0, 10, false)]
    [InlineData(9, 0, 10, true)]
    [InlineData(18, 10, 20, false)]
    [InlineData(19, 10, 20, true)]
    [InlineData(40, 25, 30, true)]
    public void A_level_chest_comes_every_ten_levels(int won, int openedAt, int next, bool ready)
    {
        if (openedAt > 0) Win(openedAt - 1);
        if (openedAt > 0) Chests.UpdateLevelLumoChestId();
        Win(won);
        Assert.Equal((next, ready), (Chests.GetNextLumoChestLevel(), Chests.UserHasLumoChest()));
        Assert.False(Chests.IsLumoChestSynced());
        Chests.SyncChestsFromBackend(null);
        Assert.Equal((true, openedAt), (Chests.IsLumoChestSynced(), Chests.GetCurrentLumoChestLevel()));
    }

    [Theory]
    [InlineData(8, "Rocket Bomb DiscoBall")]
    [InlineData(9, "Hammer Rocket Bomb DiscoBall")]
    [InlineData(12, "Hammer BoxingGlove Rocket Bomb DiscoBall")]
    [InlineData(16, "Hammer Anvil BoxingGlove Rocket Bomb DiscoBall")]
    [InlineData(19, "Hammer Anvil BoxingGlove Rocket Bomb DiscoBall Dice")]
    public void Better_boosters_lie_in_the_chests_of_higher_levels(int won, string boosters)
    {
        Win(won);
        var chests = Roll(Chests.GetLumoChestRewards);
        Assert.Equal(boosters, string.Join(' ', chests.SelectMany(static chest => chest.Select(static reward => reward.Item)).Distinct().Order().Skip(1)));
        Assert.Equal([10, 15, 20, 25, 30], Coins(chests));
        Assert.All(chests, chest => Assert.Equal(won < 9 ? 2 : 3, chest.Count));
    }

    [Theory]
    [InlineData(5, 5, 2, 0)]
    [InlineData(5, 2, 1, 3)]
    [InlineData(30, 4, 2, 0)]
    [InlineData(30, 0, 1, 5)]
    public void The_star_chest_fills_up_lives_that_run_short(int won, int lives, int boosters, int givenLives)
    {
        Win(won);
        InventoryHelper.Instance.SetItemAmount(InventoryItemType.Life, lives, notSynced: true, syncNow: false);
        var chests = Roll(Chests.GetStarChestRewards);
        Assert.Equal([10, 15, 20], Coins(chests));
        Assert.All(chests, chest =>
        {
            Assert.Equal(givenLives, chest.Find(static reward => reward.Item == InventoryItemType.Life).Amount);
            Assert.Equal(boosters, chest.Count(static reward => reward is { Item: not (InventoryItemType.Coins or InventoryItemType.Life), Amount: 1 }));
        });
    }

    [Fact]
    public void Without_a_rank_there_is_no_reward()
    {
        var rewards = RankRewards.Read("""{"rewards":[{"id":1,"amount":500},{"id":1,"amount":300,"rank":1}]}""")!;
        Assert.Equal((null, 300), (rewards.Of(0), rewards.Of(1)!.Amount));
    }

    [Fact]
    public void Seven_presents_follow_each_other_day_by_day_and_begin_anew()
    {
        var clock = (SteppedClock)World.Device;
        Win(7);
        List<string> presents = [];
        foreach (var days in new[] { 1, 1, 1, 5, 1, 1, 1, 1 })
        {
            Assert.True(SevenDaysBounts.IsAvailable);
            var day = SevenDaysBounts.Today;
            presents.Add($"{day} {string.Join(' ', SevenDaysBounts.Claim().Select(static present => $"{present.Item}{present.Amount}"))}");
            Assert.False(SevenDaysBounts.IsAvailable);
            clock.Pass(TimeSpan.FromDays(days));
        }
        Assert.Equal(["0 Rocket1", "1 Coins15", "2 Bomb1", "3 Hammer1", "4 Coins25", "5 BoxingGlove1", "6 Coins50 DiscoBall1 Dice1", "0 Rocket1"], presents);
        Assert.Equal((90, 2), (InventoryHelper.Instance.CachedCoin, InventoryHelper.Instance.GetItemAmount(InventoryItemType.Rocket)));
        // whatever the player's data say, there is one to take: without it nobody gets past the dialog
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("sevendaysbounts_dt", "some day");
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("sevendaysbounts_number", -3);
        Assert.True(SevenDaysBounts.IsAvailable);
        Assert.NotEmpty(SevenDaysBounts.Claim());
    }

    [Fact]
    public void The_team_chest_holds_eight_boosters()
    {
        Win(20);
        var chests = Roll(Chests.GetTeamChestRewards);
        Assert.Equal([200, 210, 220, 230, 240, 250], Coins(chests));
        Assert.Equal([3, 4], chests.Select(chest => chest[1].Amount).Distinct().Order());
        Assert.All(chests, chest => Assert.Equal(8, chest.Skip(1).Sum(static reward => reward.Amount)));
    }

    [Fact]
    public void Nine_cards_are_shuffled_and_the_picked_one_is_given()
    {
        var bonus = DailyBonusHelper.Instance;
        var first = bonus.GetDailyBonusRewards().ToList();
        var second = bonus.GetDailyBonusRewards();
        Assert.NotEqual(first, second);
        Assert.Equal(first.Order(), second.Order());
        Assert.Equal(9, second.Select(card => card.Item).Distinct().Count());
        foreach (var position in Enumerable.Range(0, 9))
        {
            var (item, amount) = bonus.PickDailyBonusReward(position);
            bonus.ClaimDailyBonusClicked(item, amount);
        }
        Assert.Equal((50, 50, 1), (InventoryHelper.Instance.CachedCoin, InventoryHelper.Instance.DelayedCoins,
            InventoryHelper.Instance.GetItemAmount(InventoryItemType.Rocket)));
        Assert.Equal([0, 1, 2, 3, 4], InboxDAO.Instance.GetAllEntries()!.Select(life => life.FromId));
    }

    [Fact]
    public void The_backend_hears_how_long_ago_a_card_was_picked()
    {
        var bonus = DailyBonusHelper.Instance;
        Assert.Equal(DoubleDate.ToUnixTime(Time.UtcNow), bonus.GetClaimDuration());
        bonus.WaitForClaim();
        ((SteppedClock)World.Device).Pass(TimeSpan.FromSeconds(90));
        Assert.Equal(90, bonus.GetClaimDuration());
    }

    private static List<List<(InventoryItemType Item, int Amount)>> Roll(Func<List<(InventoryItemType Item, int Amount)>> chest) =>
        [.. Enumerable.Range(0, 300).Select(_ => chest())];

    private static IEnumerable<int> Coins(List<List<(InventoryItemType Item, int Amount)>> chests) =>
        chests.Select(chest => chest.Find(static reward => reward.Item == InventoryItemType.Coins).Amount).Distinct().Order();

    private static void Win(int level) => LevelHelper.Instance.SaveOrUpdateLevel(level, 1, 1);
}
