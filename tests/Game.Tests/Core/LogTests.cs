using System.IO.Compression;
using Lumo.Game.Tests.Core.Net;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Core;

public sealed class LogTests : SavedGameTest
{
    private string LogFile => Path.Combine(Game.Folder, "kovo.log");

    [Fact]
    public void Off_it_writes_and_costs_nothing() => Game.Play(() =>
    {
        var answers = new List<(bool, string?)>();
        LogManager.CompressAsync((done, path) => answers.Add((done, path)));
        Assert.Equal([(false, null)], answers);
        LogManager.Debug(LogTags.Cell, "{0} {1}", "warm", "up");
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) LogManager.Debug(LogTags.Cell, "{0} {1} {2}", "some", "thing", null);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // what is wrong is said all the same
        Assert.Empty(Game.Console);
        LogManager.Warning(LogTags.Cell, "{0} is {1}", "this", "odd");
        LogManager.Error(LogTags.Cell, "and this is worse");
        LogManager.Warning(LogTags.Cell, "{0} is {1}", "this", "odd");
        Assert.Equal(["Warning | Cell:this is odd", "Error | Cell:and this is worse"], Game.Console);
        Assert.Empty(Directory.GetFiles(Game.Folder, "kovo*"));
    });

    [Fact]
    public void Lines_say_when_how_serious_who_and_what()
    {
        Game.Play(() =>
        {
            LogManager.Enabled = true;
            LogManager.Debug(LogTags.Cell, "plain {braces}");
            LogManager.Warning(LogTags.Level, "{0} of {1}", 3, "five");
            LogManager.Error(LogTags.Level, "{0} {cut", 3, "five");
            LogManager.Debug(LogTags.Level, new string('x', 7501));
            LogManager.Quit();
        });
        var lines = File.ReadAllLines(LogFile);
        Assert.Equal(9, lines.Length);
        Assert.Equal("15-01-2026 | 12:00:00.000 | Log | Cell:plain {braces}", lines[5]);
        Assert.Equal(
            ["Warning | Level:3 of five", "Error | Level:{0} {cut [3, five]", "Log | Level:" + new string('x', 7500)],
            lines[6..].Select(static line => line[28..]));
    }

    [Fact]
    public void A_full_file_is_set_aside_and_both_go_into_the_archive()
    {
        File.WriteAllText(LogFile, new string('x', 2 * 1024 * 1024) + "\n");
        using var server = new LocalServer((_, to) => LocalServer.Reply(to, "200 OK"));
        Game.Play(world =>
        {
            LogManager.Enabled = true;
            bool? packed = null;
            var path = "";
            LogManager.SetAutoSaveInterval(1);
            LogManager.Debug(LogTags.Cell, "first of the new file");
            NetTest.StepUntil(world, () => Directory.Exists(Path.Combine(Game.Folder, "temp")) && new FileInfo(LogFile) is { Exists: true, Length: > 100 and < 2000 });
            LogManager.CompressAsync((done, where) => (packed, path) = (done, where!));
            NetTest.StepUntil(world, () => packed != null);
            Assert.True(packed);
            using (var archive = ZipFile.OpenRead(path))
                Assert.Equal(["kovo-archived.log", "kovo-logged.log"], archive.Entries.Select(static entry => entry.Name).Order());

            (bool Done, string Name)? sent = null;
            Routine.InWorld(new LogUploader(server.Address).Upload(path, "77", (done, name) => sent = (done, name)));
            NetTest.StepUntil(world, () => sent != null);
            Assert.True(sent!.Value.Done);
            Assert.Matches($"(?s)name=filename.*{sent.Value.Name}.*name=crmId.*77.*name=log; filename=kovo.zip.*PK", server.Calls[0].Text);

            LogManager.Reset();
            Assert.False(LogManager.Enabled || File.Exists(LogFile));
        });
    }
}
