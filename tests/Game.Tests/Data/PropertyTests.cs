using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

public class PropertyTests : SavedGameTest
{
    [Fact]
    public void A_missing_key_is_stored_only_with_a_default()
    {
        Game.Play(() =>
        {
            Assert.Null(SimpleDbPropertyDao.Instance.FindValueByKey("k"));
            Assert.Equal("5", SimpleDbPropertyDao.Instance.FindValueByKey("k", "5"));
            Assert.Equal("5", SimpleDbPropertyDao.Instance.FindValueByKey("k", "7"));
            Assert.Equal(0, OnceDAO.Instance.FindValueByKey("k"));
            Assert.False(OnceDAO.Instance.KeyExists("k"));
            Assert.Equal(3, OnceDAO.Instance.FindValueByKey("k", 3));
        });
        Game.Play(() =>
        {
            Assert.Equal("5", SimpleDbPropertyDao.Instance.FindValueByKey("k"));
            Assert.Equal(3, OnceDAO.Instance.FindValueByKey("k"));
        });
    }

    [Fact]
    public void What_was_read_once_needs_no_file()
    {
        Game.Play(() => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("it's", "here"));
        Game.Play(() =>
        {
            var properties = SimpleDbPropertyDao.Instance;
            DatabaseManager.Instance.Close();
            File.Delete(Game.Database);
            Assert.Equal("here", properties.FindValueByKey("it's"));
            Assert.Null(properties.FindValueByKey("nothing"));
            Assert.False(File.Exists(Game.Database));
        });
    }

    [Fact]
    public void Writing_and_deleting_reach_the_file()
    {
        Game.Play(() =>
        {
            foreach (var key in new[] { "kept", "changed", "deleted" }) SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(key, "old");
        });
        Game.Play(() =>
        {
            SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("changed", "new");
            SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey("changed", "newer");
            SimpleDbPropertyDao.Instance.RemoveKey("deleted");
            Assert.Null(SimpleDbPropertyDao.Instance.FindValueByKey("deleted"));
        });
        Assert.Equal(["1 kept old", "2 changed newer"],
            Game.Play(_ => SimpleDbPropertyDao.Instance.FindAll().Select(p => $"{p.Id} {p.PKey} {p.PValue}").ToList()));
    }

    [Fact]
    public void Keys_are_removed_by_a_pattern_that_begins_them()
    {
        Game.Play(() =>
        {
            var flags = OnceDAO.Instance;
            foreach (var key in new[] { "social_team_1", "social-team-2", "Social_Team_3", "asocial_team_4", "social_tea" })
                flags.UpdateOrCreateValueByKey(key, 1);
            flags.RemoveAllStartingWith("social_team_");
            Assert.Equal(["asocial_team_4", "social_tea"], flags.FindAll().Select(flag => flag.PKey));
            Assert.False(flags.KeyExists("social_team_1"));
        });
    }

    [Fact]
    public void A_value_is_synced_until_it_changes_here()
    {
        Game.Play(() =>
        {
            var properties = SimpleSyncPropertiesDAO.Instance;
            Assert.True(properties.IsKeySynced("stage"));
            properties.UpdateOrCreateValueByKey("stage", "4:7", synced: false);
            Assert.False(properties.IsKeySynced("stage"));
            properties.UpdateOrCreateValueByKey("stage", "4:7", synced: true);
            Assert.True(properties.IsKeySynced("stage"));
        });
    }
}
