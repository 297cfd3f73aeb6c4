using BenchmarkDotNet.Attributes;
using Lumo.Game.Data;

namespace Lumo.Benchmarks;

/// <summary>What the player's data costs: reading what is known, storing a win, and starting with a long-played game.</summary>
[MemoryDiagnoser]
public class DataBenchmarks
{
    private readonly string _folder = Directory.CreateTempSubdirectory("lumo-").FullName;
    private World _world = null!;
    private World.Binding _binding;
    private int _score;

    [GlobalSetup]
    public void Play()
    {
        _world = Open();
        _binding = _world.Bind();
        for (var level = 1; level <= 500; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, level, 3);
        for (var key = 0; key < 300; key++) SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey($"key{key}", "value");
        ReadStartValues();
        _world.Step();
    }

    [GlobalCleanup]
    public void End()
    {
        _world.Dispose();
        _binding.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark]
    public int ReadBalance() => InventoryHelper.Instance.GetItemAmount(InventoryItemType.Coins);

    [Benchmark]
    public string? ReadProperty() => SimpleDbPropertyDao.Instance.FindValueByKey("key7");

    [Benchmark]
    public void EmptyFrame() => _world.Step();

    [Benchmark]
    public void FrameWithLevelWin()
    {
        LevelHelper.Instance.SaveOrUpdateLevel(500, ++_score + 1000, 3);
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Stars, 3, syncNow: true);
        InventoryHelper.Instance.AddItemAmount(InventoryItemType.Coins, 10, syncNow: true);
        LifeStatusHelper.Instance.IncreaseLife(syncNow: false);
        ChampionsLeagueHelper.Instance.IncreaseLevelIndex(3);
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("CrownRush0", $"{_score}:3");
        OnceDataHelper.Instance.IncreaseKey("wins");
        _world.Step();
    }

    /// <summary>A folder of its own, since only one game may have it open.</summary>
    [Benchmark]
    public long OpenAndReadStartValues()
    {
        _world.Dispose();
        using (_world = Open())
        using (_world.Bind())
            return ReadStartValues();
    }

    private World Open() => new(new WorldOptions { DataFolder = _folder });

    private static long ReadStartValues()
    {
        InventoryHelper.Instance.SetInitialValues();
        return InventoryHelper.Instance.CachedCoin
            + LifeStatusHelper.Instance.CurrentLifeData().LivesCount
            + LifeStatusHelper.Instance.GetUnlimitedLifeTime()
            + LevelHelper.Instance.GetHighestLevelUserWon()
            + UserSettings.Instance.GetLanguage().Length
            + UserIdHelper.Instance.UserId
            + FastPropertiesHelper.Instance.SyncId
            + ChampionsLeagueHelper.Instance.LevelNo
            + ChestHelper.Instance.GetNextLumoChestLevel()
            + (DailyBonusHelper.Instance.IsDailyBonusAvailable() ? 1 : 0)
            + (EventDataHelper.Instance.GetAllEligibleEvents()?.Count ?? 0);
    }
}
