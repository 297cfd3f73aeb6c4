using System.Text.Json;

namespace Lumo.Tables;

/// <summary>Reads what designers have written, and says where it can't be read.</summary>
internal static class JsonFile
{
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true };

    /// <exception cref="TableFault">It is no such file.</exception>
    public static T Read<T>(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, Format) ?? throw new TableFault(0, "it is empty");
        }
        catch (JsonException fault)
        {
            throw new TableFault(0, $"line {fault.LineNumber + 1} can't be read: {fault.Message}");
        }
    }

    /// <summary>What is in a file that this game was built with. When it can't be read, the game goes on with something else in its place.</summary>
    public static T Load<T>(string name, Func<string, T> parse, T without)
    {
        try
        {
            return parse(World.Current.Files.ReadText(UDataManager.PathOf(name)));
        }
        catch (Exception e) when (e is TableFault or ContentException)
        {
            World.Current.Report(new InvalidDataException($"The game goes on without {name}.", e));
            return without;
        }
    }
}
