namespace Lumo.Game.Gameplay;

/// <summary>The panel above the board: the moves that are left, the goals, the score with its stars, and Pip.</summary>
public sealed class HalyardTopPanel : Component
{
    /// <summary>With so few moves the lantern warns and Pip worries.</summary>
    private const int FewMoves = 3;

    private const float RowWidth = 4.34f;

    /// <summary>The thin lines between the goals.</summary>
    private readonly SceneObject[] _lines = [TopPanelLook.Draw(Art.Panel.GoalLine, 5), TopPanelLook.Draw(Art.Panel.GoalLine, 5), TopPanelLook.Draw(Art.Panel.GoalLine, 5)];

    private readonly Text _moves = new()
    {
        Size = 11.4f,
        Style = Inks.Dark with { Outline = 0.06f, OutlineInk = Color.Hex("#FFF6D8") },
        Box = new(2, 1.4f),
        Fits = true,
        Layer = Layers.UI,
        Order = 12,
    };

    /// <summary>Behind the lantern: its usual light, and the one that warns.</summary>
    private readonly Sprite _light = new(Art.Panel.MovesLight) { Layer = Layers.UI, Order = 2 }, _alarm = new(Art.Panel.MovesAlarm) { Layer = Layers.UI, Order = 3 };

    private int _movesShown;

    /// <summary>It stands around the middle of its ground.</summary>
    public HalyardTopPanel()
    {
        var tray = new SceneObject("Goals", at: new(2.01f, -0.68f)) { GoalPanel, new Sprite(Art.Panel.GoalTray) };
        foreach (var slot in GoalUIList) tray.Add(slot.Object);
        foreach (var line in _lines) tray.Add(line);
        _ = new SceneObject("TopPanel")
        {
            this,
            new Sprite(Art.Panel.Ground) { Layer = Layers.UI },
            new SceneObject("Moves", at: new(-2.49f, -0.24f))
            {
                ScoreBar.Object,
                new SceneObject("Light", at: new(0, -0.08f)) { _light, _alarm },
                TopPanelLook.Draw(Art.Panel.MovesLantern, 4, at: new(0, -0.08f)),
                new SceneObject("MovesLeft", at: new(0.02f, -0.14f)) { _moves },
            },
            tray,
            Mascot.Object,
        };
    }

    /// <summary>The places of up to four goals, from the left.</summary>
    public TopPanelGoalUI[] GoalUIList { get; } = [new(), new(), new(), new()];

    public ScoreBar ScoreBar { get; } = new();
    public PlayDogSkeletonAni Mascot { get; } = TopPanelLook.BuildMascot();

    /// <summary>Where the moves that are left stand. After a win they fly off from there.</summary>
    public Vector3 MovesLeftPosition => _moves.Object.Position;

    protected override void OnWake()
    {
        _light.FadeTo(0.72f, 1.9f).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
        _alarm.FadeTo(0.35f, 0.55f).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
    }

    /// <summary>Takes over a level that begins.</summary>
    public void SceneReloadedSetups(Level level)
    {
        level.MovesChanged += () =>
        {
            ShowMovesLeft(level.MovesLeft);
            if (level is { MovesLeft: <= FewMoves, LevelWon: false }) Mascot.SetState(DogState.PreDie);
        };
        var goals = level.Goals;
        var pitch = RowWidth / Math.Max(1, goals.Count);
        for (var i = 0; i < GoalUIList.Length; i++)
        {
            var slot = GoalUIList[i];
            slot.Object.Active = i < goals.Count;
            if (i >= goals.Count) continue;
            slot.Object.LocalPosition = slot.Object.LocalPosition with { X = PlaceOf(i + 0.5f) };
            slot.Init(goals[i], goals.Count);
            goals[i].Collected += () => Mascot.SetState(DogState.TargetChange);
        }
        for (var i = 0; i < _lines.Length; i++)
        {
            _lines[i].Active = i + 1 < goals.Count;
            _lines[i].LocalPosition = _lines[i].LocalPosition with { X = PlaceOf(i + 1) };
        }
        ScoreBar.Init(level.Stars);
        level.ScoreChanged += () => ScoreBar.Show(level.Score);
        if (level.Request.StartType == LevelRequest.Again) Mascot.SetState(DogState.Relive);
        _movesShown = level.MovesLeft;
        ShowMovesLeft(level.MovesLeft);
        level.OutcomeChanged += () => Mascot.SetState(level.Lost ? DogState.Die : level.LevelWon ? DogState.Success : DogState.Relive);
        level.Factory.SpecialItemMade += type =>
        {
            if (!level.LevelWon) Mascot.Admire(type);
        };

        float PlaceOf(float goal) => goal * pitch - RowWidth / 2;
    }

    private void ShowMovesLeft(int moves)
    {
        _moves.Words = moves.ToString("N0");
        _alarm.Enabled = moves <= FewMoves;
        if (moves == _movesShown) return;
        _moves.Object.KillTweens(complete: true);
        // new moves are a joy, a spent one is a small thing
        _moves.Object.PunchScale(moves > _movesShown ? 0.5f : 0.18f, 0.3f, vibrato: 7, elasticity: 0.5f);
        _movesShown = moves;
    }

    // ---- for tutorials, which point at things by lifting them above a dark sheet

    /// <summary>Holds the goals.</summary>
    public SortingGroup GoalPanel { get; } = new() { Layer = Layers.UI, Order = 2 };

    public void ChangeGoalLabelSorting(bool isTutorial) => Lift(GoalPanel, isTutorial);

    public void ChangeMascotSorting(bool isTutorial) => Lift(Mascot.Get<SortingGroup>()!, isTutorial);

    private static void Lift(SortingGroup group, bool isTutorial) => group.Layer = isTutorial ? Layers.Tutorial : Layers.UI;
}
