using System.Text;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Play;

/// <summary>
/// A game for people to read: what each move has changed in a line, and the board with its groups. Cubes show their
/// colour and how many of them touch: "r5" is a red one in a group of five, "r" is alone.
/// Other things show the colours that open them, where not all do: "COr" is a balloon for red. What no cube opens is in small letters.
/// A number behind a thing counts the hits that it still takes.
/// </summary>
internal sealed class BoardText(LevelGame game)
{
    private const int Width = 5;
    private const string Colors = "yrbgpo";

    private Dictionary<ItemType, int> _goals = GoalsOf(game);

    /// <summary>What has happened since the last call.</summary>
    public string Tell(string action, bool accepted)
    {
        var before = _goals;
        _goals = GoalsOf(game);
        var changes = _goals.Where(goal => before.GetValueOrDefault(goal.Key) != goal.Value).Select(goal => $"{goal.Key} {before.GetValueOrDefault(goal.Key)} -> {goal.Value}").ToList();
        var outcome = !accepted ? "NO MOVE" : changes.Count == 0 ? "no goal is nearer" : string.Join(", ", changes);
        return $"{action,-10} {outcome}{(game.State == GameState.Playing ? "" : $"   {game.State.ToString().ToUpperInvariant()}")}";
    }

    /// <summary>How the game stands.</summary>
    public string Draw()
    {
        var grid = game.Level.CurrentGrid;
        if (game.State == GameState.Won) return $"won with {game.Level.MovesLeft} moves left{(game.Finish() ? $" and {game.Score} points" : "")}";
        var text = new StringBuilder();
        text.AppendLine($"{game.Level.MovesLeft} moves left, {game.Score} points; {string.Join(", ", _goals.Where(static goal => goal.Value > 0).Select(static goal => $"{goal.Key} {goal.Value}"))}");
        for (var y = grid.Height - 1; y >= 0; y--)
        {
            text.Append($"{y} |");
            for (var x = 0; x < grid.Width; x++) text.Append(TextOf(grid[x, y]).PadRight(Width));
            text.AppendLine();
        }
        text.Append("   ").AppendJoin("", Enumerable.Range(0, grid.Width).Select(static x => x.ToString().PadRight(Width)));
        return text.ToString();
    }

    private static Dictionary<ItemType, int> GoalsOf(LevelGame game) => game.Level.Goals.ToDictionary(static goal => goal.Type, static goal => goal.Count);

    /// <summary>At most four signs: in brackets under a cover, with "o" in a bubble.</summary>
    private string TextOf(Cell cell)
    {
        if (!cell.Exists) return "";
        var text = cell is { HasItem: true, CurrentItem: { } item } ? TextOf(cell, item) : "_";
        if (cell.HasBubble) text = "o" + text;
        return cell.HasCellItem() ? $"({text[..Math.Min(2, text.Length)]})" : text;
    }

    private string TextOf(Cell cell, Item item)
    {
        if (item is SolidColorItem cube)
        {
            var size = cell.HasCellItem() ? 1 : cell.CurrentGrid.GetMatch(cell)!.Size;
            return Colors[(int)cube.GetMatchType()] + (size > 1 ? size.ToString() : "");
        }
        var opening = string.Concat(Colors.Where((_, color) => game.IsOpenedBy(item, (MatchType)color)));
        var name = item switch
        {
            VerticalRocketItem => "R|",
            HorizontalRocketItem => "R-",
            DiscoBallItem ball => "D" + Colors[(int)ball.EffectiveItemType],
            _ when opening.Length is 1 or 2 => item.GetItemType().ToString()[..2].ToUpperInvariant() + opening,
            _ when opening.Length == 0 => item.GetItemType().ToString()[..3].ToLowerInvariant(),
            _ => item.GetItemType().ToString()[..3].ToUpperInvariant(),
        };
        return LevelGame.HitsLeftOf(item) is > 1 and var hits ? name + hits : name;
    }
}
