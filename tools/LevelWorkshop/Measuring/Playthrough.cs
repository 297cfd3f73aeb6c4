using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Measuring;

/// <summary>One game, played on until it was won. So it tells how it would have ended with any number of moves.</summary>
/// <param name="Moves">Moves that the win took, or <see cref="Never"/>.</param>
/// <param name="Score">Points at the win, without those for moves that are left.</param>
/// <param name="SpecialTaps">Taps that left a special item.</param>
/// <param name="LastGoal">The goal that was met last; None when several were, or when it was not won.</param>
public sealed record Playthrough(int Moves, int Score, int SpecialTaps, ItemType LastGoal)
{
    public const int Never = 999;

    /// <summary>Who needs more has lost, whatever the level gives.</summary>
    public const int MostMoves = 75;

    /// <summary>What went wrong inside the game.</summary>
    public string[] Failures { get; init; } = [];

    /// <summary>The score that the player is shown, as far as it can be foretold.</summary>
    public int ScoreWith(int moves) => Score + (moves - Moves) * Level.SkipRocketScore;

    /// <param name="level">With <see cref="MostMoves"/> moves.</param>
    /// <param name="number">Its number.</param>
    /// <param name="player">Who plays.</param>
    /// <param name="seed">Of all chance.</param>
    public static Playthrough Of(LevelMetaData level, int number, Player player, ulong seed)
    {
        using var game = new LevelGame(level, number, seed);
        var bot = new Bot(seed, player);
        var (specials, open) = (0, new List<ItemType>());
        while (game.State == GameState.Playing)
        {
            open = [.. game.Level.Goals.Where(static goal => goal.Count > 0).Select(static goal => goal.Type)];
            if (game.Choose(bot) is not { } cell) break;
            if (cell.CurrentItem is SolidColorItem && cell.CurrentGrid.GetMatch(cell)!.CanGenerateSpecialItem) specials++;
            if (!game.Tap(cell.X, cell.Y)) break;
        }
        List<string> failures = [.. game.Failures];
        if (game.Busy != 0) failures.Add($"seed {seed}: busy {game.Busy} at the end");
        var hasWon = game.State == GameState.Won;
        return new Playthrough(hasWon ? game.Level.MovesUserPerformed : Never, game.Score, specials, hasWon && open.Count == 1 ? open[0] : ItemType.None) { Failures = [.. failures] };
    }
}
