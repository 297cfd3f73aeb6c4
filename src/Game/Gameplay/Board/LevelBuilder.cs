namespace Lumo.Game.Gameplay;

/// <summary>Turns the wish to play a level into a running one, and builds it anew for the next try.</summary>
public sealed class LevelBuilder : Component
{
    private static readonly WorldValue<int> _currentLevelNo = new(1);
    private static readonly WorldValue<Level?> _activeLevel = new();
    private static readonly WorldValue<LevelMetaData?> _givenLevel = new();

    /// <summary>Number of the level to play, set before the scene is asked for.</summary>
    public static int CurrentLevelNo
    {
        get => _currentLevelNo.Value;
        set => _currentLevelNo.Value = value;
    }

    /// <summary>A level to play in place of the packaged one, for tools and tests.</summary>
    public static LevelMetaData? GivenLevel
    {
        get => _givenLevel.Value;
        set => _givenLevel.Value = value;
    }

    /// <summary>The level being played, or null.</summary>
    public static Level? ActiveLevel => _activeLevel.Value;

    public required HalyardTopPanel CurrentTopPanel { get; init; }
    public required FallManager Falls { get; init; }
    public required ScoreManager Score { get; init; }
    public required TapListener Taps { get; init; }
    public required BoosterTapListener BoosterTaps { get; init; }

    /// <summary>The parts of the board that tremble when something heavy hits it.</summary>
    public required SceneObject[] ShakePanels { get; init; }

    /// <summary>Parent of all cells; cell (x, y) stands at its point (x, y).</summary>
    public SceneObject CellContainer { get; private set; } = null!;

    /// <summary>Parent of all items. Cells and items have the same coordinates.</summary>
    public SceneObject ItemContainer { get; private set; } = null!;

    protected override void OnStart() => SceneReloadedSetups(GivenLevel ?? ReadLevel());

    protected override void OnDestroyed() => _activeLevel.Value = null;

    /// <summary>Builds the level, in place of the last one if there was any.</summary>
    public void SceneReloadedSetups(LevelMetaData file)
    {
        _activeLevel.Value = null;
        if (CellContainer is not null) CellContainer.Destroy();
        CellContainer = new SceneObject("CellContainer");
        ItemContainer = new SceneObject("ItemContainer");
        CellContainer.Add(ItemContainer);
        CellContainer.Enter(Object);

        var level = new LevelLoader(file, CurrentLevelNo, this).Build(extraMoves: 0, hasWonBefore: false);
        _activeLevel.Value = level;
        CurrentTopPanel.SceneReloadedSetups(level);
        Taps.ResetCount(level.CurrentGrid);
        BoosterTaps.ResetCount(level.CurrentGrid);
        Falls.SceneReloadedSetups(level.CurrentGrid);
        Score.SceneReloadedSetups(level);
    }

    private static LevelMetaData ReadLevel()
    {
        var path = LevelFiles.PathOf(CurrentLevelNo);
        return new LevelDataMetaSerializer().Read(World.Current.Files.Read(path)) ?? throw new ContentException(path, "is empty");
    }
}
