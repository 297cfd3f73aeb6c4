using System.Globalization;

namespace Lumo.Levels;

/// <summary>
/// Reads a level as designers write it: one thing a line, then the board as it looks. See content/levels/README.md.
/// </summary>
public sealed class LevelSource
{
    /// <summary>So that a level can be looked at and played before it is tuned.</summary>
    private const int MovesOfDraft = 25;

    private readonly string _file;
    private readonly LevelMetaData _level = new() { MoveCount = MovesOfDraft };
    private readonly Dictionary<string, string> _shorthands = [];
    private readonly List<GoalMetaData> _countedGoals = [];
    private int _line;

    private LevelSource(string file) => _file = file;

    /// <param name="file">Named in faults.</param>
    /// <param name="number">Number of the level.</param>
    /// <param name="text">The source.</param>
    public static LevelMetaData Read(string file, int number, string text)
    {
        var source = new LevelSource(file);
        source.ReadAll(text);
        source._level.Name = $"{number}_{source._level.Name}";
        return source._level;
    }

    private void ReadAll(string text)
    {
        var inBoard = false;
        foreach (var raw in text.ReplaceLineEndings("\n").Split('\n'))
        {
            _line++;
            var words = raw.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            if (inBoard) ReadRow(words);
            else if (words is ["board"]) inBoard = true;
            else ReadLine(words[0], words[1..]);
        }
        if (_level.Height == 0) throw Fault("there is no board");
        if (_level.Stars.Count == 0) _level.Stars.AddRange([1, 2, 3]);
        foreach (var goal in _countedGoals) goal.Count = LevelReview.CountOf(_level, goal.Name!);
    }

    private void ReadLine(string topic, string[] words)
    {
        switch (topic)
        {
            case "name" when words.Length > 0: _level.Name = string.Join(' ', words); break;
            case "moves" when words.Length == 1: _level.MoveCount = Number(words[0]); break;
            case "stars" when words.Length == 3: _level.Stars.AddRange(words.Select(Number)); break;
            case "potions": _level.PotionColorData.AddRange(words.Select(Number)); break;
            case "goal" when words.Length == 2: ReadGoal(words[0] + "goal", words[1]); break;
            case "let" when words is [var name, "=", var tile]: _shorthands[name] = tile; break;
            case "group" when Array.IndexOf(words, ":") is > 0 and var colon: ReadGroup(words[..colon], words[(colon + 1)..]); break;
            default: throw Fault($"\"{topic} {string.Join(' ', words)}\" is not understood");
        }
    }

    /// <summary>A number, or "all" that stand on the board.</summary>
    private void ReadGoal(string name, string count)
    {
        var goal = new GoalMetaData { Name = name, Count = count == "all" ? 0 : Number(count) };
        _level.GoalList.Add(goal);
        if (count == "all") _countedGoals.Add(goal);
    }

    private void ReadGroup(string[] options, string[] choices)
    {
        var group = new GroupMetaData { Name = "group" + Number(options[0]), Ratio = 100 };
        foreach (var option in options[1..])
        {
            var (key, value) = Split(option, '=');
            switch (key)
            {
                case "fills": group.UseForDrop = 1; break;
                case "weight": group.Ratio = Number(value); break;
                case "turn": group.GeneratePerTurn = Number(value); break;
                case "interval": group.DropInterval = Number(value); break;
                case "columns": group.DropPosList.AddRange(value.Split(',').Select(Number)); break;
                case "barrel": group.BarrelWeights = value; break;
                case "when": group.Conditions.Add(ReadCondition(value)); break;
                default: throw Fault($"a group has no \"{key}\"");
            }
        }
        foreach (var choice in choices)
        {
            var (tile, weight) = Split(choice, '*');
            group.Items.Add(ReadTile(tile).TiledObject!);
            group.Items[^1].Ratio = weight.Length == 0 ? 1 : Number(weight);
        }
        _level.GroupList.Add(group);
    }

    private static MapFieldEntry ReadCondition(string text)
    {
        var comparison = text.IndexOfAny(['<', '>', '=', '!']);
        return comparison < 0 ? new MapFieldEntry { Key = text } : new MapFieldEntry { Key = "countof" + text[..comparison], Value = text[comparison..] };
    }

    /// <summary>A row of the board, or one of "=" that parts the board from what waits above it.</summary>
    private void ReadRow(string[] words)
    {
        if (_level.Height == 0) _level.Width = words.Length;
        if (words.Length != _level.Width) throw Fault($"the row has {words.Length} cells, the first one {_level.Width}");
        _level.Height++;
        _level.CellList.AddRange(words.Select(ReadTile));
    }

    /// <summary>A tile with what belongs to it: "yellow+bubble", "empty+wall:a+capacity:9".</summary>
    private CellMetaData ReadTile(string word)
    {
        var parts = _shorthands.GetValueOrDefault(word, word).Split('+');
        var tile = TiledEditorId.Seperator;
        if (parts[0] != "=" && !TileWords.TryRead(parts[0], out tile)) throw Fault($"nobody knows the tile \"{parts[0]}\"");
        var cell = new CellMetaData { TiledObject = new TiledObjectMetaData { Id = (int)tile } };
        foreach (var part in parts[1..])
        {
            var (key, value) = Split(part, ':');
            if (key == "bubble") cell.BubbleCount = 1;
            else if (key == "ivy") cell.CellItemId = (int)TiledEditorId.IvyItem;
            else cell.TiledObject.Properties.Add(new MapFieldEntry { Key = key, Value = value.Length == 0 ? "1" : value });
        }
        return cell;
    }

    private static (string Key, string Value) Split(string text, char at)
    {
        var place = text.IndexOf(at);
        return place < 0 ? (text, "") : (text[..place], text[(place + 1)..]);
    }

    private int Number(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, null, out var number) ? number : throw Fault($"\"{text}\" is no number");

    private LevelFault Fault(string what) => new(_file, what, _line);
}
