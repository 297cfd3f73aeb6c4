using System.Text;
using System.Xml.Linq;

namespace Lumo.ContentBuilder;

/// <summary>Hands the effects of pictures on as they are: the graphics card of the player turns them into programs.</summary>
public sealed class EffectFiles(string folder)
{
    private readonly string[] _files = Directory.Exists(folder) ? [.. Directory.GetFiles(folder, "*.glsl").Order(StringComparer.Ordinal)] : [];

    public IEnumerable<Job> Jobs => _files.Select(static file =>
    {
        var text = File.ReadAllText(file);
        return new Job($"effects/{Path.GetFileName(file)}", text, () => Encoding.UTF8.GetBytes(text));
    });

    /// <summary>The C# file that names every effect; what an effect does is the first line of its file.</summary>
    public string Code
    {
        get
        {
            var code = GeneratedCode.Begin("Effects", "The name of every effect in content/effects. Its numbers stand in its file.");
            foreach (var file in _files)
            {
                var name = Path.GetFileNameWithoutExtension(file);
                var summary = new XText(File.ReadLines(file).First().TrimStart('/', ' '));
                code.Append($"    /// <summary>{summary}</summary>\n    public const string {name} = \"{name}\";\n");
            }
            return code.Append("}\n").ToString();
        }
    }
}
