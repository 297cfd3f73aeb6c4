using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Reads everything below the art folder and plans the textures for it.</summary>
public sealed class ArtBuild
{
    private const float FileQuality = 90;

    /// <summary>Folders that share textures, because they are on the screen together. All others share the last ones.</summary>
    private static readonly (string Texture, string[] Folders)[] Groups =
    [
        ("Board", ["Items", "Board"]),
        ("Common", []),
    ];

    private readonly SharedArt _shared;
    private readonly ResultCache _cache;
    private readonly List<Job> _jobs = [];
    private readonly List<PlacedPicture> _pictures = [];
    private readonly Dictionary<string, SKSizeI> _textures = [];

    private ArtBuild(SharedArt shared, ResultCache cache)
    {
        _shared = shared;
        _cache = cache;
    }

    public IReadOnlyCollection<Job> Jobs => _jobs;

    /// <summary>The C# file through which the game reaches its pictures.</summary>
    public string Code => ArtCode.Write(_pictures, _textures);

    public static ArtBuild Plan(string artFolder, ResultCache cache)
    {
        var build = new ArtBuild(SharedArt.Load(artFolder), cache);
        var pictures = ReadPictures(artFolder);
        foreach (var picture in pictures.Where(picture => picture.HasOwnFile))
            build.PlanFile(picture);
        var atlases = pictures.Where(picture => !picture.HasOwnFile)
            .ToLookup(picture => Array.Find(Groups, group => group.Folders.Contains(picture.Folder)).Texture ?? Groups[^1].Texture);
        foreach (var atlas in atlases)
            build.PlanAtlas(atlas.Key, [.. atlas]);
        return build;
    }

    /// <summary>All pictures, in an order that does not depend on the machine.</summary>
    private static List<PictureSource> ReadPictures(string artFolder)
    {
        if (!Directory.Exists(artFolder)) return [];
        var files = Directory.GetDirectories(artFolder).Where(folder => !SharedArt.Folders.Contains(Path.GetFileName(folder)))
            .SelectMany(folder => Directory.GetFiles(folder, "*.svg")).Order(StringComparer.Ordinal).ToList();
        var pictures = SideBySide.Map(files, path => PictureSource.Of(ArtFile.Load(path)).ToList()).SelectMany(list => list).ToList();
        foreach (var twins in pictures.GroupBy(picture => picture.Name).Where(group => group.Count() > 1))
            throw new ContentFault(twins.Last().File.Path, twins.Last().Symbol,
                $"the picture {twins.Key} exists already in {Path.GetFileName(twins.First().File.Path)}");
        return pictures;
    }

    private void PlanFile(PictureSource picture)
    {
        var document = PictureDocument.Write(picture, _shared);
        var file = $"art/{picture.Name}.webp";
        var size = PictureRenderer.PixelSize(picture, picture.Density);
        _textures.Add(file, size);
        _pictures.Add(new PlacedPicture(picture, file, SKRectI.Create(size), SKRectI.Create(size)));
        _jobs.Add(new Job(file, $"webp {FileQuality} {PictureRenderer.Fingerprint(picture, document)}", () =>
        {
            using var drawing = PictureRenderer.Draw(picture, document, picture.Density);
            using var map = drawing.PeekPixels()!;
            using var webp = map.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, FileQuality));
            return webp!.ToArray();
        }));
    }

    private void PlanAtlas(string name, PictureSource[] pictures)
    {
        var cutouts = SideBySide.Map(pictures, Cut);
        var pages = AtlasPacker.Pack([.. cutouts.Select(cut => cut.Cutout.Area.Size + new SKSizeI(2 * AtlasPage.Gutter, 2 * AtlasPage.Gutter))]);
        for (var i = 0; i < pages.Count; i++)
        {
            var file = $"art/{name}{i + 1}.png";
            _textures.Add(file, pages[i].Size);
            _jobs.Add(new AtlasPage(file, pages[i].Size, [.. pages[i].Places.Select(place => (cutouts[place.Box].Cutout, place.Place, cutouts[place.Box].Fingerprint))]).Job);
            foreach (var (box, place) in pages[i].Places)
            {
                var area = cutouts[box].Cutout.Area;
                _pictures.Add(new PlacedPicture(pictures[box], file, SKRectI.Create(place + new SKSizeI(AtlasPage.Gutter, AtlasPage.Gutter), area.Size), area));
            }
        }
    }

    private (Cutout Cutout, string Fingerprint) Cut(PictureSource picture)
    {
        var document = PictureDocument.Write(picture, _shared);
        var fingerprint = PictureRenderer.Fingerprint(picture, document);
        return (Cutout.Unpack(_cache.GetOrMake(fingerprint, () =>
        {
            using var drawing = PictureRenderer.Draw(picture, document, picture.Density);
            return Cutout.From(drawing)?.Pack() ?? throw new ContentFault(picture.File.Path, picture.Symbol, $"the picture \"{picture.Id}\" shows nothing");
        })), fingerprint);
    }
}
