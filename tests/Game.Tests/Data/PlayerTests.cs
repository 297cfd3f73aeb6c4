using System.Text;
using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Store;
using Lumo.Game.Tries;

namespace Lumo.Game.Tests.Data;

/// <summary>Who the player is, what they have chosen, and what happens when another one takes over.</summary>
public class PlayerTests : SavedGameTest
{
    [Fact]
    public void The_identity_lasts_and_its_tokens_lie_nowhere_in_the_clear()
    {
        var device = Game.Play(_ =>
        {
            var user = UserIdHelper.Instance;
            (user.UserId, user.Token, user.FacebookId, user.FacebookToken) = (4294967297, "secret-token", "fb", "secret-fb");
            user.WriteToDb();
            user.SaveCurrentUserIdAndToken();
            user.UpdateUserTeam(9, "It's us", 12);
            return user.DeviceId;
        });
        Assert.Matches("^[A-Za-z0-9_-]{22}$", device);
        Assert.Equal(device, ShortGuid.Parse(device).ToString());
        foreach (var file in Directory.GetFiles(Game.Folder)) Assert.DoesNotContain("secret", Encoding.Latin1.GetString(File.ReadAllBytes(file)));

        Game.Play(() =>
        {
            var user = UserIdHelper.Instance;
            Assert.Equal((device, 4294967297, "secret-token", "secret-fb"), (user.DeviceId, user.UserId, user.Token, user.FacebookToken));
            Assert.Equal((9, "It's us", 12, 4294967297, "secret-token"), (user.TeamId, user.TeamName, user.TeamMemberCount, user.OldUserId, user.OldUserToken));
            SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("UserToken", "from an old version");
            SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("UserId", "nonsense");
        });
        Assert.Equal((0, "from an old version"), Game.Play(_ => (UserIdHelper.Instance.UserId, UserIdHelper.Instance.Token)));

        File.Delete(Path.Combine(Game.Folder, "vevodivov.key"));
        Assert.Null(Game.Play(_ => UserIdHelper.Instance.OldUserToken));
        Assert.Contains("sign in again", Game.Console[0]);
    }

    [Fact]
    public void A_new_language_lasts_from_the_frame_in_which_it_was_chosen() => Game.Play(world =>
    {
        Localization.ChangeLanguage(ELanguageID.CHINESE_SIMPLIFIED);
        world.Step();
        using var next = new World(new WorldOptions { DataFolder = Game.Folder, Log = static _ => { } });
        using (next.Bind()) Assert.Equal("好的", Localization.Get(Term.OK));
    });

    [Fact]
    public void Settings_begin_as_they_should_and_last()
    {
        Game.Play(() =>
        {
            var settings = UserSettings.Instance;
            settings.CountStart();
            Assert.Equal((1, false, false, true), (settings.PlayCount, settings.IsMusicEnabled(), settings.IsFxEnabled(), settings.IsChatEnabled()));
            settings.SetMusicEnabled(true);
            settings.SetChatEnabled(false);
            settings.SetLanguage("zh-Hans");
        });
        Game.Play(() =>
        {
            var settings = UserSettings.Instance;
            settings.CountStart();
            Assert.Equal((2, true, false, false), (settings.PlayCount, settings.IsMusicEnabled(), settings.IsFxEnabled(), settings.IsChatEnabled()));
            Assert.Equal("zh-Hans", settings.GetLanguage());
            // the first start has ended before it came to the sounds
            settings.SetMusicEnabled(false);
            settings.SwitchOnAtFirst();
            Assert.Equal((false, true), (settings.IsMusicEnabled(), settings.IsFxEnabled()));
        });
    }

    [Theory]
    [InlineData("fr-CA", "fr")]
    [InlineData("pt", "pt-BR")]
    [InlineData("zh-Hans", "en")]
    [InlineData("frr", "en")]
    public void The_devices_language_counts_until_the_player_chooses(string device, string code)
    {
        using var world = new World(new WorldOptions { Language = device });
        using var _ = world.Bind();
        Assert.Equal(code, UserSettings.Instance.GetLanguage());
    }

