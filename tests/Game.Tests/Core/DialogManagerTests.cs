using Lumo.Game.Core.Lists;

namespace Lumo.Game.Tests.Core;

public class DialogManagerTests : DialogStage
{
    private static DialogManager Dialogs => DialogManager.Instance;

    [Fact]
    public void A_covered_dialog_comes_back_and_the_scene_after_it()
    {
        Tap(Vector2.Zero);
        Dialogs.ShowDialog(Dialog("first"));
        Tap(Vector2.Zero);
        Seconds(0.5);
        Tap(Vector2.Zero);
        Dialogs.ShowDialog(Dialog("second"));
        Seconds(0.5);
        Tap(Vector2.Zero);
        PressEscape();
        Seconds(0.5);
        Tap(Vector2.Zero);
        Tap(new Vector2(4, 4));
        Seconds(0.5);
        Tap(Vector2.Zero);
        // the second tap came while the first dialog still moved in
        Assert.Equal(["scene", "first", "second", "first", "scene"], Pressed);
        Assert.Equal(["second", "first"], Closed);
    }

    [Fact]
    public void Queued_dialogs_wait_out_of_sight_and_the_last_comes_first()
    {
        Dialogs.ShowDialog(Dialog("open"));
        var early = Dialogs.ShowDialog(Dialog("early"), showAfterActiveIsClosed: true);
        Dialogs.ShowDialog(Dialog("late"), showAfterActiveIsClosed: true);
        Assert.False(early.Active);
        for (var i = 0; i < 3; i++)
        {
            Seconds(0.5);
            Dialogs.CloseCurrentDialog();
        }
        Assert.Equal(["open", "late", "early"], Closed);
        Assert.False(Dialogs.AreThereActiveDialogs || ScrollList.ScrollLocked);
    }

    [Fact]
    public void A_dialog_that_opens_while_another_moves_out_keeps_taps_and_the_dark_sheet()
    {
        Dialogs.ShowDialog(Dialog("slow", leavesFor: 0.6f));
        Seconds(0.5);
        Dialogs.CloseCurrentDialog();
        Seconds(0.2);
        Assert.True(Dialogs.AreThereActiveDialogs && Dialogs.GetActiveDialog() is null);
        Dialogs.ShowDialog(Dialog("new"));
        Seconds(1);
        Assert.True(ScrollList.ScrollLocked && DialogLibrary.Instance!.DialogBackground.Enabled);
        Tap(Vector2.Zero);
        Assert.Equal(["new"], Pressed);
    }

    [Fact]
    public void A_failing_callback_does_not_hold_up_the_dialogs_below()
    {
        Dialogs.ShowDialog(Dialog("below"));
        Step();
        Dialogs.ShowDialog(Dialog("failing")).Get<Probe>()!.WhenClosed = () => throw new InvalidOperationException("on purpose");
        Dialogs.CloseCurrentDialog();
        Seconds(0.5);
        Tap(Vector2.Zero);
        Assert.Equal(["below"], Pressed);
        Assert.Single(TakeFailures());
    }

