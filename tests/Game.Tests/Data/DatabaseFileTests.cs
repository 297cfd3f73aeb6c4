using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

public class DatabaseFileTests : SavedGameTest
{
    [Fact]
    public void The_seed_begins_a_game_and_never_replaces_one()
    {
        Game.Play(() => Write("first"));
        Assert.Empty(Game.Console);
        Assert.Equal([Game.Database], Directory.GetFiles(Game.Folder));
        Assert.Equal("first", Game.Play(_ => Read()));
    }

    [Fact]
    public void A_closed_database_opens_again_with_the_next_statement()
    {
        Game.Play(() =>
        {
            Write("before");
            DatabaseManager.Instance.Close();
            DatabaseManager.Instance.Close();
            Write("after");
        });
        Assert.Equal("after", Game.Play(_ => Read()));
    }

    [Theory]
    [InlineData("garbage", "can't be read as a database")]
    [InlineData("empty", "holds no data of this game")]
    [InlineData("cut off", "can't be read as a database")]
    [InlineData("of another program", "holds no data of this game")]
    public void A_useless_file_is_set_aside_and_the_game_starts(string how, string complaint)
    {
        Game.Play(() => Write("old"));
        Spoil(how);
        var spoilt = File.ReadAllBytes(Game.Database);

        Assert.Null(Game.Play(_ => Read()));
        Assert.Contains(complaint, Assert.Single(Game.Console));
        Assert.Contains("vevodivov.aside-1.db", Game.Console[0]);
        if (how is not ("empty" or "of another program")) Assert.Equal(spoilt, File.ReadAllBytes(Path.Combine(Game.Folder, "vevodivov.aside-1.db")));
        Game.Play(() => Write("new"));
        Assert.Equal("new", Game.Play(_ => Read()));
    }

    /// <summary>Also the first page, which says what is where.</summary>
    [Fact]
    public void A_damaged_page_costs_what_was_on_it_and_no_more()
    {
        const int PageSize = 4096, Levels = 600;
        Game.Play(() =>
        {
            InventoryHelper.Instance.SetInitialValues();
            for (var level = 1; level <= Levels; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, 1000 + level, 3);
            Write("old");
        });
        var whole = File.ReadAllBytes(Game.Database);
        var kept = new List<int>();
        for (var page = 0; page < whole.Length / PageSize; page++)
        {
            var damaged = whole.ToArray();
            damaged.AsSpan(page * PageSize, PageSize).Fill(0xAA);
            File.WriteAllBytes(Game.Database, damaged);
            kept.Add(Game.Play(_ =>
            {
                var count = new LevelDao().CountAll();
                Assert.Single(NoticeDialog.ForMap);
                return count;
            }));
            Assert.Contains("are taken over", Assert.Single(Game.Console), StringComparison.Ordinal);
            Assert.Equal(damaged, File.ReadAllBytes(Path.Combine(Game.Folder, $"vevodivov.aside-{page + 1}.db")));
        }
        Assert.True(kept.Count(count => count == Levels) >= 5 && kept.Count(count => count > Levels / 2) >= kept.Count - 1, string.Join(' ', kept));
    }

    /// <summary>The rows of a page that has lost a sector can follow each other in a circle.</summary>
    [Fact]
    public void A_damaged_sector_never_holds_up_the_start()
    {
        const int SectorSize = 512, Levels = 150;
        Game.Play(() =>
        {
            for (var level = 1; level <= Levels; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, 1000 + level, 3);
        });
        var whole = File.ReadAllBytes(Game.Database);
        for (var sector = 0; sector < whole.Length / SectorSize; sector++)
        {
            var damaged = whole.ToArray();
            damaged.AsSpan(sector * SectorSize, SectorSize).Clear();
            File.WriteAllBytes(Game.Database, damaged);
            Game.Play(() => new LevelDao().CountAll());
        }
    }

