namespace Lumo.Game.Gameplay;

/// <summary>The level being played: its moves and turns, its goals, and how many items of each kind there are.</summary>
public sealed partial class Level
{
    public static readonly int ItemTypeCount = Enum.GetValues<ItemType>().Length;

    /// <summary>Whoever leaves earlier has hardly tried.</summary>
    private const int MovesOfATry = 5;

    private int _bubblesAddedToGoal;

    public Level()
    {
        JellyItemManager = new JellyManager(this);
        Falls = new FallManager(this);
        Hints = new HintManager(this);
        Taps = new TapListener(this);
        BoosterTaps = new BoosterTapListener(this);
    }

    /// <summary>The wish that it fulfils.</summary>
    public required LevelRequest Request { get; init; }

    public int LevelNo => Request.LevelNo;

    // ---- from the level file

    public string Name { get; init; } = "";

    /// <summary>Names this attempt in reports.</summary>
    public string GameId { get; } = Guid.NewGuid().ToString();

    /// <summary>The scores of the three stars, lowest first.</summary>
    public int[] Stars { get; init; } = [];

    /// <summary>Moves that the player has begun with.</summary>
    public int LevelMoves { get; init; }

    public int MaximumMovesAllowed { get; set; }

    /// <summary>In the order of their groups in the file.</summary>
    public Dictionary<GroupId, ItemGroup> CurrentItemGroups { get; init; } = [];

    /// <summary>The items that wait above each column; null when there are none.</summary>
    public Queue<ItemDescription>[]? PreDefinedFills { get; set; }

    public bool HasIntervalGroups { get; set; }
    public required PotionColors Potions { get; init; }
    public bool HasWonBefore { get; init; }
    public List<Goal> Goals { get; } = [];

    // ---- its surroundings

    public HalyardGrid CurrentGrid { get; set; } = null!;
    public ItemFactory Factory { get; set; } = null!;
    public required LevelBuilder CurrentLevelBuilder { get; init; }
    public ILevelHost Host => CurrentLevelBuilder.Host;
    public FallManager Falls { get; }
    public HintManager Hints { get; }
    public TapListener Taps { get; }
    public BoosterTapListener BoosterTaps { get; }
    public CollectManager Flights { get; } = new();

    /// <summary>Explains the level; null when it has nothing more to say.</summary>
    public TutorialManager? Tutorial { get => field.OrNull(); set; }

    public JellyManager JellyItemManager { get; }
    public CollectorItemsController Collectors { get; } = new();

    // ---- moves

    public int MovesUserPerformed { get; private set; }
    public int MovesLeft => MaximumMovesAllowed - MovesUserPerformed;

    /// <summary>One is spent, or there are new ones.</summary>
    public event Action? MovesChanged;

    /// <summary>Grows with every move and every booster.</summary>
    public int TurnNo { get; private set; }

    /// <summary>Seconds since the program started at the first move; 0 before.</summary>
    public float StartTime { get; private set; }

    /// <summary>The player has left the level.</summary>
    public bool Cancelled { get; set; }

    /// <summary>Won or lost; after a loss the player may still go on.</summary>
    private bool IsOver => LevelWon || Lost;

    /// <summary>The last move is made, or all that is still missing is on its way to its goal or about to set off.</summary>
    private bool IsAboutToEnd => MovesLeft <= 0 || Goals.TrueForAll(goal => goal.Left <= CountLeaving(goal.Type));

    /// <summary>Something new may begin on the board. Full collectors go off first.</summary>
    public bool AcceptsTaps => !IsOver && !IsAboutToEnd && !Collectors.AreAnyFull;

    public void IncreaseTurnNo() => TurnNo++;

    /// <summary>Counts a move.</summary>
    public void IncreaseMoveCount()
    {
        if (StartTime == 0) StartTime = Time.Running;
        MovesUserPerformed++;
        TurnNo++;
        MovesChanged?.Invoke();
        if (MovesUserPerformed == MovesOfATry) Host.LevelIsPlayed(this);
        if (LevelWon) return;
        if (MovesLeft == 0) CurrentLevelBuilder.Bottom.Disable();
    }

    // ---- items on the board

    /// <summary>Items of each kind on the board, by <see cref="ItemType"/>.</summary>
    public int[] ItemCounts { get; } = new int[ItemTypeCount];

    /// <summary>All that has exploded on the board.</summary>
    public int TotalExplodedItemCount { get; set; }

    /// <summary>The cube colours of the level in the order in which they came.</summary>
    public List<MatchType> MatchTypes { get; } = [];

    public void AddMatchType(MatchType color)
    {
        if (!MatchTypes.Contains(color)) MatchTypes.Add(color);
    }

    public void IncreaseItemCountOnGrid(ItemType type) => ItemCounts[(int)type]++;
    public void DecreaseItemCountOnGrid(ItemType type) => ItemCounts[(int)type]--;

    /// <summary>Nothing falls, works or flies any more, and no full collector has still to go off: what comes next may begin.</summary>
    public bool IsStill => Falls.Busy == 0 && !Collectors.AreAnyFull;

    /// <summary>A full collector may go off. It has to wait for all the rest, and for those that were full before it.</summary>
    public bool IsTurnOf(CollectorItem collector) => Falls.Busy == 0 && Collectors.IsNext(collector);

    /// <summary>All that is still going on, by every counter that something waits for: 0 on a quiet board.</summary>
    public int Busy
    {
        get
        {
            var busy = Falls.Busy + JellyItemManager.SpecialItemsInAction;
            if (Collectors.AreAnyFull) busy++;
            foreach (var cell in CurrentGrid.WalkOnExistings()) busy += cell.Refusals;
            return busy;
        }
    }

