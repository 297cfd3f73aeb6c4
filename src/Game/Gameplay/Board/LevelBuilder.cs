using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>Turns the wish to play a level into a running one. Each try has a scene of its own.</summary>
public sealed class LevelBuilder : Component
{
    /// <summary>The song waits for the goals to be shown, but not for ever.</summary>
    private const float SongSeconds = 0.92f + 2.95f;

    private static readonly WorldValue<LevelRequest> _request = new(new LevelRequest(1));
    private static readonly WorldValue<Level?> _activeLevel = new();
    private static readonly WorldValue<bool> _backgroundAssetsLoaded = new(), _isLevelDataLoaded = new();

    // ---- for the rest of the game

    /// <summary>The level to play, or the one that was played last.</summary>
    public static ref LevelRequest Request => ref _request.Value;

    public static int CurrentLevelNo => Request.LevelNo;
    public static string LevelStartType => Request.StartType;

    /// <summary>The level being played, or null.</summary>
    public static Level? ActiveLevel => _activeLevel.Value;

    /// <summary>The scene has done all that it can, so the loading screen may go. Whoever loads a scene sets it to false first.</summary>
    public static ref bool BackgroundAssetsLoaded => ref _backgroundAssetsLoaded.Value;

    /// <summary>The board stands and may be judged.</summary>
    public static bool IsLevelDataLoaded => _isLevelDataLoaded.Value;

    [ForgetsPlayer]
    public static void Reset() => Request = new LevelRequest(0);

    /// <summary>Starts the level again, in a scene of its own: nothing that still goes on in this one can reach it.</summary>
    /// <param name="items">Special items that the player takes along this time.</param>
    public static void RetryLevel(params IReadOnlyList<ItemType> items)
    {
        Request = Request with { StartType = LevelRequest.Again, Items = items };
        World.Current.Scenes.Load(World.Current.Scenes.Current);
    }

    // ---- its surroundings

    public required ILevelHost Host { get; init; }
    public required HalyardTopPanel CurrentTopPanel { get; init; }
    public required BottomPanel Bottom { get; init; }
    public BoosterManager Boosters => Bottom.Boosters;
    public required GamePlayCameraSizer Screen { get; init; }
    public required WinAnimation Win { get; init; }
    public FPSMeter FPSMeter { get; } = new();

    /// <summary>What trembles when something heavy hits the board.</summary>
    public required SceneObject[] ShakePanels { private get; init; }

    /// <summary>Parent of all cells; cell (x, y) stands at its point (x, y).</summary>
    public SceneObject CellContainer { get; } = new("CellContainer");

    /// <summary>Parent of all items. Cells and items have the same coordinates.</summary>
    public SceneObject ItemContainer { get; } = new("ItemContainer");

    /// <summary>Lets board and scenery tremble. See <see cref="ShakeAnimation.Shake"/>.</summary>
    public ShakeAnimation Shake(float duration, float min, float max, ShakeDirection direction = ShakeDirection.XY) =>
        Array.ConvertAll(ShakePanels, panel => panel.Shake(duration, min, max, direction))[^1];

    // ---- the scene

    protected override void OnWake()
    {
        Host.SceneOpens();
        _isLevelDataLoaded.Value = false;
    }

    protected override void OnStart() => Run(Load());

    protected override void OnDestroyed()
    {
        _activeLevel.Value = null;
        AudioManager.StopSong();
    }

    private IEnumerator<Wait> Load()
    {
        // level files come from outside and may hold anything: one that makes no sense must cost the player nothing
        try
        {
            var file = Request.File ?? LevelVariants.Read(CurrentLevelNo);
            if (LevelRules.FindFaults(file).FirstOrDefault() is { } fault) throw new InvalidDataException(fault);
            Build(file);
        }
        catch (Exception e)
        {
            _activeLevel.Value = null;
            Host.LevelFailed(CurrentLevelNo, e);
        }
        // also after a failure: a loading screen that waits for the level would hold up the way back
        yield return Wait.Frame;
        yield return Wait.Frame;
        _isLevelDataLoaded.Value = ActiveLevel != null;
        BackgroundAssetsLoaded = true;
    }

    // ---- the level

    private void Build(LevelMetaData file)
    {
        Host.LevelStarts(CurrentLevelNo);
        CellContainer.Enter(Object);
        ItemContainer.Enter(CellContainer);
        var level = new LevelLoader(file, Request, this).Build(Host.ExtraMoves(Request), Host.HasWonBefore(CurrentLevelNo));
        _activeLevel.Value = level;
        MatchGuarantee.Apply(level, file);
        BorderBuilder.Build(level.CurrentGrid, CellContainer);

        new SceneObject("Managers") { level.Falls, level.Hints, level.Flights, level.Taps, level.BoosterTaps }.Enter(Object);
        Screen.BoardMoved += level.CurrentGrid.FollowBoard;
        CurrentTopPanel.SceneReloadedSetups(level);
        Bottom.SceneReloadedSetups(level);

        var song = new Sequence().CallAt(SongSeconds, PlaySong).Of(this);
        Host.ShowGoals(level, () =>
        {
            song.Complete();
            TutorialManager.Begin(level);
            PreLevelItems.Place(level, Request.Items, Host.FreeItems);
        });
    }

    private static void PlaySong()
    {
        AudioManager.IncreaseSongCounter();
        AudioManager.PlaySong();
    }
}
