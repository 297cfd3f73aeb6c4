using Lumo.Game.Data;
using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Play;

/// <summary>Plays one level by given actions and prints every step.</summary>
internal static class PlayCommand
{
    public static void Run(string name, string[] options, TextWriter output)
    {
        var seed = 1ul;
        var taps = false;
        var actions = new List<(string Text, Func<LevelGame, bool> Do)>();
        for (var i = 0; i < options.Length; i += 2)
            switch (options[i..Math.Min(i + 2, options.Length)])
            {
                case ["--seed", var text] when ulong.TryParse(text, out seed): break;
                case ["--do", var text] when Read(text) is { } action: actions.Add((text, action)); break;
                case ["--taps", var text] when text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is var places && Array.TrueForAll(places, static place => Read("tap " + place) != null):
                    taps = true;
                    actions.AddRange(places.Select(static place => (place, Read("tap " + place)!)));
                    break;
                default: throw new LevelFault(options[i], $"\"{string.Join(' ', options[(i + 1)..Math.Min(i + 2, options.Length)])}\" is not understood");
            }

        var (level, number) = LevelStore.Open(name);
        using var game = new LevelGame(level, number, seed);
        if (taps)
        {
            var board = new BoardText(game);
            foreach (var (text, action) in actions) output.WriteLine(board.Tell(text, action(game)));
            output.WriteLine(board.Draw());
            return;
        }
        Print("start", accepted: true);
        foreach (var (text, action) in actions) Print(text, action(game));
        if (game.State == GameState.Won) Print("end", game.Finish());

        void Print(string after, bool accepted) => output.WriteLine(Report.Write(after, accepted, game));
    }

    private static Func<LevelGame, bool>? Read(string action) => action.Split(' ', ',') switch
    {
        ["continue"] => static game => game.Continue(),
        ["decline"] => static game => game.Decline(),
        ["tap", var x, var y] when Number(x) is { } column && Number(y) is { } row => game => game.Tap(column, row),
        ["dice"] => static game => game.UseDice(),
        [var name, var x, var y] when BoosterOf(name) is { } booster && Number(x) is { } column && Number(y) is { } row => game => game.Use(booster, column, row),
        _ => null,
    };

    private static BoosterKind? BoosterOf(string name) => name switch
    {
        "hammer" => BoosterKind.Hammer,
        "anvil" => BoosterKind.Anvil,
        "glove" => BoosterKind.BoxingGlove,
        _ => null,
    };

    private static int? Number(string text) => int.TryParse(text, out var number) ? number : null;
}
