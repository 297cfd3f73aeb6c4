using Lumo.Game.Data;

namespace Lumo.Game.Backend;

/// <summary>Knows whether the player has played another version before, and takes over what that one has kept in its own way.</summary>
public sealed class VersionUpgrade
{
    private const string KeyVersion = "Current_Version", KeyOldLives = "number_of_lifes";

    private static readonly WorldValue<VersionUpgrade> _instance = new(static () => new VersionUpgrade());

    private VersionUpgrade() { }

    public static VersionUpgrade Instance => _instance.Value;

    /// <summary>Nobody has played here before. True until the map opens.</summary>
    public bool IsNewInstall { get; set; }

    /// <summary>This is the first run of another version.</summary>
    public bool IsUpgraded { get; private set; }

    /// <summary>To be asked once, when the database is open.</summary>
    public void CheckVersionUpgrade()
    {
        var properties = SimpleDbPropertyDao.Instance;
        var before = (int)properties.FindNumberByKey(KeyVersion);
        // what goes wrong below is not tried again at every start
        properties.UpdateOrCreateValueByKey(KeyVersion, GameVersionManager.Version);
        IsNewInstall = before == 0;
        if (before == GameVersionManager.Version) return;
        IsUpgraded = before != 0;
        ProcessVersionChange(before, GameVersionManager.Version);
    }

    internal static void ProcessVersionChange(int before, int now)
    {
        LogManager.Debug(LogTags.VersionUpgrade, "OLD:{0} NEW:{1}", before, now);
        foreach (var (last, migrate) in (ReadOnlySpan<(int, Action)>)
                 [
                     (1431, MigrateLives), (1640, MigrateOldUsers), (2594, static () => DatabaseManager.Instance.ExecuteUpdate("DROP TABLE IF EXISTS TempInventory")),
                     (2800, InventoryHelper.Instance.RemovePiggyBankCoins), (now - 1, AbDataHelper.Instance.RemoveUnusedEntries),
                 ])
            if (before <= last && last < now)
                migrate();
    }

    private static void MigrateLives()
    {
        var properties = SimpleDbPropertyDao.Instance;
        if (properties.FindValueByKey(KeyOldLives) == null) return;
        LifeStatusHelper.Instance.IncreaseLife(syncNow: true, by: (int)Math.Clamp(properties.FindNumberByKey(KeyOldLives), 0, LifeStatusHelper.MaximumLifes));
        properties.RemoveKey(KeyOldLives);
    }

    /// <summary>What the chest of stars has explained was noted among the flags of a single player. The map keeps it under the same name elsewhere.</summary>
    private static void MigrateOldUsers()
    {
        foreach (var key in new[] { MapLessons.KeyStarChestStart, MapLessons.KeyStarChestOpen })
        {
            if (OnceDataHelper.Instance.IsCompleted(key)) MapLessons.Complete(key);
            OnceDataHelper.Instance.Remove(key);
        }
    }
}
