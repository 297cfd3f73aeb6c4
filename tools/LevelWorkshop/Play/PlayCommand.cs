using System.Globalization;

namespace Lumo.LevelWorkshop.Play;

/// <summary>Plays one level by given actions and prints every step.</summary>
internal static class PlayCommand
{
    public static int Run(string name, string[] options)
    {
        var seed = 1ul;
        var actions = new List<string>();
        for (var i = 0; i < options.Length; i += 2)
            switch (options[i..Math.Min(i + 2, options.Length)])
            {
                case ["--seed", var text] when ulong.TryParse(text, CultureInfo.InvariantCulture, out seed): break;
                case ["--do", var action]: actions.Add(action); break;
                default: return Misused($"\"{string.Join(' ', options[i..])}\" is not understood");
            }

        var (level, number) = LevelStore.Open(name);
        using var game = new LevelGame(level, number, seed);
        Console.WriteLine(Report.Write("start", accepted: true, game));
        foreach (var action in actions)
        {
            if (ReadTap(action) is not { } cell) return Misused($"\"{action}\" is no action");
            var accepted = game.Tap(cell.X, cell.Y);
            Console.WriteLine(Report.Write(action, accepted, game));
        }
        return 0;
    }

    private static (int X, int Y)? ReadTap(string action) =>
        action.Split(' ', ',') is ["tap", var x, var y]
        && int.TryParse(x, CultureInfo.InvariantCulture, out var column) && int.TryParse(y, CultureInfo.InvariantCulture, out var row)
            ? (column, row)
            : null;

    private static int Misused(string why)
    {
        Console.Error.WriteLine(why);
        return 2;
    }
}
