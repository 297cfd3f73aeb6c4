using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Tries;

/// <summary>
/// A try at a level, from the life that it costs to its end. Its state lies in the player's data beside lives, coins and
/// levels and is written together with them. So whenever the program breaks off, the next start finds a try and what it
/// has cost, or neither, and <see cref="Recover"/> settles it.
/// </summary>
public static class LevelTry
{
    /// <summary>For a level that is played: 0, and then what it has cost, each item and how many. For one that is won but not booked: level, points and stars.</summary>
    private const string Key = "LevelTry";

    private static readonly WorldValue<int[]?> _suspended = new();
    private static readonly WorldValue<LastLevel> _last = new(static () => new LastLevel());

    /// <summary>How the one before ended.</summary>
    public static LastLevel LastLevel => _last.Value;

    /// <summary>A level is played, or was when the program broke off.</summary>
    public static bool IsOpen => State is [0, ..];

    private static int[] State
    {
        get => [.. (SimpleDbPropertyDao.Instance.FindValueByKey(Key) ?? "").Split(':', StringSplitOptions.RemoveEmptyEntries)
            .Select(static part => part.ToNumber<int>())];
        set => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(Key, string.Join(':', value));
    }

    /// <summary>Takes the life, and puts the crowns at stake.</summary>
    public static void Begin()
    {
        State = [0];
        LifeStatusHelper.Instance.UseLife();
        Pay(InventoryItemType.Life, 1);
        Neighbours.Events.LevelStarted();
    }

    /// <summary>The player has spent something that is of use in this level only: coins for more moves, or a booster.</summary>
    public static void Pay(InventoryItemType item, int amount)
    {
        if (IsOpen) State = [.. State, (int)item, amount];
    }

    /// <summary>The backend has brought another purse in place of the one that has paid.</summary>
    public static void PurseReplaced()
    {
        if (IsOpen) State = [0];
        if (_suspended.Value != null) _suspended.Value = [0];
    }

    /// <summary>All goals are met, and nothing can take the win away any more. Its points still grow while the friends cheer.</summary>
    /// <param name="score">Those that it has for sure.</param>
    public static void Win(int levelNo, int score, int stars)
    {
        if (!IsOpen) return;
        if (State is [0, (int)InventoryItemType.Life, ..]) LifeStatusHelper.Instance.IncreaseLife(syncNow: false);
        State = [levelNo, score, stars];
    }

    /// <summary>The points of a won level are counted: it becomes progress, unless it was settled meanwhile or is another player's by now.</summary>
    public static void Book(Level level)
    {
        if (State is not [> 0, ..]) return;
        Forget();
        WonLevel.Book(level.LevelNo, level.Score, level.CountStars(level.Score), level.Request.IsStage);
    }

    /// <summary>The moves have run out, or the player has given up.</summary>
    public static void Lose()
    {
        if (!IsOpen) return;
        Forget();
        Neighbours.Events.LevelLost();
    }

    /// <summary>
    /// Settles a try that had no end: the program has broken off, the level could not be built, or the player had to leave it.
    /// A won level is booked, and any other one has cost nothing.
    /// </summary>
    public static void Recover()
    {
        var state = State;
        Forget();
        if (state.Length == 0) return;
        Neighbours.Events.RestoreCrownStage();
        if (state is [> 0 and var levelNo, var score, var stars])
        {
            WonLevel.Book(levelNo, score, stars, ChampionsLeagueHelper.Instance.IsInChampionsLeague);
            // the map has nothing to celebrate so much later
            ChestHelper.Instance.StarCollectCount = 0;
            LastLevel.Reset();
            return;
        }
        for (var i = 1; i + 1 < state.Length; i += 2) Reward.Give((InventoryItemType)state[i], state[i + 1], coinsFly: false);
    }

    /// <summary>The player leaves the game for a while. A program that ends meanwhile has not broken off: the level is given up.</summary>
    public static void Suspend()
    {
        if (!IsOpen) return;
        var state = State;
        Forget();
        _suspended.Value = state;
    }

    public static void Resume()
    {
        if (_suspended.Value is { } spent) State = spent;
        _suspended.Value = null;
    }

    /// <summary>Nothing is left to settle.</summary>
    [ForgetsPlayer]
    public static void Forget()
    {
        SimpleDbPropertyDao.Instance.RemoveKey(Key);
        _suspended.Value = null;
        LastLevel.Reset();
    }
}