    [Fact]
    public void A_dialog_that_fails_on_any_of_its_ways_leaves_the_game_playable()
    {
        Assert.Throws<InvalidOperationException>(() => Dialogs.ShowDialog(new Template("broken", () => throw new InvalidOperationException())));
        Seconds(0.5);
        Tap(Vector2.Zero);
        Dialogs.ShowDialog(Dialog("first"));
        Dialogs.ShowDialog(Dialog("stubborn"), runBeforePlayIn: _ => throw new InvalidOperationException()).Get<Probe>()!.FailsToLeave = true;
        Seconds(0.5);
        Tap(Vector2.Zero);
        Dialogs.CloseCurrentDialog();
        Seconds(0.5);
        Tap(Vector2.Zero);
        Assert.Equal(["scene", "stubborn", "first"], Pressed);
        Assert.Equal(2, TakeFailures().Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void An_open_dialog_follows_the_size_of_the_window(int framesBefore)
    {
        var dialog = Dialogs.ShowDialog(Dialog("open"));
        Step(framesBefore);
        World.Screen.Resize(360, 1280);
        Seconds(0.5);
        Assert.Equal(Camera.Main!.Width / 8, dialog.LocalScale.X, 0.0001f);
        Assert.Equal(Camera.Main.Width, DialogLibrary.Instance!.DialogBackground.Object.LocalScale.X);
        Tap(Vector2.Zero);
        Assert.Equal(["open"], Pressed);
        dialog.Get<Probe>()!.IPadOffsetY = -1;
        World.Screen.Resize(960, 1280);
        Step(2);
        Assert.Equal(-1, dialog.Position.Y);
    }

    [Fact]
    public void A_dialog_with_a_long_list_grows_and_shrinks_with_the_window()
    {
        ListTray list = null!;
        SceneObject head = null!, foot = null!;
        var dialog = Dialogs.ShowDialog(new Template("long", () =>
        {
            var room = new TallDialog(new Probe(Closed, 0), head: 2, foot: 1);
            list = new ListTray(room.ListSize);
            list.Object.LocalPosition = new(room.List, 0);
            return room.Build("", [list.Object], [head = new SceneObject(at: room.Head)], foot = new SceneObject(at: room.Foot));
        }));
        var first = Gaps();
        World.Screen.Resize(360, 1280);
        Seconds(0.5);
        var tall = Gaps();
        World.Screen.Resize(720, 1280);
        Seconds(0.5);
        Assert.True(tall.List > first.List + 2);
        Assert.Equal((first.Head, first.Foot), (tall.Head, tall.Foot));
        Assert.Equal(first, Gaps());
        // a tap on the new part belongs to the dialog
        Assert.Equal(dialog.Get<Probe>()!.TouchBounds!.Size.Y * dialog.LocalScale.Y, dialog.Get<Probe>()!.DialogBounds.Height, 0.001f);

        (float Head, float List, float Foot) Gaps()
        {
            var (middle, half) = (list.Object.LocalPosition.Y, list.Size.Y / 2);
            return (Round(head.LocalPosition.Y - middle - half), Round(2 * half), Round(middle - half - foot.LocalPosition.Y));
        }

        static float Round(float length) => MathF.Round(length, 3);
    }

    [Fact]
    public void Only_lists_of_the_current_dialog_can_be_scrolled()
    {
        var list = new VerticalScrollController { ScrollArea = new Collider() };
        Dialogs.ShowDialog(Dialog("below")).Add(new SceneObject { list.ScrollArea, list });
        Step();
        Dialogs.ShowDialog(Dialog("above"));
        Step();
        Dialogs.CloseCurrentDialog();
        Assert.Equal((false, true), (list.ScrollLocked, ScrollList.ScrollLocked));

        Dialogs.ShowDialog(Dialog("behind"), showAfterActiveIsClosed: true);
        Assert.Equal((false, true), (list.ScrollLocked, ScrollList.ScrollLocked));
    }

    [Fact]
    public void A_list_that_is_laid_out_anew_below_a_dialog_keeps_still()
    {
        VerticalScrollController list = null!;
        TallPage.Build("page", 0, _ =>
        {
            list = new VerticalScrollController { ScrollArea = new Collider() };
            return new SceneObject { list.ScrollArea, list };
        }).Enter();
        Dialogs.ShowDialog(Dialog("open"));
        var before = list;
        World.Screen.Resize(360, 1280);
        Step();
        Assert.True(list != before && list.ScrollLocked);
        Dialogs.CloseCurrentDialog();
        Assert.False(list.ScrollLocked);
    }

    [Fact]
    public void What_a_closing_callback_opens_stands_over_what_waits()
    {
        Dialogs.ShowDialog(Dialog("waiting"));
        Step();
        Dialogs.ShowDialog(Dialog("closing")).Get<Probe>()!.WhenClosed = () => Dialogs.ShowDialog(Dialog("opened"));
        Dialogs.CloseCurrentDialog();
        Assert.Equal("opened", Dialogs.GetActiveDialog()!.Object.Name);
        Dialogs.CloseCurrentDialog();
        Assert.Equal("waiting", Dialogs.GetActiveDialog()!.Object.Name);
    }

    /// <summary>Whatever happens in whatever order: once all stands still, a tap reaches the dialog on top, or the scene.</summary>
    [Fact]
    public void Taps_reach_what_the_player_sees_after_any_series_of_events()
    {
        for (ulong seed = 1; seed <= 300; seed++)
        {
            var chance = new Randomness(seed);
            var history = new List<string>();
            for (var i = 0; i < 12; i++)
            {
                history.Add(Act(chance, $"{seed}.{i}"));
                for (var frames = chance.Range(0, 25); frames > 0; frames--)
                {
                    Step();
                    Check(history);
                }
            }
            Seconds(1.5);
            Pressed.Clear();
            Tap(Vector2.Zero);
            var top = Dialogs.GetActiveDialog()?.Object.Name ?? "scene";
            Assert.True(Pressed.SequenceEqual([top]), $"Tapped {string.Join(", ", Pressed)} instead of {top} after {string.Join(", ", history)}");
            Assert.Equal(top != "scene", DialogLibrary.Instance!.DialogBackground.Enabled);
            ChangeScene();
        }
    }

    private string Act(Randomness chance, string name)
    {
        switch (chance.Range(0, 11))
        {
            case 0 or 1:
                Dialogs.ShowDialog(Dialog(name, chance.Range(0, 3) * 0.3f));
                return "show";
            case 2:
                Dialogs.ShowDialog(Dialog(name), showAfterActiveIsClosed: true);
                return "queue";
            case 3:
                Dialogs.ShowDialog(Dialog(name)).Get<Probe>()!.WhenClosed = () => Dialogs.ShowDialog(Dialog(name + " again"));
                return "show with sequel";
            case 4:
                Dialogs.CloseCurrentDialog();
                return "close";
            case 5:
                PressEscape();
                return "escape";
            case 6:
                Tap(new Vector2(4.5f, 4));
                return "tap outside";
            case 7:
                Tap(Vector2.Zero);
                return "tap";
            case 8 or 9:
                var there = World.Objects.FindAll<Probe>();
                if (there.Count > 0) Dialogs.CloseDialog(chance.Pick(there), isForce: true);
                return "kill";
            default:
                ChangeScene();
                return "new scene";
        }
    }

    /// <summary>At every moment only the buttons of the dialog on top can answer, and lists and scene are held exactly while there are dialogs.</summary>
    private void Check(List<string> history)
    {
        var current = Dialogs.GetActiveDialog();
        var answering = World.Objects.FindAll<Probe>().Where(static probe => probe.Colliders.Any(static collider => collider.Working));
        Assert.True(answering.All(probe => probe == current), string.Join(", ", history));
        Assert.True(current is null || Dialogs.AreThereActiveDialogs, string.Join(", ", history));
        Assert.True(ScrollList.ScrollLocked == Dialogs.AreThereActiveDialogs, string.Join(", ", history));
    }

    private void ChangeScene()
    {
        Dialogs.ClearAll();
        World.Scenes.Load("scene");
        Step();
        BuildScene();
        Step();
    }
}
