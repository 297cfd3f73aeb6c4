using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>
/// Plays a level's tutorial: it shows its pictures one after the other and listens for the player's taps. While it runs,
/// buttons and the back key rest. However it ends, all that it has lifted out of the level goes back to its place.
/// </summary>
public sealed class TutorialManager(Level level, Tutorial tutorial) : Component, IUpdated, IInputRule
{
    /// <summary>Nobody reads faster: taps before that belong to what was there before.</summary>
    private const float ReadingSeconds = TutorialLook.PopSeconds;

    private static readonly WorldValue<bool> _forceShowTutorials = new(), _shouldDisplayBoosterTutorial = new(), _shouldDisplayPrelevelTutorial = new();

    private readonly Stack<Action> _putBack = new();
    private TutorialSheet? _sheet;
    private float _shownAt;
    private bool _listens, _listensToBoard, _heard;

    // ---- for the rest of the game

    /// <summary>A level is being explained.</summary>
    public static bool TutorialActive => LevelBuilder.ActiveLevel?.Tutorial is not null;

    /// <summary>For developers: also levels that were won before show their tutorials, but for those that come only once.</summary>
    public static ref bool ForceShowTutorials => ref _forceShowTutorials.Value;

    /// <summary>The next level brings a new booster: the map shows it, and sets this back.</summary>
    public static ref bool ShouldDisplayBoosterTutorial => ref _shouldDisplayBoosterTutorial.Value;

    /// <summary>The next pre-level dialog explains the items to choose from, and sets this back.</summary>
    public static ref bool ShouldDisplayPrelevelTutorial => ref _shouldDisplayPrelevelTutorial.Value;

    /// <summary>Whether a tutorial that comes only once is still to come.</summary>
    public static bool IsNotCompleted(string key) => !ForceShowTutorials && !OnceDataHelper.Instance.IsCompleted(key);

    /// <summary>Explains a level that begins, if there is anything new in it for the player.</summary>
    public static void Begin(Level level)
    {
        if (!level.Host.ShowsTutorials || level.Request.IsStage || level.HasWonBefore && !ForceShowTutorials) return;
        if (TutorialCatalogue.GetTutorialForLevel(level) is not { } tutorial) return;
        level.Tutorial = new TutorialManager(level, tutorial);
        new SceneObject("Tutorial") { level.Tutorial }.Enter();
    }

    /// <summary>Ends the tutorial at once. The level goes on.</summary>
    public void RemoveSelf()
    {
        StopRoutines();
        Hide();
        Object.Destroy();
    }

    // ---- its life

    public bool LeavesDialogButtons => true;
    public bool BlocksBackKey => true;

    protected override void OnWake()
    {
        InputRules.Join(this);
        Taps.Tapped += HearFromBoard;
        BoosterTaps.Tapped += HearFromBoard;
    }

    protected override void OnStart() => Run(Play());

    protected override void OnDestroyed()
    {
        Hide();
        Taps.Tapped -= HearFromBoard;
        BoosterTaps.Tapped -= HearFromBoard;
        InputRules.Leave(this);
    }

    private IEnumerator<Wait> Play()
    {
        try
        {
            yield return Wait.For(tutorial(this));
        }
        finally
        {
            RemoveSelf();
        }
    }

    public void Update()
    {
        // whoever plays on without heeding it may win or lose meanwhile
        if (!level.AcceptsTaps) RemoveSelf();
        else _sheet?.Object.Position = BoardOrigin;
    }

    // ---- for tutorials: the level

    public Level Level => level;
    public BoosterManager Boosters => level.CurrentLevelBuilder.Boosters;

    private TapListener Taps => level.Taps;
    private BoosterTapListener BoosterTaps => level.BoosterTaps;

    /// <summary>The middle of the lower left cell.</summary>
    private Vector3 BoardOrigin => level.CurrentGrid[0, 0].GetFrozenPosition();

    /// <summary>From a place in the world to one among the cells.</summary>
    public Vector2 ToBoard(Vector3 world) => new(world.X - BoardOrigin.X, world.Y - BoardOrigin.Y);

    // ---- for tutorials: what is seen

    /// <summary>Darkens the level and lays things on the dark. Their places are those of cells. What was shown before goes.</summary>
    public void Show(params ReadOnlySpan<SceneObject> things)
    {
        Hide();
        _sheet = TutorialLook.Sheet(BoardOrigin, () => Hear(null), things);
        _shownAt = Time.Seconds;
        Lift(level.CurrentLevelBuilder.CurrentTopPanel.ChangeMascotSorting);
    }

    /// <summary>The panel with Hodge's words. It keeps so far below the upper edge of the screen that his ears are seen.</summary>
    /// <param name="term">Id of the text.</param>
    /// <param name="x">Its middle, as a place among the cells.</param>
    /// <param name="y">The same.</param>
    /// <param name="hasButton">Offers a button to go on, where nothing in the level is to be tapped.</param>
    public SceneObject Say(string term, float x, float y, bool hasButton = false) =>
        TutorialLook.Words(Localization.Get(term), new(x, MathF.Min(y, ToBoard(new(0, CameraHelper.Height / 2, 0)).Y - TutorialLook.HeightOfHodge)), hasButton ? () => Hear(null) : null);

    /// <summary>The level lies in the light again.</summary>
    public void Hide()
    {
        while (_putBack.TryPop(out var putBack)) putBack();
        _sheet?.FadeOut();
        _sheet = null;
    }

    /// <summary>Lifts the items of cells out of the dark, as long as they are shown.</summary>
    public void Lift(IEnumerable<(int X, int Y)> cells, Predicate<Item> isMeant)
    {
        foreach (var (x, y) in cells)
        {
            if (level.CurrentGrid.CellAt(x, y) is not { HasItem: true, CurrentItem: { } item } || !isMeant(item)) continue;
            item.ChangeSorting(Sorting.OfRow(y) with { Layer = Layers.Tutorial });
            _putBack.Push(() =>
            {
                if (item.CurrentCell is not null) item.ChangeSorting(item.UsualSorting);
            });
        }
    }

    /// <summary>Lifts the goals.</summary>
    public void LiftGoals() => Lift(level.CurrentLevelBuilder.CurrentTopPanel.ChangeGoalLabelSorting);

    /// <summary>Lifts a booster, which can be tapped then. That counts as an answer.</summary>
    public void Lift(BoosterButton button) => Lift(isLifted =>
    {
        button.Lift(isLifted);
        Boosters.OnItemClicked = isLifted ? _ => _heard = true : null;
    });

    private void Lift(Action<bool> change)
    {
        change(true);
        _putBack.Push(() => change(false));
    }

    // ---- for tutorials: what the player does

    /// <summary>The cell that was tapped last, or null.</summary>
    public Cell? Tapped { get; private set; }

    /// <summary>Waits for a tap: on the dark or a button, or wherever on the board, which then takes it as a move.</summary>
    public IEnumerator<Wait> Listen(bool toBoard = false)
    {
        _heard = false;
        yield return Wait.Until(() => _heard || Time.Seconds >= _shownAt + ReadingSeconds);
        if (toBoard) _sheet!.LetThrough();
        _listensToBoard = toBoard;
        _listens = true;
        yield return Wait.Until(() => _heard);
        _listens = false;
    }

    private void HearFromBoard(Cell? cell)
    {
        if (_listensToBoard) Hear(cell);
    }

    private void Hear(Cell? cell)
    {
        if (!_listens) return;
        Tapped = cell;
        _heard = true;
        _listens = false;
    }
}
