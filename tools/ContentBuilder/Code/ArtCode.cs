/*
 * Turns the placed pictures into the source text of a class with one nested class per folder and
 * one field per picture. The public Write sorts pictures and textures, emits the folders, then a
 * lookup by name, the Cut helper and last the numbered textures. A picture field reaches its
 * texture only through that number, so both must come from the same sorted list.
 */
using System.Text;
using Lumo.Engine;

namespace Lumo.ContentBuilder;

/// <summary>Writes the C# file that names every picture, so that a missing one fails to compile.</summary>
public static class ArtCode
{
    /// <summary>Plain numbers in one call: with hundreds of pictures this halves the time that their first use takes.</summary>
    private const string CutMethod = """

            private static Picture Cut(string name, Texture texture, float x, float y, float width, float height,
                float boundsX, float boundsY, float boundsWidth, float boundsHeight, float frameX, float frameY, float frameWidth, float frameHeight,
                float left = 0, float top = 0, float right = 0, float bottom = 0) => new()
            {
                Name = name,
                Texture = texture,
                Source = new(x, y, width, height),
                Bounds = new(boundsX, boundsY, boundsWidth, boundsHeight),
                Frame = new(frameX, frameY, frameWidth, frameHeight),
                Slice = new(left, top, right, bottom),
            };


        """;

    public static string Write(IEnumerable<Picture> pictures)
    {
        // Ordinal order keeps the generated text independent of the input's order and the
        // machine's culture.
        var sorted = pictures.OrderBy(picture => picture.Name, StringComparer.Ordinal).ToList();
        // A texture's position here becomes its field: with files "a" and "b", the pictures on "b"
        // name Textures.T1.
        var textures = sorted.Select(picture => picture.Texture).Distinct().OrderBy(texture => texture.File, StringComparer.Ordinal).ToList();
        var code = GeneratedCode.Begin("Art", "Every picture below content/art.");
        foreach (var folder in sorted.GroupBy(picture => picture.Name.Split('/')[0]))
        {
            code.Append($"    public static class {folder.Key}\n    {{\n");
            // The name must be "Folder/Member": "Items/Crate3" becomes the field Crate3 in the
            // class Items.
            foreach (var picture in folder)
                code.Append($"        public static readonly Picture {picture.Name.Split('/')[1]} = Cut({Arguments(picture, textures.IndexOf(picture.Texture))});\n");
            code.Append("    }\n\n");
        }

        code.AppendByName("Picture", sorted.Select(picture => (picture.Name, picture.Name.Replace('/', '.'))));
        code.Append(CutMethod).Append("    private static class Textures\n    {\n");
        foreach (var (number, texture) in textures.Index())
            code.Append($"        public static readonly Texture T{number} = new(\"{texture.File}\", {texture.Width}, {texture.Height});\n");
        return code.Append("    }\n}\n").ToString();
    }

    /// <summary>
    /// The order must match Cut's parameters; a default slice is left out, and Cut's optional zeros
    /// stand in.
    /// </summary>
    private static string Arguments(Picture picture, int texture) => string.Join(", ",
        [$"\"{picture.Name}\"", $"Textures.T{texture}", Write(picture.Source), Write(picture.Bounds), Write(picture.Frame), .. picture.Slice == default ? [] : new[] { Write(picture.Slice) }]);

    private static string Write(Area area) => Write(area.X, area.Y, area.Width, area.Height);

    private static string Write(Edges edges) => Write(edges.Left, edges.Top, edges.Right, edges.Bottom);

    /// <summary>
    /// Joins the lengths as float literals, rounded to five decimals: 0.1234567 is written as
    /// 0.12346f.
    /// </summary>
    private static string Write(params ReadOnlySpan<float> lengths)
    {
        var code = new StringBuilder();
        foreach (var length in lengths)
            code.Append($"{(code.Length == 0 ? "" : ", ")}{MathF.Round(length, 5)}f");
        return code.ToString();
    }
}
