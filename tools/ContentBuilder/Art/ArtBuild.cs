using Lumo.Engine;
using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Reads everything below the art folder and plans the textures for it.</summary>
public sealed class ArtBuild
{
    /// <summary>Below this, blocks show in dark skies.</summary>
    private const float FileQuality = 96;

    /// <summary>Folders that share textures, because they are on the screen together. All others share the last ones.</summary>
    private static readonly (string Texture, string[] Folders)[] Groups =
    [
        ("Board", ["Items", "Board", "Boosters", "Panel", "Effects"]),
        // the logo is the first thing to be seen, and a small texture is there at once
        ("Loading", ["Loading"]),
        ("Common", []),
    ];

    private readonly SharedArt _shared;
    private readonly PictureCutter _cutter;
    private readonly List<Job> _jobs = [];
    private readonly List<Picture> _pictures = [];

    private ArtBuild(SharedArt shared, ResultCache cache)
    {
        _shared = shared;
        _cutter = new PictureCutter(shared, cache);
    }

    public IReadOnlyCollection<Job> Jobs => _jobs;

    public IReadOnlyCollection<Picture> Pictures => _pictures;

    public static ArtBuild Plan(string artFolder, ResultCache cache)
    {
        var build = new ArtBuild(SharedArt.Load(artFolder), cache);
        var pictures = PictureSource.ReadAll(artFolder);
        foreach (var picture in pictures.Where(picture => picture.HasOwnFile))
            build.PlanFile(picture);
        var atlases = pictures.Where(picture => !picture.HasOwnFile)
            .ToLookup(picture => Array.Find(Groups, group => group.Folders.Contains(picture.Folder)).Texture ?? Groups[^1].Texture);
        foreach (var atlas in atlases)
            build.PlanAtlas(atlas.Key, [.. atlas]);
        return build;
    }

    private void PlanFile(PictureSource picture)
    {
        var document = PictureDocument.Write(picture, _shared);
        var file = $"art/{picture.Name}.webp";
        var size = PictureRenderer.PixelSize(picture, picture.Density);
        _pictures.Add(picture.Place(new Texture(file, size.Width, size.Height), SKRectI.Create(size), SKRectI.Create(size)));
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
        var cutouts = SideBySide.Map(pictures, _cutter.Cut);
        var pages = AtlasPacker.Pack([.. cutouts.Select(cutout => AtlasPage.BoxOf(cutout.Area.Size))]);
        foreach (var (number, page) in pages.Index())
        {
            var texture = new Texture($"art/{name}{number + 1}.png", page.Size.Width, page.Size.Height);
            _jobs.Add(new AtlasPage(texture.File!, page.Size, [.. page.Places.Select(place => (cutouts[place.Box], place.Place))]).Job);
            foreach (var (box, place) in page.Places)
            {
                var area = cutouts[box].Area;
                _pictures.Add(pictures[box].Place(texture, SKRectI.Create(place + new SKSizeI(AtlasPage.Gutter, AtlasPage.Gutter), area.Size), area));
            }
        }
    }
}
