using System.Text.RegularExpressions;

namespace Lumo.LevelWorkshop.Play;

/// <summary>
/// Paints the areas of a picture in patches of several colours, so that the first tap doesn't wipe it out: "yellow" becomes
/// yellow and orange, and still looks like a sun.
/// </summary>
internal static partial class PaintCommand
{
    private const int Smallest = 3, Largest = 6, Tries = 400;

    /// <param name="name">The level.</param>
    /// <param name="changes">Such as "y=yo": each area of yellow cubes in patches of yellow and orange.</param>
    public static int Run(string name, string[] changes)
    {
        var file = LevelStore.FilesOf([name])[0];
        var lines = File.ReadAllText(file).Split('\n');
        var first = Array.IndexOf(lines, "board") + 1;
        var rows = Enumerable.Range(first, lines.Length - first).Where(line => Word().IsMatch(lines[line].Split('#')[0]) && !lines[line].Contains('=')).ToArray();
        var board = rows.Select(line => Word().Matches(lines[line]).Select(static word => word.Value).ToArray()).ToArray();
        var palette = changes.Select(static change => change.Split('=')).ToDictionary(static parts => parts[0], static parts => parts[^1].Select(static color => color.ToString()).ToArray());

        var painted = Enumerable.Range(0, Tries).Select(seed => Paint(board, palette, new Randomness((ulong)seed))).MinBy(SumOfFlaws)!;
        for (var row = 0; row < rows.Length; row++)
        {
            var column = 0;
            lines[rows[row]] = Word().Replace(lines[rows[row]], _ => painted[row][column++]);
            Console.WriteLine(lines[rows[row]]);
        }
        File.WriteAllText(file, string.Join('\n', lines));
        return 0;
    }

    private static string[][] Paint(string[][] board, Dictionary<string, string[]> palette, Randomness chance)
    {
        var painted = board.Select(static row => row.ToArray()).ToArray();
        var open = new HashSet<(int Row, int Column)>(Places(board).Where(place => palette.ContainsKey(board[place.Row][place.Column])));
        while (open.Count > 0)
        {
            var start = open.First();
            var color = board[start.Row][start.Column];
            var patch = new List<(int Row, int Column)> { start };
            open.Remove(start);
            for (var size = chance.Range(Smallest, Largest + 1); patch.Count < size;)
            {
                var next = patch.SelectMany(Around).Where(place => open.Contains(place) && board[place.Row][place.Column] == color).ToList();
                if (next.Count == 0) break;
                patch.Add(chance.Pick(next));
                open.Remove(patch[^1]);
            }
            var beside = patch.SelectMany(Around).Where(place => !open.Contains(place) && !patch.Contains(place) && Has(board, place)).Select(place => painted[place.Row][place.Column]).ToList();
            var paint = palette[color].MinBy(choice => beside.Count(other => other == choice) + chance.Value)!;
            foreach (var (row, column) in patch) painted[row][column] = paint;
        }
        return painted;
    }

    /// <summary>Cubes of a colour that touch in too great or too small a number.</summary>
    private static int SumOfFlaws(string[][] board)
    {
        var (seen, sum) = (new HashSet<(int Row, int Column)>(), 0);
        foreach (var place in Places(board))
        {
            if (board[place.Row][place.Column] is not [>= 'a' and <= 'z']) continue;
            var size = Count(place, board[place.Row][place.Column]);
            sum += size switch { 0 => 0, 1 => 3, 2 => 1, <= Largest => 0, _ => (size - Largest) * 3 };
        }
        return sum;

        int Count((int Row, int Column) place, string color) =>
            Has(board, place) && board[place.Row][place.Column] == color && seen.Add(place) ? 1 + Around(place).Sum(next => Count(next, color)) : 0;
    }

    private static IEnumerable<(int Row, int Column)> Places(string[][] board) => board.SelectMany(static (row, y) => row.Select((_, x) => (y, x)));

    private static (int Row, int Column)[] Around((int Row, int Column) place) =>
        [(place.Row - 1, place.Column), (place.Row + 1, place.Column), (place.Row, place.Column - 1), (place.Row, place.Column + 1)];

    private static bool Has(string[][] board, (int Row, int Column) place) => place.Row >= 0 && place.Row < board.Length && place.Column >= 0 && place.Column < board[place.Row].Length;

    [GeneratedRegex(@"\S+")]
    private static partial Regex Word();
}
