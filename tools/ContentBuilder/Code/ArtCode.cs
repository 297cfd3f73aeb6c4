using System.Globalization;
using System.Text;
using Lumo.Engine;

namespace Lumo.ContentBuilder;

/// <summary>Writes the C# file that names every picture, so that a missing one fails to compile.</summary>
public static class ArtCode
{
    public static string Write(IEnumerable<Picture> pictures)
    {
        var sorted = pictures.OrderBy(picture => picture.Name, StringComparer.Ordinal).ToList();
        var textures = sorted.Select(picture => picture.Texture).Distinct().OrderBy(texture => texture.File, StringComparer.Ordinal).ToList();
        var code = GeneratedCode.Begin("Art", "Every picture below content/art.");
        foreach (var folder in sorted.GroupBy(picture => picture.Name.Split('/')[0]))
        {
            code.Append($"    public static class {folder.Key}\n    {{\n");
            foreach (var picture in folder)
                code.Append($"        public static readonly Picture {picture.Name.Split('/')[1]} = new() {{ {Properties(picture, textures.IndexOf(picture.Texture))} }};\n");
            code.Append("    }\n\n");
        }

        code.AppendByName("Picture", sorted.Select(picture => (picture.Name, picture.Name.Replace('/', '.'))));
        code.Append("\n    private static class Textures\n    {\n");
        foreach (var (number, texture) in textures.Index())
            code.Append($"        public static readonly Texture T{number} = new(\"{texture.File}\", {texture.Width}, {texture.Height});\n");
        return code.Append("    }\n}\n").ToString();
    }

    private static string Properties(Picture picture, int texture) =>
        $"Name = \"{picture.Name}\", Texture = Textures.T{texture}, Source = {Write(picture.Source)}, Bounds = {Write(picture.Bounds)}, Frame = {Write(picture.Frame)}"
        + (picture.Slice == default ? "" : $", Slice = {Write(picture.Slice)}");

    private static string Write(Area area) => Write(area.X, area.Y, area.Width, area.Height);

    private static string Write(Edges edges) => Write(edges.Left, edges.Top, edges.Right, edges.Bottom);

    private static string Write(float a, float b, float c, float d) =>
        string.Create(CultureInfo.InvariantCulture, $"new({MathF.Round(a, 5)}f, {MathF.Round(b, 5)}f, {MathF.Round(c, 5)}f, {MathF.Round(d, 5)}f)");
}
