namespace Lumo.Engine.Tests;

public class RoutineTests : WorldTest
{
    private readonly List<string> _steps = [];

    [Fact]
    public void The_first_step_runs_inside_the_start_and_waits_last_as_long_as_told()
    {
        var go = false;
        var start = Time.Frame;
        var routine = Routine.InScene(Steps());
        Assert.Equal(["begun"], _steps);
        Seconds(3);
        Assert.True(routine.Ended);
        Assert.Equal(["begun", "frame 1", "end 1", "half a second 31", "inner 32", "after inner 32", "condition 40", "tween 101"], _steps);

        IEnumerator<Wait> Steps()
        {
            _steps.Add("begun");
            yield return Wait.Frame;
            Mark("frame");
            yield return Wait.EndOfFrame;
            Mark("end");
            yield return Wait.Seconds(0.5f);
            Mark("half a second");
            yield return Wait.For(Inner());
            Mark("after inner");
            yield return Wait.Until(() => go || (go = Time.Frame - start == 40));
            Mark("condition");
            yield return Tweens.Number(0, 1, 1, _ => { });
            Mark("tween");
        }

        IEnumerator<Wait> Inner()
        {
            yield return Wait.Frame;
            Mark("inner");
        }

        void Mark(string what) => _steps.Add($"{what} {Time.Frame - start}");
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("switch off")]
    [InlineData("destroy")]
    [InlineData("throw")]
    [InlineData("end")]
    public void What_a_routine_raised_comes_down_however_it_ends(string way)
    {
        var busy = 0;
        var owner = new Idle();
        var thing = new SceneObject { owner }.Enter();
        var routine = owner.Run(Outer());
        Step();
        Assert.Equal(2, busy);
        switch (way)
        {
            case "stop": routine.Stop(); break;
            case "switch off": thing.Active = false; break;
            case "destroy": thing.Destroy(); break;
        }
        Step(10);
        Assert.Equal(0, busy);
        Assert.True(routine.Ended);
        Assert.Equal(way == "throw" ? 1 : 0, TakeFailures().Count);

        IEnumerator<Wait> Outer()
        {
            busy++;
            try
            {
                yield return Wait.For(Inner());
            }
            finally
            {
                busy--;
            }
        }

        IEnumerator<Wait> Inner()
        {
            busy++;
            try
            {
                yield return Wait.Frame;
                yield return Wait.Frame;
                if (way == "throw") throw new InvalidOperationException("on purpose");
                if (way != "end") yield return Wait.Until(() => false);
            }
            finally
            {
                busy--;
            }
        }
    }

    [Fact]
    public void On_a_sleeping_object_nothing_starts_and_nothing_throws()
    {
        var owner = new Idle();
        _ = new SceneObject(active: false) { owner }.Enter();
        Assert.True(owner.Run(Steps()).Ended);
        Assert.Empty(_steps);

        IEnumerator<Wait> Steps()
        {
            _steps.Add("ran");
            yield break;
        }
    }

    [Fact]
    public void What_an_owner_starts_in_its_last_moment_ends_with_it()
    {
        var farewell = new Farewell();
        _ = new SceneObject { farewell }.Enter();
        farewell.Object.Destroy();
        Step(3);
        Assert.True(farewell.Last!.Ended);
    }

    private sealed class Idle : Component;

    private sealed class Farewell : Component
    {
        public Routine? Last { get; private set; }

        protected override void OnDestroyed() => Last = Run(Steps());

        private static IEnumerator<Wait> Steps()
        {
            yield return Wait.Until(static () => false);
        }
    }
}
