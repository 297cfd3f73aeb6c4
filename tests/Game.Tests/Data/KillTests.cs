using System.Collections.Concurrent;
using System.Diagnostics;
using Lumo.DataCrasher;
using Lumo.Game.Data;

namespace Lumo.Game.Tests.Data;

/// <summary>The game is killed while it writes, many times, at any moment.</summary>
public class KillTests
{
    private const int Kills = 120;

    [Fact]
    public void Every_frame_that_ended_is_there_and_none_by_half()
    {
        var frames = new ConcurrentBag<int>();
        Parallel.For(0, Kills, new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed =>
        {
            using var game = new SavedGame();
            var ended = PlayUntilKilled(game.Folder, seed);
            var (last, data) = game.Play(_ => (BusyPlayer.LastFrame, Dump()));
            Assert.Empty(game.Console);
            Assert.InRange(last, ended, ended + 1);
            Assert.Equal(Replay(seed, last), data);
            frames.Add(last);
        });
        // most were killed in the midst of it
        Assert.True(frames.Count(frame => frame > 1) > Kills / 2, string.Join(' ', frames));
    }

    /// <returns>Number of the last frame that the program said had ended.</returns>
    private static int PlayUntilKilled(string folder, int seed)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(BusyPlayer).Assembly.Location, folder, $"{seed}"]) { RedirectStandardOutput = true };
        using var program = Process.Start(start)!;
        var patience = new Random(seed);
        // after some frames, however slow the machine is; some die while they start
        var output = "";
        for (var frames = patience.Next(8); frames > 0; frames--) output += program.StandardOutput.ReadLine() + "\n";
        Thread.Sleep(patience.Next(40));
        program.Kill();
        output += program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        return output.Split('\n') is [.., var lastWhole, _] ? int.Parse(lastWhole) : 0;
    }

    /// <summary>What the data must be after so many frames.</summary>
    private static string Replay(int seed, int frames)
    {
        using var world = new World(new WorldOptions { Seed = (ulong)seed });
        using var _ = world.Bind();
        while (BusyPlayer.LastFrame < frames) BusyPlayer.PlayFrame(world);
        return Dump();
    }

    private static string Dump()
    {
        // no two installations have the same name
        var rows = from table in Query("SELECT name FROM sqlite_master WHERE type='table' AND name NOT LIKE 'sqlite_%' ORDER BY name")
                   from row in Query($"SELECT * FROM {table["name"]} ORDER BY id")
                   where row.Text("pkey") != "KeyDeviceId"
                   select $"{table["name"]} {row}";
        return string.Join('\n', rows);

        static List<DataRow> Query(string sql) => DatabaseManager.Instance.ExecuteQuery(sql)!.Rows;
    }
}
