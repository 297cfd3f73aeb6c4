using System.Diagnostics;
using System.Globalization;
using Lumo.Engine;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Play;

/// <summary>Lets the bot play levels many times and tells how hard they are and what they score.</summary>
internal static class MeasureCommand
{
    private const int UsualGames = 200, MostExtraMoves = 60;

    public static int Run(string[] options)
    {
        var games = options is ["--games", var text, ..] && int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : UsualGames;
        var names = options is ["--games", _, ..] ? options[2..] : options;
        Console.WriteLine("level                   won  careless  stuck  moves left  moves to win 40%  70%  90%  score: 10%    50%    90%  stars                seconds  ms");
        foreach (var name in names) Measure(name, games);
        return 0;
    }

    private static void Measure(string name, int games)
    {
        var (level, number) = LevelStore.Open(name);
        var results = new Result[games];
        Parallel.For(0, games, seed => results[seed] = Play(level, number, (ulong)seed));
        var careless = 0;
        Parallel.For(0, games, seed =>
        {
            using var game = new LevelGame(level, number, (ulong)seed);
            PlayOn(game, new Bot((ulong)seed) { IsCareless = true });
            if (game.State == GameState.Won) Interlocked.Increment(ref careless);
        });

        var won = results.Where(static result => result is { State: GameState.Won, MovesLeft: >= 0 }).ToList();
        var scores = won.Select(static result => result.Score).Order().ToList();
        var moves = results.Select(result => result.State == GameState.Won ? level.MoveCount - result.MovesLeft : 999).Order().ToList();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{level.Name,-22}{100f * won.Count / games,4:0}%{100f * careless / games,9:0}%{results.Count(static result => result.State == GameState.Lost),7}{Average(won, static result => result.MovesLeft),12:0.0}" +
            $"{Moves(0.4f),18}{Moves(0.7f),5}{Moves(0.9f),5}{At(0.1f),12}{At(0.5f),7}{At(0.9f),7}  {Stars(),-20}{results.Average(static result => result.Frames) / World.StepsPerSecond,8:0}{results.Average(static result => result.Milliseconds),4:0}"));
        foreach (var failure in results.SelectMany(static result => result.Failures).Distinct().Take(5)) Console.WriteLine("  " + failure);

        // every win gives a star, a good one all three
        string Stars() => $"{Round(At(0.02f))} {Round(At(0.4f))} {Round(At(0.75f))}";

        int Moves(float share) => moves[(int)(share * (games - 1))];

        int At(float share) => scores.Count == 0 ? 0 : scores[(int)(share * (scores.Count - 1))];
    }

    /// <summary>Leaves two digits: 12,345 becomes 12,000.</summary>
    private static int Round(int score)
    {
        var unit = 1;
        while (score / unit >= 100) unit *= 10;
        return score / unit * unit;
    }

    private static double Average(List<Result> results, Func<Result, int> of) => results.Count == 0 ? 0 : results.Average(of);

    private static Result Play(LevelMetaData level, int number, ulong seed)
    {
        var start = Stopwatch.GetTimestamp();
        using var game = new LevelGame(level, number, seed);
        var bot = new Bot(seed);
        var frames = game.Frames + PlayOn(game, bot);
        // a game that is out of moves goes on, to see how many were missing
        if (game.State == GameState.Offer)
        {
            game.Act(static _ => (Level.ExtraMoveCountABValue = MostExtraMoves) > 0);
            game.Continue();
            PlayOn(game, bot);
        }
        var movesLeft = level.MoveCount - game.Level.MovesUserPerformed;
        if (movesLeft >= 0 && game.Finish()) frames += game.Frames;
        List<string> failures = [.. game.Failures];
        if (game.Busy != 0) failures.Add($"seed {seed}: busy {game.Busy} at the end");
        return new Result(game.State, movesLeft, game.Score, frames, Stopwatch.GetElapsedTime(start).TotalMilliseconds, failures);
    }

    /// <summary>Plays until the bot has no move any more. Returns the frames that it took.</summary>
    private static int PlayOn(LevelGame game, Bot bot)
    {
        var frames = 0;
        while (game.State == GameState.Playing && game.TapAs(bot)) frames += game.Frames;
        return frames;
    }

    /// <param name="State">How the game ended, if need be with more moves.</param>
    /// <param name="MovesLeft">Below 0 when it took more moves than the level gives.</param>
    private sealed record Result(GameState State, int MovesLeft, int Score, int Frames, double Milliseconds, List<string> Failures);
}
