/*
 * Packs and unpacks real files in a temporary folder of its own to check SimpleZip, whose methods
 * return 0 for success and another number for failure. Beyond the round trip, the tests look at
 * what is left on disk after a failure. Pack builds the archives that Compress would not make, and
 * Dispose removes the folder with all that is in it.
 */
using System.IO.Compression;

namespace Lumo.Game.Tests.Core;

public sealed class SimpleZipTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("lumo-").FullName;

    [Fact]
    public void What_is_packed_comes_out_again()
    {
        foreach (var name in (string[])["a.log", "b.log", "c.log"]) File.WriteAllText(At(name), name);
        File.WriteAllText(At("all.zip"), "an older archive");
        Assert.Equal(0, SimpleZip.Compress(At("all.zip"), At("a.log"), At("b.log"), At("c.log")));
        Assert.Equal(0, SimpleZip.Decompress(At("all.zip"), At("out")));
        Assert.Equal(["a.log", "b.log", "c.log"], Directory.GetFiles(At("out")).Select(File.ReadAllText).Order());

        // A failed Compress must keep the older archive: it still unpacks to three files.
        Assert.NotEqual(0, SimpleZip.Compress(At("all.zip"), At("a.log"), At("gone.log")));
        Assert.Equal(0, SimpleZip.Decompress(At("all.zip"), At("again")));
        Assert.Equal(3, Directory.GetFiles(At("again")).Length);

        // A leftover work folder must not mix its z.log into the result, which would then hold
        // four files.
        Directory.CreateDirectory(At("late.unpacked"));
        File.WriteAllText(At("late.unpacked/z.log"), "of an unpacking that was killed");
        Assert.Equal(0, SimpleZip.Decompress(At("all.zip"), At("late")));
        Assert.Equal(3, Directory.GetFiles(At("late")).Length);
    }

    /// <summary>
    /// The path of "levels-too" begins with that of "levels", so comparing beginnings without a
    /// closing separator would let it through.
    /// </summary>
    [Theory]
    [InlineData("../out.txt")]
    [InlineData("levels/../../out.txt")]
    [InlineData("..\\out.txt")]
    [InlineData("/tmp/lumo-out.txt")]
    [InlineData("../levels-too/out.txt")]
    [InlineData("no\0name.txt")]
    public void An_archive_that_leads_outside_is_refused_whole(string path)
    {
        // The good entry comes first, so unpacking entry by entry without undoing it would leave
        // 1.bin behind.
        Pack(("1.bin", "good"), (path, "bad"));
        Directory.CreateDirectory(At("levels"));
        Assert.NotEqual(0, SimpleZip.Decompress(At("made.zip"), At("levels")));
        Assert.Equal([At("levels"), At("made.zip")], Directory.GetFileSystemEntries(_folder, "*", SearchOption.AllDirectories).Order());
        Assert.False(File.Exists("/tmp/lumo-out.txt"));
    }

    [Fact]
    public void A_damaged_archive_leaves_nothing_behind()
    {
        Pack(("1.bin", "good"), ("folder/2.bin", "as good"));
        var bytes = File.ReadAllBytes(At("made.zip"));
        // The last local header belongs to the second entry. Changing its first byte leaves the
        // first entry and the directory at the end intact, so the fault shows only midway.
        var second = bytes.AsSpan().LastIndexOf("PK\x3\x4"u8);
        bytes[second]++;
        File.WriteAllBytes(At("made.zip"), bytes);
        Assert.NotEqual(0, SimpleZip.Decompress(At("made.zip"), At("levels")));
        // Forty bytes cut off the directory at the end, without which the archive cannot be
        // opened.
        File.WriteAllBytes(At("made.zip"), bytes[..40]);
        Assert.NotEqual(0, SimpleZip.Decompress(At("made.zip"), At("levels")));
        Assert.Equal([At("made.zip")], Directory.GetFileSystemEntries(_folder));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private string At(string name) => Path.Combine(_folder, name);

    private void Pack(params (string Path, string Text)[] entries)
    {
        using var archive = ZipFile.Open(At("made.zip"), ZipArchiveMode.Create);
        foreach (var (path, text) in entries)
        {
            // An archive being created allows one open entry at a time, so each writer is closed
            // before the next.
            using var writer = new StreamWriter(archive.CreateEntry(path, CompressionLevel.NoCompression).Open());
            writer.Write(text);
        }
    }
}
