using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Games;

/// <summary>One level, played without a window. It is the game's own scene; only nobody looks at it.</summary>
public sealed class LevelGame : IDisposable
{
    /// <summary>A board that is not still by then never will be.</summary>
    private const int MostFrames = 120 * World.StepsPerSecond;

    /// <summary>Long enough for falls to begin and for the board to be judged.</summary>
    private const int QuietFrames = 5;

    private readonly World _world;
    private readonly PlayedHost _host;

    /// <summary>A level that can't be built ends in a <see cref="LevelFault"/>.</summary>
    /// <param name="level">The level.</param>
    /// <param name="number">Its number.</param>
    /// <param name="seed">Of all chance.</param>
    /// <param name="watched">Plays as if somebody looked at it. The game goes the same way.</param>
    public LevelGame(LevelMetaData level, int number, ulong seed, bool watched = false)
    {
        _host = new PlayedHost(seed);
        _world = new World(new WorldOptions
        {
            Seed = seed,
            Log = Failures.Add,
            Scenes = new Dictionary<string, Action> { ["GamePlay"] = () => GameplayScene.Build(_host) },
        });
        _world.Drawing.IsWatched = watched;
        using var _ = _world.Bind();
        LevelBuilder.Request = new LevelRequest(number) { File = level };
        _world.Scenes.Load("GamePlay");
        _world.Step();
        Settle();
        if (_host.Failure is not { } why) return;
        Dispose();
        throw new LevelFault(level.Name ?? "", why.Message);
    }

    /// <summary>What went wrong inside the game.</summary>
    public List<string> Failures { get; } = [];

    /// <summary>Frames that the last action took.</summary>
    public int Frames { get; private set; }

    public GameState State => _host.State;

    public Level Level => In(static () => LevelBuilder.ActiveLevel!);

    public int Score => In(static () => ScoreManager.Score);

    /// <summary>All that still goes on; 0 when the board is still.</summary>
    public int Busy => In(static () => LevelBuilder.ActiveLevel!.Busy);

    /// <summary>Taps a cell as a finger does, and waits until the board is still. False when that was no move.</summary>
    public bool Tap(int x, int y) => Act(level =>
    {
        var moves = level.MovesUserPerformed;
        var grid = level.CurrentGrid;
        if (x >= 0 && x < grid.Width && y >= 0 && y < grid.Height && TapListener.Instance is { IsOpen: true } taps) taps.Tap(grid[x, y]);
        return level.MovesUserPerformed > moves;
    });

    /// <summary>Taps a cell if taps are heard at all, and lets only some frames pass: players don't wait.</summary>
    /// <param name="x">Its column.</param>
    /// <param name="y">Its row.</param>
    /// <param name="frames">The frames.</param>
    /// <param name="booster">Taken into the hand before. It stays there when the cell is no target for it.</param>
    public void TapInPassing(int x, int y, int frames, BoosterKind? booster = null)
    {
        using var _ = _world.Bind();
        var level = LevelBuilder.ActiveLevel!;
        if (booster != null) level.CurrentLevelBuilder.Boosters.ItemClicked(booster);
        AbstractTapListener taps = level.BoosterTaps.Enabled ? level.BoosterTaps : level.Taps;
        if (taps.IsOpen) taps.Tap(level.CurrentGrid[x, y]);
        for (Frames = 0; Frames < frames; Frames++) _world.Step();
    }

    /// <summary>Begins the level anew, whatever goes on at this moment. It goes as it did at first.</summary>
    /// <param name="frames">The player has given it up, and dawdles so long before the next try.</param>
    public void Retry(int frames = 0)
    {
        using var _ = _world.Bind();
        var level = LevelBuilder.ActiveLevel!;
        level.Cancelled = frames > 0 && !level.LevelWon;
        for (var i = 0; i < frames; i++) _world.Step();
        // some checks rest at times, and a game can only go alike when they rest alike
        while (!SlowCheckTime.ShouldPass) _world.Step();
        LevelBuilder.RetryLevel();
        _world.Step();
        Settle();
    }

