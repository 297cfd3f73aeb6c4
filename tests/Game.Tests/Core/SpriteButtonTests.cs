/*
 * Presses, moves and releases through World.Input and checks which buttons act, how large they are
 * drawn and what keeps them from acting. Pressed and Closed come from the stage and list the names
 * of pressed buttons and closed dialogs in order. Scaling takes time, so tests let some of it pass
 * with Seconds before they read Matrix.M11, where 1 is a button at rest and 1.2 one that is held.
 */
namespace Lumo.Game.Tests.Core;

public class SpriteButtonTests : DialogStage
{
    private Vector2 Screen(float x, float y) => OnScreen(new Vector2(x, y));

    [Fact]
    public void A_press_follows_the_finger()
    {
        var button = World.Objects.Find("scene")!;
        World.Input.Press(Screen(0, 0));
        Seconds(0.1);
        Assert.Equal(1.2f, button.Matrix.M11, 0.001f);
        // Leaving the button shrinks it but does not end the press: coming back before the release
        // still counts.
        World.Input.Move(Screen(3, 0));
        Seconds(0.3);
        Assert.Equal(1, button.Matrix.M11, 0.001f);
        World.Input.Move(Screen(0.1f, 0));
        Step();
        World.Input.Release(Screen(0.1f, 0));
        Step();
        Assert.Equal(["scene"], Pressed);

        // With no step between press and release, the place of the release must still decide, so
        // the list keeps its one entry.
        World.Input.Press(Screen(0, 0));
        World.Input.Release(Screen(3, 0));
        Step(3);
        Assert.Single(Pressed);

        // the window has lost the mouse
        World.Input.Press(Screen(0, 0));
        Step();
        World.Input.Cancel();
        Seconds(0.3);
        Assert.Equal(1, button.Matrix.M11, 0.001f);
        Assert.Single(Pressed);
    }

    [Fact]
    public void The_shortest_tap_can_be_seen_and_acts_at_once()
    {
        Tap(Vector2.Zero);
        Assert.Equal(["scene"], Pressed);
        // The button has acted already, yet it is still drawn enlarged, so even a tap this short
        // is visible.
        Assert.InRange(World.Objects.Find("scene")!.Matrix.M11, 1.1f, 1.2f);
        Seconds(0.3);
        Assert.Equal(1, World.Objects.Find("scene")!.Matrix.M11, 0.001f);
    }

    /// <summary>The rows of a list reach beyond its ends, where other buttons lie.</summary>
    [Fact]
    public void What_a_mask_hides_cannot_be_pressed()
    {
        var row = Button("row", SpriteButtonListener.SpriteButtonTag, out var collider);
        collider.Size = new Vector2(4, 4);
        _ = new SceneObject("opening", at: new(3, 0), z: -1) { new Mask(2, 2), row }.Enter();
        // The first tap lies outside the opening and must reach the scene's button, the second
        // lies inside it and reaches the row.
        Tap(Vector2.Zero);
        Tap(new Vector2(2.5f, 0));
        Assert.Equal(["scene", "row"], Pressed);
    }

    [Fact]
    public void A_drag_presses_nothing_and_the_next_tap_does()
    {
        World.Input.Press(Screen(0, 0));
        Step();
        // Dropping the touch between press and release is what makes it a drag. It must not
        // outlast that touch, or the next tap would be lost too.
        SpriteButtonListener.Instance!.InvalidateTouch();
        World.Input.Release(Screen(0, 0));
        Step();
        Assert.Empty(Pressed);
        Tap(Vector2.Zero);
        Assert.Single(Pressed);
    }

    [Fact]
    public void A_double_click_opens_a_dialog_and_does_not_close_it_again()
    {
        _ = new SceneObject("opener", at: new(4, 4), tag: SpriteButtonListener.SpriteButtonTag)
        {
            new Collider(1, 1), new EventBasedSpriteButton(() => DialogManager.Instance.ShowDialog(Dialog("dialog"))),
        }.Enter();
        Step();
        Tap(new Vector2(4, 4));
        // The second tap comes when the dialog has just opened and must not count as a tap beside
        // it. Half a second later the same tap closes it.
        Tap(new Vector2(4, 4));
        Assert.Empty(Closed);
        Seconds(0.5);
        Tap(new Vector2(4, 4));
        Assert.Equal(["dialog"], Closed);
    }

