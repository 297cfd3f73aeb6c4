using System.Text.Encodings.Web;
using System.Text.Json;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Play;

/// <summary>One line of JSON that tells how a game stands.</summary>
internal static class Report
{
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Write(string after, bool accepted, LevelGame game)
    {
        var level = game.Level;
        return JsonSerializer.Serialize(new
        {
            after,
            accepted,
            state = game.State.ToString().ToLowerInvariant(),
            moves = level.MovesLeft,
            score = game.Score,
            goals = level.Goals.ToDictionary(static goal => goal.Type.ToString(), static goal => goal.Count),
            busy = game.Busy,
            frames = game.Frames,
            board = BoardOf(level.CurrentGrid),
        }, Plain);
    }

    private static IEnumerable<string[]> BoardOf(HalyardGrid grid) => Enumerable.Range(0, grid.Height)
        .Select(row => Enumerable.Range(0, grid.Width).Select(x => TextOf(grid[x, grid.Height - 1 - row])).ToArray());

    private static string TextOf(Cell cell)
    {
        if (!cell.Exists) return "";
        var text = "-";
        if (cell is { HasItem: true, CurrentItem: { } item })
            text = LevelGame.HitsLeftOf(item) is > 1 and var hits ? $"{item.GetItemType()}:{hits}" : $"{item.GetItemType()}";
        if (cell.HasBubble) text += "+Bubble";
        if (cell.CellItem is { } cover) text += "+" + cover.GetItemType();
        return text;
    }
}
