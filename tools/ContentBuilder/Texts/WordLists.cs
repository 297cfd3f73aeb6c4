using System.Text;
using System.Text.Json;

namespace Lumo.ContentBuilder;

/// <summary>Hands lists of words on as they are, once it is sure that the game can read them.</summary>
public static class WordLists
{
    public static IEnumerable<Job> Jobs(string folder)
    {
        if (!Directory.Exists(folder)) yield break;
        foreach (var file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            var text = File.ReadAllText(file);
            try
            {
                JsonDocument.Parse(text).Dispose();
            }
            catch (JsonException fault)
            {
                throw new ContentFault(file, (int)(fault.LineNumber ?? 0) + 1, "not well-formed JSON: " + fault.Message);
            }
            yield return new Job($"language/{Path.GetFileName(file)}", text, () => Encoding.UTF8.GetBytes(text));
        }
    }
}