    /// <summary>The key is missing then, but its index still has it, and lets nobody write it anew.</summary>
    [Fact]
    public void A_wrong_letter_in_a_key_never_holds_up_the_game()
    {
        Game.Play(() => Write("old"));
        var damaged = File.ReadAllBytes(Game.Database);
        damaged[damaged.AsSpan().IndexOf("valueold"u8)]++;
        File.WriteAllBytes(Game.Database, damaged);
        Game.Play(() => Write("new"));
        Assert.Equal("new", Game.Play(_ => Read()));
    }

    /// <summary>SQLite's own check passes over it.</summary>
    [Fact]
    public void A_damaged_index_of_an_empty_table_never_holds_up_the_game()
    {
        const int PageSize = 4096, Table = 14, Index = 15;
        Game.Play(static () => DatabaseManager.Instance.Init());
        var damaged = File.ReadAllBytes(Game.Database);
        damaged.AsSpan(Table * PageSize, PageSize).CopyTo(damaged.AsSpan(Index * PageSize));
        File.WriteAllBytes(Game.Database, damaged);
        Game.Play(() => Write("new"));
        Assert.Equal("new", Game.Play(_ => Read()));
    }

    /// <summary>New rows count up from the highest number, so it would leave them none. Here it stands behind another damage.</summary>
    [Fact]
    public void A_row_with_an_impossible_number_costs_no_other()
    {
        const int PageSize = 4096, Damage = 18, Levels = 600;
        Game.Play(static () =>
        {
            for (var level = 1; level <= Levels; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, 1000 + level, 3);
        });
        using (var database = new SqliteDatabase(Game.Database)) database.ExecuteUpdate("UPDATE Levels SET id=?1 WHERE levelNo=?2", long.MaxValue - 1, Levels);
        var damaged = File.ReadAllBytes(Game.Database);
        damaged.AsSpan(Damage * PageSize, PageSize).Clear();
        File.WriteAllBytes(Game.Database, damaged);
        Game.Play(static () =>
        {
            for (var wins = 0; wins < 3; wins++) LevelHelper.Instance.SaveOrUpdateLevel(LevelHelper.Instance.NextLevel, 1000, 3);
        });
        Assert.Equal(Levels + 2, Game.Play(static _ => LevelHelper.Instance.GetHighestLevelUserWon()));
    }

    /// <summary>Its number is then higher than all that come after it, or the same as that of another row, of which one remains.</summary>
    [Theory]
    [InlineData(300, 0x40, 400)]
    [InlineData(272, 0x01, 399)]
    [InlineData(400, 0x02, 399)]
    public void A_single_wrong_bit_in_the_number_of_a_row_takes_no_others_along(int row, byte bit, int kept)
    {
        const int Levels = 400;
        Game.Play(static () =>
        {
            for (var level = 1; level <= Levels; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, 1000 + level, 3);
        });
        var damaged = File.ReadAllBytes(Game.Database);
        // the number in two bytes, and the length of the list of its columns
        damaged[damaged.AsSpan().IndexOf<byte>([(byte)(row >> 7 | 0x80), (byte)(row & 0x7F), 6])] ^= bit;
        File.WriteAllBytes(Game.Database, damaged);
        Assert.Equal((kept, Levels), Game.Play(static _ => (new LevelDao().CountAll(), LevelHelper.Instance.GetHighestLevelUserWon())));
    }

