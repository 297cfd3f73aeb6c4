using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>Tutorials that lead the player's finger to something new.</summary>
internal static class GuidedTutorials
{
    /// <summary>A special item is made so fast that its cubes are still on their way.</summary>
    private const float MergeSeconds = 0.4f;

    /// <summary>A pair to tap, and then what it is all about.</summary>
    public static IEnumerator<Wait> FirstPair(TutorialManager stage)
    {
        stage.Show(TutorialLook.Holes([(3, 3), (3, 4)]), TutorialLook.Finger(3, 3), stage.Say(Term.Tutorial_0001_1, 3, 7.6f));
        yield return Wait.For(stage.Listen(toBoard: true));
        stage.Hide();
        yield return Wait.Until(() => stage.Level.IsStill);

        var goals = stage.ToBoard(stage.Level.CurrentLevelBuilder.CurrentTopPanel.GoalPanel.Object.Position);
        stage.Show(TutorialLook.Pointer(goals - new Vector2(0, 1), angle: 180), stage.Say(Term.Tutorial_0001_2, 3, goals.Y - 4, hasButton: true));
        stage.LiftGoals();
        yield return Wait.For(stage.Listen());
    }

    /// <summary>Cubes that make a special item, and then that item.</summary>
    /// <param name="cells">The cubes.</param>
    /// <param name="target">The one to tap.</param>
    /// <param name="first">Id of what is said about the cubes.</param>
    /// <param name="second">Id of what is said about the item.</param>
    /// <param name="secondAt">Height of that.</param>
    public static Tutorial SpecialItem((int X, int Y)[] cells, (int X, int Y) target, string first, string second, float secondAt)
    {
        return Steps;

        IEnumerator<Wait> Steps(TutorialManager stage)
        {
            stage.Show(TutorialLook.Holes(cells), TutorialLook.Finger(target.X, target.Y), stage.Say(first, target.X, 9));
            yield return Wait.For(stage.Listen(toBoard: true));
            stage.Hide();
            var item = stage.Tapped?.CurrentItem as SpecialItem;
            yield return Wait.Seconds(MergeSeconds);
            yield return Wait.Until(() => stage.Level.IsStill);
            // who has tapped something else, or was faster, needs no help
            if (item?.CurrentCell is not { } cell) yield break;

            stage.Show(TutorialLook.Holes([(cell.X, cell.Y)]), TutorialLook.Finger(cell.X, cell.Y), stage.Say(second, target.X, secondAt));
            yield return Wait.For(stage.Listen(toBoard: true));
        }
    }

    /// <summary>Two special items that touch.</summary>
    public static IEnumerator<Wait> Combo(TutorialManager stage)
    {
        stage.Show(TutorialLook.Holes([(3, 4), (4, 4)]), TutorialLook.Finger(4, 4), stage.Say(Term.Tutorial_0005, 4, 6));
        yield return Wait.For(stage.Listen(toBoard: true));
    }

    /// <summary>Ducks, and the way that they have to go.</summary>
    public static IEnumerator<Wait> Ducks(TutorialManager stage)
    {
        int[] columns = [1, 4, 7];
        stage.Show([.. columns.Select(static x => TutorialLook.Pointer(new(x, 6.3f), scale: 0.7f)), stage.Say(Term.Tutorial_0009, 4, 3.2f, hasButton: true)]);
        stage.Lift(columns.Select(static x => (x, 8)), static item => item.GetItemType() == ItemType.Duck);
        stage.LiftGoals();
        yield return Wait.For(stage.Listen());
    }

    /// <summary>The first booster: how to take it, and how to use it.</summary>
    public static IEnumerator<Wait> Hammer(TutorialManager stage)
    {
        var boosters = stage.Boosters;
        boosters.BoosterBackground.CanShow = false;
        try
        {
            ShowBooster(stage, BoosterKind.Hammer, 1.7f, hasButton: false);
            yield return Wait.For(stage.Listen());
            if (boosters.CurrentState == BoosterState.InHammer)
            {
                stage.Show(TutorialLook.Holes([(4, 0)]), TutorialLook.Finger(4, 0), stage.Say(Term.Tutorial_0010_2, 4, 3));
                yield return Wait.For(stage.Listen(toBoard: true));
            }
            OnceDataHelper.Instance.CompleteKey(BoosterKind.Hammer.LessonKey);
        }
        finally
        {
            boosters.BoosterBackground.CanShow = true;
            // it is still in the hand when the tap has hit nothing that it could smash
            if (boosters.CurrentState == BoosterState.InHammer) boosters.BoosterBackground.Show(BoosterKind.Hammer);
        }
    }

    /// <summary>A new booster.</summary>
    public static Tutorial Booster(BoosterKind booster)
    {
        return Steps;

        IEnumerator<Wait> Steps(TutorialManager stage)
        {
            ShowBooster(stage, booster, 3, hasButton: true);
            yield return Wait.For(stage.Listen());
            OnceDataHelper.Instance.CompleteKey(booster.LessonKey);
        }
    }

    private static void ShowBooster(TutorialManager stage, BoosterKind booster, float wordsAt, bool hasButton)
    {
        var button = stage.Boosters.ButtonOf(booster);
        stage.Show(TutorialLook.Pointer(stage.ToBoard(button.Object.Position) + new Vector2(0, 1)), stage.Say(booster.Lesson, 4, wordsAt, hasButton));
        stage.Lift(button);
    }

    /// <summary>Bubbles: until one has popped.</summary>
    public static IEnumerator<Wait> Bubbles(TutorialManager stage)
    {
        stage.Show(TutorialLook.Holes(TutorialCatalogue.Cells("12345", "12345")), TutorialLook.Finger(3, 3), stage.Say(Term.Tutorial_0015, 3, 7));
        do yield return Wait.For(stage.Listen(toBoard: true));
        while (stage.Tapped is { LastBubbleRemoved: 0 });
    }
}
