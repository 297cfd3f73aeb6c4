using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>
/// The boosters below the board. A tap on a button readies one, a tap on the board uses it. It costs no move, and until it
/// has done its work nothing falls and nothing else begins.
/// </summary>
public sealed class BoosterManager : Component
{
    /// <summary>Behind the button of a booster that is ready.</summary>
    private readonly SceneObject _light = new("Light", active: false) { new Sprite(Art.Panel.ArmedLight) { Order = -1 }, new Particles(BoosterEffects.Glitter) { Order = 5 } };

    /// <summary>What does the work, in the order of <see cref="BoosterState"/>.</summary>
    private readonly Booster[] _boosters;

    private Level _level = null!;

    /// <summary>The bar stands around its middle.</summary>
    /// <param name="screen">Knows where the board lies.</param>
    public BoosterManager(GamePlayCameraSizer screen, SceneObject board)
    {
        BoosterBackground = new BoosterUseBackgroundPanel(screen);
        BoosterBackground.Object.Enter();
        _boosters =
        [
            new HammerBooster(ButtonOf(BoosterKind.Hammer).Object, board).Enter(),
            new AnvilBooster(screen).Enter(),
            new BoxingGloveBooster(screen).Enter(),
            new DiceBooster(ButtonOf(BoosterKind.Dice).Object, board).Enter(),
            // it has no button of its own so far
            new PaintBrushBooster(ButtonOf(BoosterKind.Hammer).Object).Enter(),
        ];
        var bar = new SceneObject("BoosterBar")
        {
            this,
            new SceneObject("Ground", at: new(0, -0.108f)) { new Sprite(Art.Panel.BoosterBar) { Size = new(7.89f, 2.78f), Layer = Layers.UI, Order = 18 } },
            _light,
        };
        foreach (var button in Buttons) bar.Add(button.Object);
    }

    /// <summary>Those of the level being played.</summary>
    public static BoosterManager? Instance => LevelBuilder.ActiveLevel?.CurrentLevelBuilder.Boosters;

    /// <summary>Tells what to do with a booster that is ready.</summary>
    public BoosterUseBackgroundPanel BoosterBackground { get; }

    public BoosterButton[] Buttons { get; } = [.. BoosterKind.OfTheBar.Select(static (kind, place) => new BoosterButton(kind, place))];

    public BoosterState CurrentState { get; private set; } = BoosterState.InGamePlay;

    /// <summary>A booster is ready, or none is any more.</summary>
    public event Action<bool>? Toggled;

    private bool IsArmed => CurrentState < BoosterState.Busy;

    private ILevelHost Host => _level.Host;

    // ---- for tutorials

    /// <summary>Told of a tap on a button before it has any effect.</summary>
    public Action<InventoryItemType>? OnItemClicked { get; set; }

    // ---- the bar

    protected override void OnWake()
    {
        foreach (var button in Buttons) button.Button.OnClick = () => ItemClicked(button.Kind);
    }

    public BoosterButton ButtonOf(BoosterKind kind) => Buttons.First(button => button.Kind == kind);

    /// <summary>Takes over a level that begins.</summary>
    public void SceneReloadedSetups(Level level)
    {
        _level = level;
        level.BoosterTaps.CellTapped = CellTapped;
        SwitchToGamePlay();
        var reached = Host.ReachedLevel(level.LevelNo);
        foreach (var button in Buttons) button.SetLock(reached < button.Kind.UnlockLevel);
        UpdateBoosterCounts();
    }

    /// <summary>Shows how many the player has.</summary>
    public void UpdateBoosterCounts()
    {
        foreach (var button in Buttons) button.ShowAmount(Host.BoosterAmount(button.Kind.Item));
    }

    public void EnableButtons()
    {
        foreach (var button in Buttons) button.Button.EnableButton();
    }

    public void DisableButtons(bool useDisabledColorOfButton)
    {
        foreach (var button in Buttons) button.Button.DisableButton(useDisabledColorOfButton);
    }

    // ---- making one ready

