using System.Diagnostics.CodeAnalysis;
using Lumo.Game.Data;

namespace Lumo.Game.Tries;

/// <summary>
/// A try at a level, from the life that it costs to its end. Its state lies in the player's data beside lives, coins and
/// levels and is written together with them. So whenever the program breaks off, the next start finds a try and what it
/// has cost, or neither, and <see cref="Recover"/> settles it.
/// </summary>
public static class LevelTry
{
    private const string Key = "LevelTry";

    private static readonly WorldValue<Goods?> _suspended = new();
    private static readonly WorldValue<LastLevel> _last = new(static () => new LastLevel());

    /// <summary>How the one before ended.</summary>
    public static LastLevel LastLevel => _last.Value;

    /// <summary>A level is played, or was when the program broke off.</summary>
    public static bool IsOpen => Costs != null;

    /// <summary>What the level that is played has cost so far; null when none is.</summary>
    [DisallowNull]
    private static Goods? Costs
    {
        get => Numbers is [0, .. var costs] ? [.. costs.Chunk(2).Where(static cost => cost.Length == 2).Select(static cost => ((InventoryItemType)cost[0], cost[1]))] : null;
        set => Numbers = [0, .. value.SelectMany(static cost => new[] { (int)cost.Item, cost.Amount })];
    }

    /// <summary>The level that is won but not booked; null when there is none.</summary>
    [DisallowNull]
    private static WonLevel? Won
    {
        // older versions have not written whether it was a stage
        get => Numbers is [> 0 and var levelNo, var score, var stars, .. var stage]
            ? new WonLevel(levelNo, score, stars, stage is [1] || stage is [] && ChampionsLeagueHelper.Instance.IsInChampionsLeague)
            : null;
        set => Numbers = [value.LevelNo, value.Score, value.Stars, value.IsStage ? 1 : 0];
    }

    /// <summary>One of the two, as it lies in the player's data.</summary>
    private static int[] Numbers
    {
        get => [.. (SimpleDbPropertyDao.Instance.FindValueByKey(Key) ?? "").Split(':', StringSplitOptions.RemoveEmptyEntries)
            .Select(static part => part.ToNumber<int>())];
        set => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(Key, string.Join(':', value));
    }

    /// <summary>Takes the life, and puts the crowns at stake.</summary>
    public static void Begin()
    {
        Costs = [];
        LifeStatusHelper.Instance.UseLife();
        Pay(InventoryItemType.Life, 1);
        Neighbours.Events.LevelStarted();
    }

    /// <summary>The player has spent something that is of use in this level only: coins for more moves, or a booster.</summary>
    public static void Pay(InventoryItemType item, int amount)
    {
        if (Costs is { } costs) Costs = [.. costs, (item, amount)];
    }

    /// <summary>The backend has brought another purse in place of the one that has paid.</summary>
    public static void PurseReplaced()
    {
        if (IsOpen) Costs = [];
        if (_suspended.Value != null) _suspended.Value = [];
        // the stars of the last win are no news to it, or not in it at all
        ChestHelper.Instance.StarCollectCount = 0;
    }

    /// <summary>All goals are met, and nothing can take the win away any more. Its points still grow while the friends cheer.</summary>
    public static void Win(WonLevel won)
    {
        if (Costs is not { } costs) return;
        if (costs is [(InventoryItemType.Life, _), ..]) LifeStatusHelper.Instance.IncreaseLife(syncNow: false);
        Won = won;
    }

    /// <summary>The points of a won level are counted: it becomes progress, unless it was settled meanwhile or is another player's by now.</summary>
    public static void Book(WonLevel won)
    {
        if (Won == null) return;
        Forget();
        won.Book();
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
        var (costs, won) = (Costs, Won);
        Forget();
        if (costs == null && won == null) return;
        Neighbours.Events.RestoreCrownStage();
        if (costs != null) Reward.Give(costs, LivesGo.ToPlayer, coinsFly: false);
        if (won == null) return;
        won.Book();
        // the map has nothing to celebrate so much later
        ChestHelper.Instance.StarCollectCount = 0;
        LastLevel.Reset();
    }

    /// <summary>The player leaves the game for a while. A program that ends meanwhile has not broken off: the level is given up.</summary>
    public static void Suspend()
    {
        if (Costs is not { } costs) return;
        Forget();
        _suspended.Value = costs;
    }

    public static void Resume()
    {
        if (_suspended.Value is { } costs) Costs = costs;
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