    [Fact]
    public void A_release_that_nobody_saw_leaves_no_button_behind()
    {
        World.Input.Press(Screen(0, 0));
        Step();
        // With clicks off the listener misses the release. If it kept the old button, the later
        // release over the origin would press it, although that touch began at an empty place.
        SpriteButtonListener.Instance!.EnableClicks = false;
        World.Input.Release(Screen(0, 0));
        Step();
        SpriteButtonListener.Instance.EnableClicks = true;
        World.Input.Press(Screen(3, 3));
        Step();
        World.Input.Release(Screen(0, 0));
        Step();
        Assert.Empty(Pressed);
        Seconds(0.3);
        Assert.Equal(1, World.Objects.Find("scene")!.Matrix.M11, 0.001f);
    }

    [Fact]
    public void A_button_that_fails_takes_nothing_with_it()
    {
        var steps = 0;
        _ = new SceneObject("failing", at: new(3, 3), tag: SpriteButtonListener.SpriteButtonTag)
        {
            new Collider(), new EventBasedSpriteButton(static () => throw new InvalidOperationException()),
        }.Enter();
        _ = new SceneObject("failing at once", at: new(-3, 3), tag: SpriteButtonListener.SpriteButtonTag)
        {
            new Collider(), new EventBasedTouch(static () => throw new InvalidOperationException()),
        }.Enter();
        Routine.InScene(Count());
        Routine.InScene(Fail());
        // A posted action fails as well, which makes four failures with the two buttons and the
        // routine Fail.
        World.Post(static () => throw new InvalidOperationException());
        Tap(new Vector2(3, 3));
        Tap(new Vector2(-3, 3));
        Tap(Vector2.Zero);
        Assert.Equal(["scene"], Pressed);
        // The counting routine has to run on in spite of the failures around it. Had one of them
        // stopped it, the count would fall short.
        Assert.Equal(13, steps);
        Assert.Equal(4, TakeFailures().Count);

        IEnumerator<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.Frame;
            }
        }

        static IEnumerator<Wait> Fail()
        {
            // Waiting a frame first makes the routine fail in the middle of its run, not at its
            // start.
            yield return Wait.Frame;
            throw new InvalidOperationException();
        }
    }

    [Fact]
    public void A_pop_up_beside_a_row_stays_while_it_is_touched()
    {
        var popUp = new KickButton(Term.Report, isHarsh: true);
        popUp.Object.Enter();
        Step();
        Assert.False(popUp.IsActive);
        popUp.Show(new Vector3(3, 3, 0), isUp: true, static () => { });
        Seconds(0.5);
        // The pop-up stands above its point at (3, 3), so a tap at y = 4 hits it and one at y = 2
        // falls beside it.
        Tap(new Vector2(3, 4));
        Assert.True(popUp.IsActive);
        Tap(new Vector2(3, 2));
        Assert.False(popUp.IsActive);
    }

    [Fact]
    public void Rules_decide_over_taps_and_the_back_key()
    {
        var rule = new Rule();
        InputRules.Join(rule);
        World.Closing = () => false;
        rule.Blocks = true;
        Tap(Vector2.Zero);
        Assert.Empty(Pressed);
        rule.Blocks = false;
        rule.TakesKey = true;
        PressEscape();
        Assert.Equal(1, rule.Taken);
        // An open dialog comes before the rules: it takes the back key, and Taken stays at 1
        // although the rule would still take it.
        DialogManager.Instance.ShowDialog(Dialog("dialog"));
        PressEscape();
        Assert.Equal(1, rule.Taken);
        Assert.Equal(["dialog"], Closed);
        // With no rule, no dialog and no Closing to ask, the back key reaches the last step and
        // requests the exit.
        InputRules.Leave(rule);
        World.Closing = null;
        PressEscape();
        Assert.True(World.ExitRequested);
    }

    [Fact]
    public void A_disabled_button_is_grey_and_still()
    {
        var sprite = new Sprite();
        var button = new EventBasedSpriteButton(() => Pressed.Add("off"));
        _ = new SceneObject("off", at: new(3, 3), tag: SpriteButtonListener.SpriteButtonTag) { sprite, button, new Collider() }.Enter();
        button.DisableButton();
        Tap(new Vector2(3, 3));
        Assert.Empty(Pressed);
        // Less than full red stands for the grey look, and enabling must bring back exactly 1.
        Assert.True(sprite.Color.R < 1);
        button.EnableButton();
        Tap(new Vector2(3, 3));
        Assert.Equal(["off"], Pressed);
        Assert.Equal(1, sprite.Color.R);
    }

    private sealed class Rule : IInputRule
    {
        public bool Blocks { get; set; }
        public bool TakesKey { get; set; }
        public int Taken { get; private set; }
        public bool BlocksAll => Blocks;

        public bool TakesBackKey()
        {
            // Only keys that the rule takes are counted, so a question answered with false leaves
            // no trace.
            if (TakesKey) Taken++;
            return TakesKey;
        }
    }
}