    // ---- points

    public int Score { get; private set; }

    public event Action? ScoreChanged;

    public int CountStars(int score) => Array.FindLastIndex(Stars, limit => score >= limit) + 1;

    /// <summary>Adds points; none any more once the player has left the level.</summary>
    public void RaiseScore(int score)
    {
        if (!Cancelled) RaiseSudden(score);
    }

    /// <summary>Adds points in any case.</summary>
    public void RaiseSudden(int score)
    {
        if (score == 0) return;
        Score += score;
        ScoreChanged?.Invoke();
    }

    // ---- goals

    public Goal? GetGoalFromItemType(ItemType type)
    {
        foreach (var goal in Goals)
            if (goal.Type == type)
                return goal;
        return null;
    }

    /// <summary>Whether items of the kind are still asked for. That holds until the last one has arrived, also when enough are on their way.</summary>
    public bool CanBeCollected(ItemType type) => !Cancelled && GetGoalFromItemType(type) is { Count: > 0 };

    /// <summary>How many more of a kind may be thrown onto the board; -1 when nobody asks for it.</summary>
    public int CanGenerateCount(ItemType type) =>
        GetGoalFromItemType(type) is { } goal ? goal.Left - ItemCounts[(int)type] : -1;

    /// <summary>True when all goals are met or will be once what flies has landed.</summary>
    public bool IsGoalsCompleted() => Goals.TrueForAll(static goal => goal.Left <= 0);

    /// <summary>How many more of a kind have to set off to their goal.</summary>
    public int LeftToCollect(ItemType type) => GetGoalFromItemType(type)?.Left ?? 0;

    /// <summary>Bubbles that fish still have to blow. Those that soap brings come on top of the goal and don't use it up.</summary>
    public int LeftBubbleCount() =>
        GetGoalFromItemType(ItemType.Bubble) is { } goal ? goal.TotalCount + _bubblesAddedToGoal - CurrentGrid.BubbleCount : 0;

    /// <summary>One more to collect: something new of the kind has come onto the board.</summary>
    public void IncreaseGoal(ItemType type)
    {
        if (GetGoalFromItemType(type) is not { } goal) return;
        goal.Increase();
        if (type == ItemType.Bubble) _bubblesAddedToGoal++;
    }

    private int CountLeaving(ItemType type) =>
        CurrentGrid.WalkOnExistings().Count(cell => cell.CurrentItem is { IsLeaving: true } item && item.GetItemType() == type);

    /// <summary>An item has reached its goal.</summary>
    public void DecreaseGoal(ItemType type)
    {
        if (!Cancelled && GetGoalFromItemType(type) is { } goal)
        {
            // soap may still bring more bubbles
            goal.Collect(moreMayCome: type == ItemType.Bubble && GetGoalFromItemType(ItemType.Soap) is { Count: > 0 });
            StopRefillIfNeeded(type);
        }
        if (!LevelWon && Goals.TrueForAll(static goal => goal.Count == 0)) WinLevel();
    }

    // ---- what may still fall into the board

    /// <summary>Lets no more items of a kind fall once the goal is covered by those on the board and on their way.</summary>
    public void StopRefillIfNeeded(ItemType type)
    {
        if (Cancelled || type.IsCube() || GetGoalFromItemType(type) is not { } goal || goal.Left > ItemCounts[(int)type]) return;
        foreach (var group in CurrentItemGroups.Values) group.StopItemGeneration(type);
    }

    /// <summary>A new item from a group, or null when it has none to give.</summary>
    public Item? GetItemByGroupId(GroupId id) =>
        CurrentItemGroups.TryGetValue(id, out var group) && group.GetItemDescription() is { Ready: true } next
            ? Factory.CreateItem(next)
            : null;

    /// <summary>The first of the groups whose interval is over, or None. Asking starts its next interval.</summary>
    public GroupId GetIntervalCompletedGroups(List<GroupId> ids)
    {
        if (!HasIntervalGroups) return GroupId.None;
        foreach (var id in ids)
            if (CurrentItemGroups.TryGetValue(id, out var group) && group.IsIntervalGroup && group.IsIntervalCompleted(TotalExplodedItemCount))
                return id;
        return GroupId.None;
    }

    // ---- those who want to hear of turns

    public List<IExplodeAware> ExplodeAwareItem { get; } = [];
    public List<ITouchAware> TouchAwareItem { get; } = [];

    /// <summary>A turn's explosions are over; while special items still work, the last of them calls again.</summary>
    public void ExplodeEnded()
    {
        if (JellyItemManager.AreThereSpecialItemsInAction()) return;
        LogManager.Debug(LogTags.Level, "Turn ended {0}", MovesLeft);
        for (int i = 0, count = ExplodeAwareItem.Count; i < count; i++)
            if (IsOnBoard(ExplodeAwareItem[i]))
                ExplodeAwareItem[i].ExplosionOccured(MovesLeft);
    }

    /// <summary>A move is over.</summary>
    public void TouchOccured()
    {
        for (int i = 0, count = TouchAwareItem.Count; i < count; i++)
            if (IsOnBoard(TouchAwareItem[i]))
                TouchAwareItem[i].TouchOccured();
    }

    private static bool IsOnBoard(object listener) => listener is Item { Destroyed: false, ReCycled: false, Object.ActiveInScene: true };
}
