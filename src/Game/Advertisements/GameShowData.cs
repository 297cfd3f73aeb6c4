using System.Text.Json;

namespace Lumo.Game.Advertisements;

/// <summary>Another game that somebody would like to tell of.</summary>
/// <param name="Icon">Address of its picture.</param>
/// <param name="Img">Address of a larger picture.</param>
/// <param name="Banner">Address of a broad one.</param>
/// <param name="IsHorizontal">The pictures lie.</param>
/// <param name="ClickEvt">Leads to it from a place in this game.</param>
public sealed record GameShowData(
    int Id, string Title, string Icon, string Description, string DownloadUrl, string Img, string Banner, bool IsHorizontal, string PackageName, Action<int> ClickEvt)
{
    /// <param name="data">As the provider writes them. What can't be read is passed over.</param>
    /// <param name="clicked">Told of a game, and of the place where the player has chosen it.</param>
    public static IReadOnlyList<GameShowData> Parse(string data, Action<int, int> clicked)
    {
        try
        {
            return [.. JsonElement.Parse(data).Items().Select(one => Read(one, clicked)).OfType<GameShowData>()];
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return [];
        }
    }

    private static GameShowData? Read(JsonElement game, Action<int, int> clicked)
    {
        return int.TryParse(Text("id"), out var id)
            ? new(id, Text("title"), Text("icon"), Text("description"), Text("download_link"), Text("img"), Text("banner"), Text("screen") == "1", Text("url_scheme"), place => clicked(id, place))
            : null;

        string Text(string key) => game.Get(key).ToString();
    }
}