    [Fact]
    public void Another_player_finds_nothing_of_the_first_who_finds_the_inbox_again()
    {
        Game.Play(() =>
        {
            UserIdHelper.Instance.UserId = 5;
            UserIdHelper.Instance.WriteToDb();
            InventoryHelper.Instance.SetInitialValues();
            LevelHelper.Instance.SaveOrUpdateLevel(30, 1, 1);
            InboxDAO.Instance.AddEntry("Mirelle", "1", 2, 0);
            InboxDAO.Instance.AddEntry("Pip", "1", 3, 1);
            FastPropertiesHelper.Instance.SyncId = 8;
            FastPropertiesHelper.Instance.IsInSocialTeam = true;
            OnceDataHelper.Instance.CompleteKey(OnceDataHelper.KeyTutorial10);
            OnceDataHelper.Instance.PermanentCompleteKey("seen");
            UserSettings.Instance.SetMusicEnabled(true);
            LifeStatusHelper.Instance.AddUnlimitedLife(1);
            LevelTry.Begin();
        });
        Game.Play(() =>
        {
            // nothing of it has been used in this run
            var device = UserIdHelper.Instance.DeviceId;
            // but something waits to be shown
            LifeHackHelper.Hacked(true);
            ChestHelper.Instance.StarCollectCount = 3;
            StorePurchase.Late.Add((InventoryItemType.Coins, 200));
            ResetManager.ResetAll();
            Assert.Equal((false, 0, 0), (LifeHackHelper.IsHacked, ChestHelper.Instance.StarCollectCount, StorePurchase.Late.Count));
            Assert.Equal((0, 0, 0), (InventoryHelper.Instance.CachedCoin, LevelHelper.Instance.GetHighestLevelUserWon(), InboxDAO.Instance.GetCount()));
            Assert.Equal((0, false), (LifeStatusHelper.Instance.GetUnlimitedLifeTime(), LevelTry.IsOpen));
            Assert.Equal((0, false), (FastPropertiesHelper.Instance.SyncId, FastPropertiesHelper.Instance.IsInSocialTeam));
            Assert.Equal((false, true, true), (OnceDataHelper.Instance.IsCompleted(OnceDataHelper.KeyTutorial10),
                OnceDataHelper.Instance.IsPermanentCompleted("seen"), UserSettings.Instance.IsMusicEnabled()));
            Assert.NotEqual(device, UserIdHelper.Instance.DeviceId);

            InboxDAO.Instance.LoadFromFile("5");
            Assert.Equal(["Mirelle 2 0", "Pip 3 1"], InboxDAO.Instance.GetAllEntries()!.Select(life => $"{life.From} {life.FromId} {life.Type}"));
            // who has taken them doesn't find them again
            InboxDAO.Instance.Reset();
            InboxDAO.Instance.LoadFromFile("5");
            Assert.Equal(0, InboxDAO.Instance.GetCount());
            File.WriteAllText(Path.Combine(Game.Folder, "5.dat"), "damaged");
            InboxDAO.Instance.LoadFromFile("5");
            InboxDAO.Instance.SaveToFile("5");
            Assert.False(File.Exists(Path.Combine(Game.Folder, "5.dat")));

            ResetManager.WipeAll();
            Assert.False(OnceDataHelper.Instance.IsPermanentCompleted("seen"));
        });
    }

    /// <summary>Its key lies beside it, and the backend goes on taking it.</summary>
    [Fact]
    public void A_player_who_leaves_leaves_no_token_in_the_file()
    {
        Game.Play(static () =>
        {
            var user = UserIdHelper.Instance;
            (user.UserId, user.Token, user.FacebookToken) = (5, "a token of the usual length", "another one of that length");
            user.WriteToDb();
        });
        Game.Play(ResetManager.ResetAll);
        Assert.DoesNotContain("sealed:", Encoding.Latin1.GetString(File.ReadAllBytes(Path.Combine(Game.Folder, DatabaseManager.DbName))));
    }

    /// <summary>The backend would take the next run for another device, and bring back what it knows in place of what was won since.</summary>
    [Fact]
    public void A_device_on_which_all_was_wiped_keeps_the_name_that_it_logs_in_with()
    {
        var device = Game.Play(static _ =>
        {
            ResetManager.WipeAll();
            UserIdHelper.Instance.UserId = 6;
            UserIdHelper.Instance.WriteToDb();
            return UserIdHelper.Instance.DeviceId;
        });
        Assert.Equal((6, device), Game.Play(static _ => (UserIdHelper.Instance.UserId, UserIdHelper.Instance.DeviceId)));
    }

    [Fact]
    public void Running_time_is_summed_over_all_runs()
    {
        Game.Play(() =>
        {
            RunningTime.Mark();
            ((SteppedClock)World.Current.Device).Pass(TimeSpan.FromSeconds(100));
            RunningTime.Save();
        });
        var begun = Game.Play(_ => RunningTime.SinceMark - Time.Running);
        Assert.Equal("100", begun.ToString("0"));
    }
}
