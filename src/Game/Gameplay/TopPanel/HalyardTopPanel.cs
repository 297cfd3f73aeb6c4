namespace Lumo.Game.Gameplay;

/// <summary>The panel above the board: the moves that are left, the goals, the score with its stars, and Pip.</summary>
public sealed class HalyardTopPanel : Component
{
    /// <summary>With so few moves the lantern warns and Pip worries.</summary>
    public const int FewMoves = 3;

    private const float RowWidth = 4.34f;

    private Level? _level;
    private int _movesShown;

    /// <summary>The places of up to four goals, from the left.</summary>
    public required TopPanelGoalUI[] GoalUIList { get; init; }

    /// <summary>The thin lines between them.</summary>
    public required SceneObject[] GoalLines { get; init; }

    public required Text MovesLeftText { get; init; }

    /// <summary>Behind the lantern: its usual light, and the one that warns.</summary>
    public required Sprite MovesLight { get; init; }

    public required Sprite MovesAlarm { get; init; }

    public required ScoreBar ScoreBar { get; init; }
    public required PlayDogSkeletonAni Mascot { get; init; }

    /// <summary>Where the moves that are left stand. After a win they fly off from there.</summary>
    public Vector3 MovesLeftPosition => MovesLeftText.Object.Position;

    protected override void OnWake()
    {
        MovesLight.FadeTo(0.72f, 1.9f).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
        MovesAlarm.FadeTo(0.35f, 0.55f).Ease(Ease.InOutSine).Loop(repeat: Repeat.BackAndForth);
    }

    /// <summary>Takes over a level that begins.</summary>
    public void SceneReloadedSetups(Level level)
    {
        _level = level;
        _level.MovesChanged += FollowMoves;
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
        for (var i = 0; i < GoalLines.Length; i++)
        {
            GoalLines[i].Active = i + 1 < goals.Count;
            GoalLines[i].LocalPosition = GoalLines[i].LocalPosition with { X = PlaceOf(i + 1) };
        }
        ScoreBar.Init(level.Stars);
        level.ScoreChanged += () => ScoreBar.Show(level.Score);
        if (LevelBuilder.LevelStartType == LevelRequest.Again) Mascot.SetState(DogState.Relive);
        _movesShown = level.MovesLeft;
        ShowMovesLeft(level.MovesLeft);
        level.OutcomeChanged += () => Mascot.SetState(level.Lost ? DogState.Die : level.LevelWon ? DogState.Success : DogState.Relive);
        level.Items.SpecialItemMade += type =>
        {
            if (!level.LevelWon) Mascot.Admire(type);
        };

        float PlaceOf(float goal) => goal * pitch - RowWidth / 2;
    }

    private void FollowMoves()
    {
        ShowMovesLeft(_level!.MovesLeft);
        if (_level is { MovesLeft: <= FewMoves, LevelWon: false }) Mascot.SetState(DogState.PreDie);
    }

    private void ShowMovesLeft(int moves)
    {
        MovesLeftText.Words = moves.ToString("N0");
        MovesAlarm.Enabled = moves <= FewMoves;
        if (moves == _movesShown) return;
        MovesLeftText.Object.KillTweens(complete: true);
        // new moves are a joy, a spent one is a small thing
        MovesLeftText.Object.PunchScale(moves > _movesShown ? 0.5f : 0.18f, 0.3f, vibrato: 7, elasticity: 0.5f);
        _movesShown = moves;
    }

    // ---- for tutorials, which point at things by lifting them above a dark sheet

    /// <summary>Holds the goals.</summary>
    public required SortingGroup GoalPanel { get; init; }

    public void ChangeGoalLabelSorting(bool isTutorial) => Lift(GoalPanel, isTutorial);

    public void ChangeMascotSorting(bool isTutorial) => Lift(Mascot.Get<SortingGroup>()!, isTutorial);

    private static void Lift(SortingGroup group, bool isTutorial) => group.Layer = isTutorial ? Layers.Tutorial : Layers.UI;

}
