using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

public class DatabaseTests : WorldTest
{
    private static DatabaseManager Database => DatabaseManager.Instance;

    [Fact]
    public void Values_come_back_as_they_went_in()
    {
        Database.ExecuteUpdate("CREATE TABLE things (a, b, c, d, e)");
        Database.ExecuteUpdate("INSERT INTO things VALUES (?1, ?2, ?3, ?4, ?5)", 4294967297, 1.5, "it's; DROP TABLE things", new byte[] { 0, 7 }, null);
        var row = Database.ExecuteQuery("SELECT * FROM things")![0];
        Assert.Equal([4294967297L, 1.5, "it's; DROP TABLE things", new byte[] { 0, 7 }, null, null],
            new[] { "a", "b", "c", "d", "e", "none" }.Select(column => row[column]));

        var nothing = Database.ExecuteQuery("SELECT a, b FROM things WHERE a=0")!;
        Assert.Equal(["a", "b"], nothing.Columns);
        Assert.Empty(nothing.Rows);
    }

    [Fact]
    public void A_refused_statement_says_why_and_does_no_harm()
    {
        Database.ExecuteUpdate("CREATE TABLE things (name UNIQUE)");
        Database.ExecuteUpdate("INSERT INTO things VALUES ('first')");
        var twice = Assert.Throws<SqliteException>(() => Database.ExecuteUpdate("INSERT INTO things VALUES ('first')"));
        Assert.Equal(2067, twice.ErrorCode);
        Assert.Equal("Could not execute SQL statement.(19) ErrorCode:2067(ErrorCode:2067)", twice.Message);
        var nonsense = Assert.Throws<SqliteException>(() => Database.ExecuteQuery("SELEC"));
        Assert.Equal("near \"SELEC\": syntax error FullQuery=|SELEC|(ErrorCode:1)", nonsense.Message);

        Database.ExecuteUpdate("INSERT INTO things VALUES ('second')");
        Step();
        Assert.Equal(2, Database.ExecuteQuery("SELECT * FROM things")!.Rows.Count);
    }

    [Fact]
    public void What_a_full_disk_took_back_is_stored_as_soon_as_there_is_room()
    {
        var properties = SimpleDbPropertyDao.Instance;
        Step();
        Database.ExecuteQuery("PRAGMA max_page_count=1");
        properties.UpdateOrCreateValueByKey("small", "1");
        Assert.Throws<SqliteException>(() => properties.UpdateOrCreateValueByKey("large", new string('x', 100_000)));
        Assert.Empty(Stored());

        Database.ExecuteQuery("PRAGMA max_page_count=1000");
        Step();
        Assert.Equal(["small"], Stored());

        static IEnumerable<string> Stored() =>
            Database.ExecuteQuery("SELECT pkey FROM simple_properties")!.Rows.Select(row => row.Text("pkey"));
    }
}