    /// <summary>Waits until the board is still.</summary>
    public void Rest()
    {
        using var _ = _world.Bind();
        Settle();
    }

    /// <summary>The cell that a bot would tap, or null when there is no move.</summary>
    public Cell? Choose(Bot bot) => In(() => bot.Choose(LevelBuilder.ActiveLevel!));

    /// <summary>Lets a bot make its next move. False when it has none.</summary>
    public bool TapAs(Bot bot) => Choose(bot) is { } cell && Tap(cell.X, cell.Y);

    /// <summary>Uses a booster on a cell, and waits until the board is still. False when the cell is no target for it.</summary>
    public bool Use(BoosterKind booster, int x, int y) => Act(level =>
    {
        var boosters = level.CurrentLevelBuilder.Boosters;
        var turn = level.TurnNo;
        boosters.ItemClicked(booster);
        if (level.BoosterTaps is { Enabled: true, IsOpen: true } taps) taps.Tap(level.CurrentGrid.CellAt(x, y));
        // one that has found no target is put away again
        boosters.PutAway();
        return level.TurnNo > turn;
    });

    /// <summary>Uses the dice; it doesn't matter on which cube.</summary>
    public bool UseDice() => In(static () => LevelBuilder.ActiveLevel!.CurrentGrid.WalkOnExistings()
        .FirstOrDefault(static cell => cell is { HasItem: true, CurrentItem: { } item } && !cell.HasCellItem() && item.CanShuffle())) is { } cube && Use(BoosterKind.Dice, cube.X, cube.Y);

    /// <summary>Takes the moves that are offered. False when there is no offer.</summary>
    public bool Continue() => Act(level =>
    {
        if (State != GameState.Offer) return false;
        _host.State = GameState.Playing;
        level.ContinueLevelAfterDelay(0);
        return true;
    });

    public bool Decline()
    {
        if (State != GameState.Offer) return false;
        _host.State = GameState.Lost;
        return true;
    }

    /// <summary>Lets the win sequence run, with its points for the moves that are left. False when the level is not won.</summary>
    public bool Finish()
    {
        if (State != GameState.Won) return false;
        for (Frames = 0; !_host.HasEnded && Frames < MostFrames; Frames++) _world.Step();
        return _host.HasEnded;
    }

    /// <summary>Puts what is to be seen onto a canvas, for a screen of a size.</summary>
    public void Paint(Canvas canvas, int width, int height)
    {
        using (_world.Bind()) _world.Screen.Resize(width, height);
        _world.Step();
        _world.Drawing.Paint(canvas);
    }

    /// <summary>Whether cubes of a colour open the thing beside them.</summary>
    public bool IsOpenedBy(Item item, MatchType color)
    {
        using var _ = _world.Bind();
        return item.CanExplodeDueToExplodeInNeigbour(color);
    }

    /// <summary>Hits that a thing takes until it is gone; 1 for what stays for good.</summary>
    public static int HitsLeftOf(Item item) => ((item as StandInItem)?.Whole ?? item) is LayeredItem layered ? layered.LayerCount : 1;

    /// <summary>Lets a single frame pass.</summary>
    public void Step() => _world.Step();

    /// <summary>Does anything to the level, and waits until the board is still. Returns what the action does; false when the game is over.</summary>
    public bool Act(Func<Level, bool> action)
    {
        Frames = 0;
        if (State is GameState.Won or GameState.Lost) return false;
        using var _ = _world.Bind();
        var accepted = action(LevelBuilder.ActiveLevel!);
        Settle();
        return accepted;
    }

    /// <summary>Lets frames pass until nothing moves any more and the level has said how it stands.</summary>
    private void Settle()
    {
        Frames = 0;
        for (var quiet = 0; quiet < QuietFrames && Frames < MostFrames && _host.Failure == null; Frames++)
        {
            _world.Step();
            quiet = LevelBuilder.ActiveLevel is { Busy: 0 } level && level.Lost == State is GameState.Offer or GameState.Lost ? quiet + 1 : 0;
        }
    }

    private T In<T>(Func<T> read)
    {
        using var _ = _world.Bind();
        return read();
    }

    public void Dispose() => _world.Dispose();
}
