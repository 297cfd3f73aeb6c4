using System.IO.Compression;
using System.Net.Sockets;
using System.Text;
using Lumo.Game.Backend;
using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Reports;
using Lumo.Game.Start;
using Lumo.Game.Tests.Core.Net;
using Lumo.Game.Tests.Data;
using Lumo.Game.Tests.Reports;

namespace Lumo.Game.Tests.Backend;

/// <summary>Games of a player who takes part in tests.</summary>
public sealed class VariantTests : SavedGameTest
{
    private readonly LocalServer _server;

    /// <summary>What the service says, and the files of the variants by their names.</summary>
    private string _tests = "";

    private readonly Dictionary<string, byte[]> _files = [];

    public VariantTests() => _server = new LocalServer(Serve);

    /// <summary>The whole way, from the start of the program to the map.</summary>
    [Fact]
    public void A_start_brings_levels_once_and_the_map_what_has_waited()
    {
        _tests = $"{Test("level", "levels.zip")}, {Test(" Social ", "social", ("process_at_level", "12"))}";
        _files["levels.zip"] = Pack(("0007.txt", Level("variant")));
        _files["social"] = "social_tutorial:1"u8.ToArray();
        File.WriteAllText(Path.Combine(Game.Folder, "services.json"), $$"""{ "variants": "{{_server.Address}}", "variantsKey": "a key" }""");
        Game.Play(() => BeginAt(level: 9));

        Assert.Equal(("1_variant", false), Start());
        Assert.Contains("api_key%22%3A%22a%20key%22%2C%22uid%22%3A%221234", _server.Calls[0].Line);
        Game.Play(() => LevelHelper.Instance.SaveOrUpdateLevel(12, 1, 1));
        Assert.Equal(("1_variant", true), Start());
        Assert.Equal(1, _server.Calls.Count(static call => call.Line.Contains("levels.zip")));

        (string?, bool) Start()
        {
            using var world = new World(new WorldOptions { DataFolder = Game.Folder, Scenes = GameScenes.All, Log = _ => { } });
            using var _ = world.Bind();
            // a busy machine is no fault of the service
            HttpConnections.Instance.TimeoutFactor = 20;
            world.Scenes.Load(GameScenes.First);
            NetTest.StepUntil(world, () => world.Scenes.Current == "NewMapScene" && HttpConnections.Instance.Open == 0 && LevelVariants.LevelABHash != null);
            return (LevelVariants.Read(7).Name, AbDataHelper.Instance.IsSocialTutorialABAvailable());
        }
    }

    [Theory]
    [InlineData("level", "< 10", true)]
    [InlineData("level", "9", true)]
    [InlineData("level", ">9", false)]
    [InlineData("level", "<=10", false)]
    [InlineData("version", "=3257", true)]
    [InlineData("facebook_connect", "=1", false)]
    [InlineData("facebook_connect", "<1", true)]
    [InlineData("platform", "iOS,Android", true)]
    [InlineData("platform", "ios, android", false)]
    [InlineData("weather", "fine", false)]
    [InlineData("process_at_level", "0", true)]
    [InlineData("process_at_level", "many", true)]
    [InlineData("process_at_level", "10", false)]
    [InlineData("process_at_level", "11", false)]
    public void Conditions_choose_the_players(string name, string value, bool isMet)
    {
        _tests = Test("social", "social", ("level", ">0"), (name, value));
        _files["social"] = "social_tutorial:1"u8.ToArray();
        Game.Play(world =>
        {
            var heard = new Heard();
            EventSender.Listener = heard;
            BeginAt(level: 9);
            Fetch(world);
            Assert.Equal(isMet ? ["ABTestEnter: level 10, a test, 2"] : [], heard.Lines);
            Assert.Equal(isMet, AbDataHelper.Instance.IsSocialTutorialABAvailable());
            // only a level that is still far away is waited for
            Assert.Equal(value == "11", AbDataHelper.Instance.ReadValue(AbDataHelper.KeyWaitingABList) != null);
        });
    }

    [Theory]
    [InlineData("level_move", "LEVEL_MOVE:5,3", "KeyAB_LevelMove=5,3", 1)]
    [InlineData("level_move", "level_move", "KeyAB_LevelMove=", 2)]
    [InlineData("level_move", "other:5,3", "KeyAB_LevelMove=", 1)]
    [InlineData("ego", "Free:1\nMoves:3:4\nInterval:15\nOther:2", "KeyAB_FreeEgo=1 KeyAB_MoveCount= KeyAB_FreeEgo_Interval=15", 1)]
    [InlineData("ego", "free:1", "KeyAB_FreeEgo=", 1)]
    [InlineData("ego", null, "KeyAB_FreeEgo=", 2)]
    [InlineData("piggy_bank", "bundle:1", "KeyAB_Bundle=", 0)]
    public void A_file_sets_values_and_comes_again_only_when_it_was_of_no_use(string type, string? file, string values, int downloads)
    {
        _tests = Test(type, "values");
        if (file != null) _files["values"] = Encoding.UTF8.GetBytes(file);
        Game.Play(world =>
        {
            BeginAt(level: 9);
            Fetch(world);
            Fetch(world);
            foreach (var value in values.Split(' ')) Assert.Equal(value.Split('=')[1], AbDataHelper.Instance.ReadValue(value.Split('=')[0]) ?? "");
        });
        Assert.Equal(downloads, _server.Calls.Count(static call => call.Line.Contains("/values ")));
    }

