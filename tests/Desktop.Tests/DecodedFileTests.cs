namespace Lumo.Desktop.Tests;

public sealed class DecodedFileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("lumo-").FullName;

    [Fact]
    public void A_missing_or_damaged_picture_is_named()
    {
        var whole = File.ReadAllBytes(Directory.GetFiles(ContentFolder.Find(), "*.webp", SearchOption.AllDirectories)[0]);
        File.WriteAllBytes(Path.Combine(_folder, "cut.webp"), whole[..(whole.Length / 2)]);
        File.WriteAllText(Path.Combine(_folder, "text.png"), "no picture");
        foreach (var file in new[] { "cut.webp", "text.png", "missing.png" })
            Assert.Contains($"\"{file}\"", Assert.Throws<ContentException>(() => new DecodedFile(new GameFiles(_folder), file)).Message);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