    [Fact]
    public void A_file_that_was_made_read_only_is_taken_over_whole()
    {
        Game.Play(() => Write("old"));
        File.SetAttributes(Game.Database, FileAttributes.ReadOnly);
        // nothing is lost, so there is nothing to tell the player
        Assert.Equal(("old", 0), Game.Play(_ => (Read(), NoticeDialog.ForMap.Count)));
        Assert.Contains("is read-only", Assert.Single(Game.Console), StringComparison.Ordinal);
        Game.Play(() => Write("new"));
        Assert.Equal("new", Game.Play(_ => Read()));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_runs_and_names_the_folder()
    {
        using var blocked = new SavedGame(Path.Combine(Game.Folder, "file", "folder"));
        File.WriteAllText(Path.Combine(Game.Folder, "file"), "");
        Assert.Equal("here", blocked.Play(world =>
        {
            Write("here");
            for (var i = 0; i < 5; i++)
            {
                world.Preferences.Set("any", i);
                world.Step();
            }
            return Read();
        }));
        Assert.All(blocked.Console, line => Assert.Contains(blocked.Folder, line));
        Assert.Equal(2, blocked.Console.Count);
    }

    /// <summary>Another program may hold the file for a moment.</summary>
    [Fact]
    public void Preferences_that_can_not_be_read_now_are_there_next_time()
    {
        Game.Play(static world => world.Preferences.Set("value", "old"));
        using (File.Open(Path.Combine(Game.Folder, "preferences.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Game.Play(static world => world.Preferences.Set("value", "lost"));
        Assert.Contains("preferences.json", Assert.Single(Game.Console), StringComparison.Ordinal);
        Assert.Equal("old", Game.Play(static world => world.Preferences.GetText("value")));
    }

    [Fact]
    public void A_second_game_on_the_same_folder_leaves_the_first_alone()
    {
        Game.Play(() =>
        {
            Write("first");
            using var second = new World(new WorldOptions { DataFolder = Game.Folder, Log = Game.Console.Add });
            using (second.Bind()) Write("second");
        });
        Assert.Equal("first", Game.Play(_ => Read()));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("no database at all")]
    public void Without_a_good_seed_nothing_is_kept_and_the_console_says_so(string? seed)
    {
        using var content = new SavedGame();
        if (seed != null) File.WriteAllText(content.Database, seed);
        Assert.Null(Game.Play(_ => DatabaseManager.Instance.ExecuteQuery("SELECT 1"), content: content.Folder));
        Assert.Contains("vevodivov.db", Assert.Single(Game.Console));
        Assert.Empty(Directory.GetFiles(Game.Folder));
    }

    [Fact]
    public void A_disk_that_fails_is_no_reason_to_begin_anew()
    {
        Game.Play(() => Write("old"));
        var blocked = Directory.CreateDirectory(Game.Database + "-wal");
        Game.Play(() => Write("lost"));
        Assert.Contains(Game.Folder, Assert.Single(Game.Console));
        blocked.Delete();
        Assert.Equal("old", Game.Play(_ => Read()));
    }

    /// <summary>What only the log of writes holds may not have reached the disk.</summary>
    [Fact]
    public void A_power_failure_takes_nothing_from_before_the_scene()
    {
        using var afterwards = new SavedGame();
        using (var world = new World(new WorldOptions { DataFolder = Game.Folder, Scenes = new Dictionary<string, Action> { ["Next"] = static () => { } } }))
        using (world.Bind())
        {
            Write("won");
            world.Scenes.Load("Next");
            world.Step();
            File.Copy(Game.Database, afterwards.Database);
        }
        Assert.Equal("won", afterwards.Play(_ => Read()));
    }

    private static void Write(string value) => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("value", value);

    private static string? Read() => SimpleDbPropertyDao.Instance.FindValueByKey("value");

    private void Spoil(string how)
    {
        var bytes = File.ReadAllBytes(Game.Database);
        switch (how)
        {
            case "garbage":
                File.WriteAllText(Game.Database, "This was a shopping list once, and it is long enough to look like a header.");
                break;
            case "empty":
                File.WriteAllBytes(Game.Database, []);
                break;
            case "cut off":
                File.WriteAllBytes(Game.Database, bytes[..(bytes.Length / 8)]);
                break;
            case "of another program":
                File.Delete(Game.Database);
                using (var other = new SqliteDatabase(Game.Database)) other.ExecuteUpdate("CREATE TABLE recipes (name TEXT)");
                break;
        }
    }
}
