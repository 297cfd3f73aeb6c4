using Lumo.Engine;
using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Play;

/// <summary>One level, played without a window. It is the game's own scene; only nobody looks at it.</summary>
public sealed class LevelGame : IDisposable
{
    /// <summary>A board that is not still by then never will be.</summary>
    private const int MostFrames = 60 * World.StepsPerSecond;

    /// <summary>Long enough for falls to begin and for the board to be judged.</summary>
    private const int QuietFrames = 5;

    private readonly World _world;

    public LevelGame(LevelMetaData level, int number, ulong seed)
    {
        _world = new World(new WorldOptions
        {
            Seed = seed,
            Log = Failures.Add,
            Scenes = new Dictionary<string, Action> { ["GamePlay"] = GameplayScene.Build },
        });
        using var _ = _world.Bind();
        LevelBuilder.CurrentLevelNo = number;
        LevelBuilder.GivenLevel = level;
        _world.Scenes.Load("GamePlay");
        Settle();
    }

    /// <summary>What went wrong inside the game.</summary>
    public List<string> Failures { get; } = [];

    /// <summary>Frames that the last action took.</summary>
    public int Frames { get; private set; }

    public Level Level
    {
        get
        {
            using var _ = _world.Bind();
            return LevelBuilder.ActiveLevel ?? throw new InvalidOperationException(Failures.FirstOrDefault("The level could not be built."));
        }
    }

    public int Score
    {
        get
        {
            using var _ = _world.Bind();
            return ScoreManager.Score;
        }
    }

    public int Busy
    {
        get
        {
            using var _ = _world.Bind();
            return Level.Busy;
        }
    }

    /// <summary>Taps a cell as a finger does, and waits until the board is still. False when that was no move.</summary>
    public bool Tap(int x, int y)
    {
        using var _ = _world.Bind();
        var grid = Level.CurrentGrid;
        var moves = Level.MovesUserPerformed;
        if (x >= 0 && x < grid.Width && y >= 0 && y < grid.Height && TapListener.Instance is { IsOpen: true } taps) taps.Tap(grid[x, y]);
        Settle();
        return Level.MovesUserPerformed > moves;
    }

    /// <summary>Lets frames pass until nothing moves any more.</summary>
    private void Settle()
    {
        Frames = 0;
        for (var quiet = 0; quiet < QuietFrames && Frames < MostFrames; Frames++)
        {
            _world.Step();
            quiet = LevelBuilder.ActiveLevel is null or { Busy: 0 } ? quiet + 1 : 0;
        }
    }

    public void Dispose() => _world.Dispose();
}
