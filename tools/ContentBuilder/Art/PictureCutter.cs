namespace Lumo.ContentBuilder;

/// <summary>Draws pictures and cuts off their empty margins, or takes what is left of them from the cache.</summary>
public sealed class PictureCutter(SharedArt shared, ResultCache cache)
{
    public Cutout Cut(PictureSource picture)
    {
        var document = PictureDocument.Write(picture, shared);
        return Cutout.Unpack(cache.GetOrMake(PictureRenderer.Fingerprint(picture, document), () =>
        {
            using var drawing = PictureRenderer.Draw(picture, document, picture.Density);
            return Cutout.From(drawing)?.Pack() ?? throw new ContentFault(picture.File.Path, picture.Symbol, $"the picture \"{picture.Id}\" shows nothing");
        }));
    }
}
