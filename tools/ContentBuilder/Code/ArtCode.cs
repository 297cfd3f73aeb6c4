using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Lumo.ContentBuilder;

/// <summary>Writes the C# file that names every picture, so that a missing one fails to compile.</summary>
public static class ArtCode
{
    public static string Write(IEnumerable<PlacedPicture> pictures, IReadOnlyDictionary<string, SKSizeI> textures)
    {
        var sorted = pictures.OrderBy(placed => placed.Picture.Name, StringComparer.Ordinal).ToList();
        var textureNames = textures.Keys.Order(StringComparer.Ordinal).Select((file, i) => (file, Name: $"T{i}")).ToDictionary(pair => pair.file, pair => pair.Name);
        var code = GeneratedCode.Begin("Art", "Every picture below content/art.");
        foreach (var folder in sorted.GroupBy(placed => placed.Picture.Folder))
        {
            code.Append($"    public static class {folder.Key}\n    {{\n");
            foreach (var placed in folder)
                code.Append($"        public static readonly Picture {placed.Picture.Member} = new() {{ {Properties(placed, textureNames[placed.Texture])} }};\n");
            code.Append("    }\n\n");
        }

        code.AppendByName("Picture", sorted.Select(placed => (placed.Picture.Name, placed.Picture.Name.Replace('/', '.'))));
        code.Append("\n    private static class Textures\n    {\n");
        foreach (var (file, name) in textureNames)
            code.Append($"        public static readonly Texture {name} = new(\"{file}\", {textures[file].Width}, {textures[file].Height});\n");
        return code.Append("    }\n}\n").ToString();
    }

    private static string Properties(PlacedPicture placed, string texture)
    {
        var (picture, source) = (placed.Picture, placed.Source);
        var slice = placed.Slice;
        var text = $"Name = \"{picture.Name}\", Texture = Textures.{texture}, Source = new({source.Left}, {source.Top}, {source.Width}, {source.Height}), "
            + $"Bounds = {Area(placed.Bounds, picture)}, Frame = {Area(picture.Frame, picture)}";
        return slice == SKRect.Empty ? text : $"{text}, Slice = {Numbers(picture.Unit, slice.Left, slice.Top, slice.Right, slice.Bottom)}";
    }

    /// <summary>An area in SVG units as the game measures it: in world units around the pivot, y upwards.</summary>
    private static string Area(SKRect area, PictureSource picture) =>
        Numbers(picture.Unit, area.Left - picture.Pivot.X, picture.Pivot.Y - area.Bottom, area.Width, area.Height);

    private static string Numbers(float unit, params ReadOnlySpan<float> lengths)
    {
        var code = new StringBuilder("new(");
        foreach (var length in lengths)
            code.Append(CultureInfo.InvariantCulture, $"{(code[^1] == '(' ? "" : ", ")}{MathF.Round(length / unit, 5)}f");
        return code.Append(')').ToString();
    }
}