    [Fact]
    public void A_set_of_levels_is_taken_whole_or_not_at_all()
    {
        _tests = Test("level", "old.zip");
        _files["old.zip"] = Pack(("0001.txt", Level("old")), ("0002.txt", Level("old")));
        Game.Play(world =>
        {
            BeginAt(level: 9);
            Fetch(world);
            Assert.Equal("1_old", LevelVariants.Read(1).Name);

            _tests = Test("level", "new.zip");
            foreach (var useless in (byte[][])[[], [1, 2, 3], Pack(), Pack(("readme.txt", [])), Pack(("0001.txt", Level("new")), ("0003.txt", [9, 9, 9, 9])),
                Pack(("0001.txt", Level("new")), ("../0001.txt", Level("new"))), Pack(("0001.txt", new LevelDataMetaSerializer().Write(new LevelMetaData())))])
            {
                _files["new.zip"] = useless;
                Fetch(world);
                Assert.Equal(("1_old", "1_old"), (LevelVariants.Read(1).Name, LevelVariants.Read(2).Name));
                Assert.Single(Directory.GetFileSystemEntries(Game.Folder, "ablevels*"));
            }
            _files["new.zip"] = Pack(("0001.txt", Level("new")));
            Fetch(world);
            Assert.Equal(("1_new", "2_Lift-off"), (LevelVariants.Read(1).Name, LevelVariants.Read(2).Name));
        });
    }

    [Theory]
    [InlineData("", "a key", 1234)]
    [InlineData("here", "", 1234)]
    [InlineData("here", "a key", 0)]
    public void Nobody_is_asked_without_an_address_a_key_and_an_account(string address, string key, int userId) => Game.Play(world =>
    {
        UserIdHelper.Instance.UserId = userId;
        ServiceAddresses.Current = new ServiceAddresses { Variants = address.Length == 0 ? "" : _server.Address, VariantsKey = key };
        KovoAB.FetchABTests();
        Assert.Equal(0, HttpConnections.Instance.Open);
    });

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    private static void BeginAt(int level)
    {
        UserIdHelper.Instance.UserId = 1234;
        UserIdHelper.Instance.WriteToDb();
        LevelHelper.Instance.SaveOrUpdateLevel(level, 1, 1);
    }

    private void Fetch(World world)
    {
        ServiceAddresses.Current = new ServiceAddresses { Variants = _server.Address, VariantsKey = "a key" };
        // a busy machine takes its time
        HttpConnections.Instance.TimeoutFactor = 10;
        KovoAB.FetchABTests();
        NetTest.StepUntil(world, static () => HttpConnections.Instance.Open == 0 && !VariantProcessor.IsUnpacking);
    }

    private string Test(string type, string file, params (string Name, string Value)[] conditions)
    {
        var list = conditions.Select(static one => $$"""{ "condition_id": 1, "condition_name": "{{one.Name}}", "condition_value": "{{one.Value}}" }""");
        return $$"""
            {
              "abtest_id": 5, "abtest_name": "a test", "screens": null, "conditions": {{(conditions.Length == 0 ? "null" : $"[{string.Join(", ", list)}]")}},
              "test_types": ["{{type}}"], "variant": { "variant_id": 2, "file_url": "{{_server.Address}}{{file}}", "hash": null }
            }
            """;
    }

    private static byte[] Level(string name) => new LevelDataMetaSerializer().Write(LevelSource.Read("test", 1, $"""
        name {name}
        moves 9
        stars 1 2 3
        goal redcube 4
        group 1 fills : yellow
        board
        r r r r
        """));

    private static byte[] Pack(params (string Name, byte[] Content)[] files)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
            foreach (var (name, content) in files)
                using (var entry = archive.CreateEntry(name).Open())
                    entry.Write(content);
        return packed.ToArray();
    }

    private void Serve(LocalServer.Call call, NetworkStream to)
    {
        var path = call.Line.Split(' ')[1].TrimStart('/');
        if (path.StartsWith("api/v1/?")) LocalServer.Reply(to, "200 OK", Encoding.UTF8.GetBytes($$"""{ "jsonrpc": "2.0", "id": "mcc2", "result": [{{_tests}}] }"""));
        else if (_files.TryGetValue(path, out var file)) LocalServer.Reply(to, "200 OK", file);
        else LocalServer.Reply(to, "404 Not Found");
    }
}