    /// <summary>The player wants a booster, or wants it no longer.</summary>
    public void ItemClicked(BoosterKind kind)
    {
        if (_level.Falls.AreFallsBlocked() || _level.Falls.AreThereFallingItems() || _level.Falls.AreThereMechanicAnimations()) return;
        OnItemClicked?.Invoke(kind.Item);
        if (!_level.AcceptsTaps) return;
        if (Host.BoosterAmount(kind.Item) < 1) OfferToBuy(kind);
        else if (CurrentState == StateOf(kind)) SwitchToGamePlay();
        else if (CurrentState != BoosterState.Busy) SwitchToBoosterState(kind);
    }

    /// <summary>That of a booster that waits is its place among them.</summary>
    private BoosterState StateOf(BoosterKind kind) => (BoosterState)Array.FindIndex(_boosters, booster => booster.Item == kind.Item);

    private void OfferToBuy(BoosterKind kind) => Host.OfferBooster(kind.Item, bought =>
    {
        UpdateBoosterCounts();
        // who has just bought one wants to use it
        if (bought) ItemClicked(kind);
    });

    private void SwitchToBoosterState(BoosterKind kind)
    {
        Toggled?.Invoke(true);
        CurrentState = StateOf(kind);
        _level.Taps.Enabled = false;
        _level.BoosterTaps.Enabled = true;
        _level.Hints.DisableHints();
        BoosterBackground.Show(kind);
        foreach (var button in Buttons)
        {
            var isThis = button.Kind == kind;
            button.Collider.Enabled = isThis;
            button.Light(isThis);
            if (!isThis) continue;
            _light.SetParent(button.Object, keepPlace: false);
            _light.Active = true;
        }
    }

    private void SwitchToGamePlay()
    {
        CurrentState = BoosterState.InGamePlay;
        _level.BoosterTaps.Enabled = false;
        _level.Taps.Enabled = true;
        if (!_level.LevelWon)
        {
            Toggled?.Invoke(false);
            _level.Hints.EnableHints();
        }
        PutBack();
        foreach (var button in Buttons) button.Collider.Enabled = !button.IsLocked;
    }

    /// <summary>Bar and screen look as if no booster was ready.</summary>
    private void PutBack()
    {
        BoosterBackground.Hide();
        _light.Active = false;
        foreach (var button in Buttons) button.Light(false);
    }

    /// <summary>Puts a booster away that is ready. False when there is none.</summary>
    public bool PutAway()
    {
        if (!IsArmed) return false;
        SwitchToGamePlay();
        return true;
    }

    // ---- using it

    /// <summary>The player has chosen a target. If it is none, the booster stays ready.</summary>
    private void CellTapped(Cell cell)
    {
        if (!IsArmed || !cell.Exists) return;
        var booster = _boosters[(int)CurrentState];
        if (!booster.CanBeUsedOn(cell)) return;
        PutBack();
        booster.Prepare(cell, isReady => Use(booster, cell, isReady));
        Host.BoosterUsed(booster.Item);
        _level.Falls.StartRunning();
    }

    private void Use(Booster booster, Cell cell, bool isReady)
    {
        if (isReady && Host.SpendBooster(booster.Item)) Run(Work(booster, cell));
        else SwitchToGamePlay();
    }

    private IEnumerator<Wait> Work(Booster booster, Cell cell)
    {
        UpdateBoosterCounts();
        _level.IncreaseTurnNo();
        _level.BoosterTaps.Enabled = false;
        CurrentState = BoosterState.Busy;
        try
        {
            yield return Wait.For(WorkWithoutFalls(booster, cell));
            if (booster.WaitsForFalls) yield return Wait.While(_level.Falls.AreThereFallingItems);
        }
        finally
        {
            // whatever went wrong, the player can go on
            SwitchToGamePlay();
        }
    }

    private IEnumerator<Wait> WorkWithoutFalls(Booster booster, Cell cell)
    {
        using (_level.Falls.HoldFalls())
        using (_level.HoldWin())
        {
            yield return Wait.Frame;
            yield return Wait.For(booster.Work(cell));
        }
        // falls begin in the next frame
        yield return Wait.Frame;
    }
}
