using System.Text.Json;
using Lumo.ContentBuilder;
using Lumo.LevelWorkshop.Games;

namespace Lumo.LevelWorkshop.Measuring;

/// <summary>What the games of both players say about a level. They are kept until its board or the players change.</summary>
public sealed class Measurement
{
    /// <summary>Games of each player: enough for a share of wins that is right to some three points, and what settles a doubt, or a number of moves.</summary>
    public const int Games = 100, ManyGames = 400;

    /// <summary>The share of wins that the average player needs, however often the keen one wins.</summary>
    public const double FewestWins = 0.3;

    /// <summary>Whose loss is further from the win than this had no chance.</summary>
    private const int HopelessMoves = 15;

    /// <summary>How many games may be hopeless, or over at once.</summary>
    private const double MostHopeless = 0.15, MostBangs = 0.25;

    /// <summary>To be raised with every change of what the players do.</summary>
    private const int Version = 2;

    private static readonly ResultCache Kept = new(ResultCache.DefaultFolder("levels"));

    private Measurement(LevelMetaData level, Playthrough[] average, Playthrough[] keen) => (Level, Average, Keen) = (level, average, keen);

    public LevelMetaData Level { get; }
    public Playthrough[] Average { get; }
    public Playthrough[] Keen { get; }
    public IEnumerable<Playthrough> All => Average.Concat(Keen);

    /// <param name="level">The level.</param>
    /// <param name="number">Its number.</param>
    /// <param name="first">The seed of the first game. Levels are tuned by the games from 0 on, so others tell whether a board was only fitted to them.</param>
    /// <param name="games">How many each player plays.</param>
    public static Measurement Of(LevelMetaData level, int number, int first = 0, int games = Games) =>
        new(level, Play(level, number, Player.Average, first, games), Play(level, number, Player.Keen, first, games));

    public static double WinsOf(Playthrough[] games, int moves) => games.Count(game => game.Moves <= moves) / (double)games.Length;

    /// <summary>The mean share of wins of both players, with any number of moves.</summary>
    public double WinsWith(int moves) => (WinsOf(Average, moves) + WinsOf(Keen, moves)) / 2;

    public double Wins => WinsWith(Level.MoveCount);
    public double AverageWins => WinsOf(Average, Level.MoveCount);
    public double Hopeless => HopelessWith(Level.MoveCount);

    /// <summary>Moves that the average player has left after a win.</summary>
    public double MovesLeft => Average.Where(IsWon).Select(game => Level.MoveCount - game.Moves).DefaultIfEmpty().Average();

    /// <summary>Share of all taps that leave a special item.</summary>
    public double SpecialTaps => All.Sum(static game => game.SpecialTaps) / (double)All.Sum(static game => Math.Min(game.Moves, Playthrough.MostMoves));

    /// <summary>Share of wins that earn a star.</summary>
    public double FirstStar => All.Where(IsWon).Select(game => game.ScoreWith(Level.MoveCount) >= Level.Stars[0] ? 1.0 : 0).DefaultIfEmpty(1).Average();

    /// <summary>The goal that is mostly met last, and in which share of the wins it is the only one.</summary>
    public (ItemType Goal, double Share) LastGoal => All.Where(IsWon).GroupBy(static game => game.LastGoal)
        .Select(group => (group.Key, group.Count() / (double)All.Count(IsWon))).OrderByDescending(static entry => entry.Item2).FirstOrDefault();

    /// <summary>Share of wins in which a number of cubes was the last thing to wait for, though there was more to do.</summary>
    public double CountingLast => Level.GoalList.Count < 2 ? 0 : All.Where(IsWon).Select(static game => game.LastGoal.IsCube() ? 1.0 : 0).DefaultIfEmpty().Average();

    /// <summary>The goal that most games meet last, however many moves they take.</summary>
    public ItemType? SlowestGoal =>
        All.Where(static game => game.LastGoal != ItemType.None).GroupBy(static game => game.LastGoal).MaxBy(static group => group.Count())?.Key;

    /// <summary>How chance decides too many games, or null.</summary>
    /// <param name="moves">That the level gives.</param>
    /// <param name="share">Of what is allowed.</param>
    public string? FindLuck(int moves, double share = 1)
    {
        if (HopelessWith(moves) is var hopeless && hopeless > MostHopeless * share) return $"LUCK: {hopeless:0%} lose by more than {HopelessMoves} moves, mostly waiting for {SlowestGoal}";
        // won in a third of the moves: one lucky bang has decided it
        var bangs = Keen.Count(game => game.Moves * 3 <= moves) / (double)Keen.Length;
        return bangs > MostBangs * share ? $"BANG: {bangs:0%} of the keen player's games are over in a third of the moves. Spread things out, or protect some of them" : null;
    }

    private double HopelessWith(int moves) => All.Count(game => game.Moves > moves + HopelessMoves) / (double)All.Count();

    private bool IsWon(Playthrough game) => game.Moves <= Level.MoveCount;

    private static Playthrough[] Play(LevelMetaData level, int number, Player player, int first, int count)
    {
        var board = new LevelDataMetaSerializer().Write(level);
        var played = new LevelDataMetaSerializer().Read(board)!;
        // what the game is told to be won or lost by makes no difference to how it goes
        (played.Name, played.MoveCount) = ("", Playthrough.MostMoves);
        played.Stars.Clear();
        played.Stars.AddRange([1, 1, 1]);
        var fingerprint = $"{Version} {first} {count} {player} {number} {Convert.ToHexString(new LevelDataMetaSerializer().Write(played))}";
        return JsonSerializer.Deserialize<Playthrough[]>(Kept.GetOrMake(fingerprint, PlayAll))!;

        byte[] PlayAll()
        {
            var games = new Playthrough[count];
            Parallel.For(0, count, seed => games[seed] = Playthrough.Of(played, number, player, (ulong)(first + seed)));
            return JsonSerializer.SerializeToUtf8Bytes(games);
        }
    }
}
