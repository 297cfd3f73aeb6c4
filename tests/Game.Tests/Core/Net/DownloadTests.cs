using System.Net.Sockets;
using Lumo.Game.Data;
using Lumo.Game.Tests.Data;

namespace Lumo.Game.Tests.Core.Net;

public sealed class DownloadTests : SavedGameTest
{
    private readonly byte[] _content = new byte[1_000_000];
    private readonly LocalServer _server;

    /// <summary>Bytes after which the server breaks each connection.</summary>
    private int _cutAfter = int.MaxValue;

    private bool _knowsRanges = true;

    /// <summary>Closed, it holds all files back.</summary>
    private readonly ManualResetEventSlim _gate = new(true);

    public DownloadTests()
    {
        new Random(1).NextBytes(_content);
        _server = new LocalServer(Serve);
    }

    [Fact]
    public void A_file_arrives_whole_and_is_not_fetched_twice() => Game.Play(world =>
    {
        var downloads = DownloadManager.Instance;
        Assert.True(Start());
        Assert.True(Start());
        Wait(world);
        Assert.False(Start());
        Assert.Equal(["HEAD", "GET"], _server.Calls.Select(static call => call.Line.Split(' ')[0]));
        Assert.Equal("bytes=0-1000000", _server.Calls[1].Headers["Range"]);
        AssertWhole();

        _content[0]++;
        Assert.True(Start(version: "2"));
        Wait(world);
        AssertWhole();
        downloads.DeleteFile("film");
        Assert.Null(downloads.GetPath("film"));
        Assert.Empty(Directory.GetFiles(Path.Combine(Game.Folder, "CSDownloads")));
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Broken_connections_cost_time_but_no_byte(bool knowsRanges) => Game.Play(world =>
    {
        _knowsRanges = knowsRanges;
        _cutAfter = 300_000;
        for (var tries = 0; tries < 3; tries++)
        {
            Start();
            Wait(world);
            Assert.False(DownloadManager.Instance.HasDownloaded("film"));
        }
        if (knowsRanges) Assert.Equal("bytes=600000-1000000", _server.Calls[^1].Headers["Range"]);
        _cutAfter = int.MaxValue;
        Start();
        Wait(world);
        AssertWhole();
    });

    /// <summary>The file and the note about it are written one after the other; the program can end in between.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    [InlineData(-5000)]
    [InlineData(-400_000)]
    public void A_killed_program_goes_on_where_it_was(int fileAheadOfNote)
    {
        _cutAfter = 400_000;
        Game.Play(world =>
        {
            Start();
            Wait(world);
        });
        using (var file = File.OpenWrite(Path.Combine(Game.Folder, "CSDownloads", "film.temp"))) file.SetLength(file.Length + fileAheadOfNote);
        _cutAfter = int.MaxValue;
        Game.Play(world =>
        {
            Start();
            Wait(world);
            Assert.Equal($"bytes={400_000 + Math.Min(0, fileAheadOfNote)}-1000000", _server.Calls[^1].Headers["Range"]);
            AssertWhole();
        });
    }

    [Fact]
    public void All_bytes_without_the_final_note_are_a_whole_file() => Game.Play(world =>
    {
        var table = DownloadMetaDataDao.Instance;
        Start();
        Wait(world);
        var known = table.FindByPurpose("film")!;
        known.Status = DownloadStatus.Downloading;
        table.UpdateEntity(known);
        var folder = Path.Combine(Game.Folder, "CSDownloads");
        File.Move(Path.Combine(folder, "film"), Path.Combine(folder, "film.temp"));
        Start();
        Assert.Equal(2, _server.Calls.Length);
        AssertWhole();
    });

    /// <summary>As on a full disk. Who waits for the file would wait for ever.</summary>
    [Theory]
    [InlineData("film")]
    [InlineData("film.temp")]
    public void A_file_that_can_not_be_written_ends_its_download_until_it_can(string blocked) => Game.Play(world =>
    {
        var path = Path.Combine(Game.Folder, "CSDownloads", blocked);
        _cutAfter = 400_000;
        Start();
        Wait(world);
        _cutAfter = int.MaxValue;
        File.Delete(path);
        Directory.CreateDirectory(Path.Combine(path, "full"));
        Start();
        Wait(world);
        Assert.False(DownloadManager.Instance.HasDownloaded("film"));
        Directory.Delete(path, recursive: true);
        Start();
        Wait(world);
        AssertWhole();
    });

    [Fact]
    public void A_newer_wish_replaces_a_running_download_and_an_abort_ends_it() => Game.Play(world =>
    {
        Start();
        Assert.True(Start(version: "2"));
        Wait(world);
        Assert.Equal("2", DownloadMetaDataDao.Instance.FindByPurpose("film")!.Version);

        _gate.Reset();
        Start(version: "3");
        DownloadManager.Instance.AbortAll("FB_");
        world.Step();
        DownloadManager.Instance.AbortAll("fil");
        _gate.Set();
        Wait(world);
        Assert.False(DownloadManager.Instance.HasDownloaded("film"));
        foreach (var outside in (string[])["../film", "a/b", "a\\b", "..", ""]) Assert.False(DownloadManager.Instance.StartOrResumeDownload(outside, _server.Address, "1"));
    });

    public override void Dispose()
    {
        _gate.Set();
        _server.Dispose();
        base.Dispose();
    }

    private void Serve(LocalServer.Call call, NetworkStream to)
    {
        var from = _knowsRanges && call.Headers.TryGetValue("Range", out var range) ? int.Parse(range.Split('=', '-')[1]) : 0;
        if (!call.IsHead) _gate.Wait();
        var rest = call.IsHead ? [] : _content.AsSpan(from);
        LocalServer.Reply(to, from > 0 ? "206 Partial" : "200 OK", rest[..Math.Min(rest.Length, _cutAfter)], _content.Length - from);
    }

    private bool Start(string version = "1") => DownloadManager.Instance.StartOrResumeDownload("film", _server.Address, version);

    private static void Wait(World world) => NetTest.StepUntil(world, static () => DownloadManager.Instance.DownloadsInProgress.Count == 0);

    private void AssertWhole() => Assert.Equal(_content, File.ReadAllBytes(DownloadManager.Instance.GetPath("film")!));
}
