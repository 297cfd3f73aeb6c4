namespace Lumo.ContentBuilder.Tests;

public class BuildTests : Workshop
{
    private const string Red = """<symbol id="red" viewBox="0 0 9 9"><rect width="9" height="9" fill="#F00"/></symbol>""";
    private const string Blue = """<symbol id="blue" viewBox="0 0 9 9"><rect width="9" height="9" fill="#00F"/></symbol>""";

    [Fact]
    public void Only_what_changed_is_made_again_and_what_is_gone_is_removed()
    {
        Draw("items/red.svg", Red);
        Draw("ui/blue.svg", Blue);
        Draw("places/place.svg", Red.Replace("id=", "data-file=\"webp\" id="));
        Assert.Equal(4, Build().Count);
        Assert.Empty(Build());

        var code = File.GetLastWriteTimeUtc(At("artifacts/generated/Art.g.cs"));
        Draw("items/red.svg", Red.Replace("#F00", "#FF0"));
        Assert.Equal("art/Board1.png", Assert.Single(Build()));
        Assert.Equal(code, File.GetLastWriteTimeUtc(At("artifacts/generated/Art.g.cs")));

        File.Delete(At("artifacts/content/art/Board1.png"));
        Assert.Equal("art/Board1.png", Assert.Single(Build()));

        File.Delete(At("content/art/places/place.svg"));
        Assert.Empty(Build());
        Assert.False(File.Exists(At("artifacts/content/art/Places/Place.webp")));
        Assert.DoesNotContain("Places", File.ReadAllText(At("artifacts/generated/Art.g.cs")));
    }

    [Fact]
    public void After_a_failed_build_nothing_stale_remains()
    {
        void Prepare(string colour, string level)
        {
            Draw("items/red.svg", Red.Replace("#F00", colour));
            Write("content/effects/Glow.glsl", level);
        }

        Prepare("#F00", "// one");
        Build();
        var red = File.ReadAllBytes(At("artifacts/content/art/Board1.png"));
        Prepare("#0F0", "// two");
        File.Delete(At("artifacts/content/effects/Glow.glsl"));
        Directory.CreateDirectory(At("artifacts/content/effects/Glow.glsl"));
        Assert.ThrowsAny<Exception>(Build);

        Directory.Delete(At("artifacts/content/effects/Glow.glsl"));
        Prepare("#F00", "// one");
        Build();
        Assert.Equal(red, File.ReadAllBytes(At("artifacts/content/art/Board1.png")));
        Assert.Equal("// one", File.ReadAllText(At("artifacts/content/effects/Glow.glsl")));
    }

    [Fact]
    public void The_cache_saves_work_and_harms_nothing_when_it_is_damaged()
    {
        Draw("items/red.svg", Red);
        Build();
        var first = File.ReadAllBytes(At("artifacts/content/art/Board1.png"));
        foreach (var damage in new Action<string>[] { _ => { }, path => File.WriteAllBytes(path, []), path => File.WriteAllBytes(path, File.ReadAllBytes(path)[..^1]) })
        {
            Directory.Delete(At("artifacts"), recursive: true);
            foreach (var kept in Directory.GetFiles(At("cache"))) damage(kept);
            Build();
            Assert.Equal(first, File.ReadAllBytes(At("artifacts/content/art/Board1.png")));
        }

        Directory.Delete(At("cache"), recursive: true);
        Write("cache", "a file where the folder should be");
        Directory.Delete(At("artifacts"), recursive: true);
        Assert.NotEmpty(Build());
    }

    [Fact]
    public void The_cache_keeps_what_was_used_last()
    {
        var cache = new ResultCache(At("small"), mostBytes: 1000);
        for (var i = 0; i < 10; i++)
        {
            cache.GetOrMake($"result {i}", () => new byte[200]);
            File.SetLastWriteTimeUtc(At("small/" + ResultCache.Hash($"result {i}")), DateTime.UtcNow.AddMinutes(i - 10));
        }
        cache.Trim();
        cache.GetOrMake("result 9", () => throw new InvalidOperationException("It should have been kept."));
        Assert.InRange(Directory.GetFiles(At("small")).Length, 1, 4);
    }

    [Fact]
    public void Levels_are_packed_and_their_faults_named()
    {
        const string Head = "moves 5\nstars 1 2 3\ngoal bluecube 2\ngroup 1 fills : red blue green\nboard\n";
        Write("content/levels/0007.txt", Head + "1 b\n1 b");
        var packed = Assert.Single(Build(), output => output.EndsWith(".bin", StringComparison.Ordinal));
        var level = new LevelDataMetaSerializer().Read(File.ReadAllBytes(At("artifacts/content/" + packed)));
        Assert.Equal((5, 2, 2), (level?.MoveCount, level?.Width, level?.Height));

        Write("content/levels/0008.txt", Head + "1 quark");
        var fault = Assert.Throws<AggregateException>(Build).Flatten().InnerExceptions[0];
        Assert.Contains("0008.txt(6): error: nobody knows the tile \"quark\"", fault.Message);
    }

    [Fact]
    public void Builds_that_start_together_take_turns()
    {
        Draw("items/red.svg", Red);
        var made = new int[4];
        Parallel.For(0, made.Length, i => made[i] = Build().Count);
        Assert.Equal([0, 0, 0, 2], made.Order());
    }
}
