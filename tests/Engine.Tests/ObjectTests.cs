using System.Numerics;

namespace Lumo.Engine.Tests;

public class ObjectTests : WorldTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Hooks_come_in_their_order_and_only_while_active()
    {
        var probe = new Probe(_calls, "a");
        var thing = new SceneObject("thing", active: false) { probe }.Enter();
        Step();
        Assert.Empty(_calls);

        thing.Active = true;
        Assert.Equal(["a wake", "a on"], _calls);
        Step();
        Step();
        thing.Active = false;
        Step();
        thing.Active = true;
        Step();
        thing.Destroy();
        Assert.True(thing != null);
        Step();
        Assert.Equal(
            ["a wake", "a on", "a start", "a update", "a late", "a update", "a late", "a off", "a on", "a update", "a late",
             "a update", "a late", "a off", "a gone"], _calls);
        Assert.True(thing == null && probe == null);
        thing!.Destroy();
        Step();
    }

    [Fact]
    public void Whole_trees_wake_before_anyone_is_enabled_and_parents_first()
    {
        _ = new SceneObject { new Probe(_calls, "parent"), new SceneObject { new Probe(_calls, "child") } }.Enter();
        Assert.Equal(["parent wake", "child wake", "parent on", "child on"], _calls);
    }

    [Fact]
    public void Updates_go_by_order_then_by_age_also_after_a_rest()
    {
        var first = new SceneObject { new Probe(_calls, "1") }.Enter();
        _ = new SceneObject { new Probe(_calls, "2") }.Enter();
        _ = new SceneObject { new Probe(_calls, "0") { Order = -1 } }.Enter();
        Step();
        first.Active = false;
        Step();
        first.Active = true;
        _calls.Clear();
        Step();
        Assert.Equal(["0 update", "1 update", "2 update"], _calls.Where(call => call.EndsWith("update")));
    }

    [Fact]
    public void A_failing_hook_stops_nobody_else()
    {
        _ = new SceneObject { new Probe(_calls, "bad") { Fails = true }, new Probe(_calls, "good") }.Enter();
        Step(2);
        Assert.Equal(2, _calls.Count(call => call == "good update"));
        Assert.Equal(2, TakeFailures().Count);
    }

    [Fact]
    public void A_new_scene_ends_all_but_what_is_kept()
    {
        var built = 0;
        using var world = new World(new WorldOptions { Scenes = new Dictionary<string, Action> { ["next"] = () => built++ } });
        using var _ = world.Bind();
        var kept = new SceneObject("kept").Enter();
        kept.KeepAcrossScenes();
        var left = new SceneObject("left").Enter();
        var load = world.Scenes.Load("next");
        Assert.False(load.Ended);
        world.Step();
        Assert.True(load.Ended && built == 1 && kept != null && left == null);
        Assert.Same(kept, world.Objects.Find("kept"));
    }

    [Fact]
    public void Places_follow_parents_and_survive_a_change_of_parent()
    {
        var child = new SceneObject("child", at: new(1, 0));
        var parent = new SceneObject("parent", at: new(10, 0), angle: 90, scale: 2) { child }.Enter();
        Near(new(10, 2, 0), child.Position);
        parent.LocalPosition = new(20, 0, 5);
        Near(new(20, 2, 5), child.Position);

        child.SetParent(null);
        Near(new(20, 2, 5), child.LocalPosition);
        Assert.Equal((90, 2), (child.LocalAngle, child.LocalScale.X), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.001f);
        child.SetParent(parent, keepPlace: false);
        Near(new(16, 40, 10), child.Position);

        // seen from the side a card has no width
        child.LocalAngles = new(0, 90, 0);
        Assert.True(MathF.Abs(child.ToWorld(Vector2.UnitX).Y - child.Position.Y) < 0.001f);
    }

    private static void Near(Vector3 expected, Vector3 found) =>
        Assert.True(Vector3.Distance(expected, found) < 0.001f, $"{expected} expected, {found} found");

    private sealed class Probe(List<string> calls, string name) : Component, IUpdated, ILateUpdated
    {
        public int Order { get; init; }
        public bool Fails { get; init; }
        public int UpdateOrder => Order;

        public void Update()
        {
            if (Fails) throw new InvalidOperationException("on purpose");
            calls.Add(name + " update");
        }

        public void LateUpdate() => calls.Add(name + " late");

        protected override void OnWake() => calls.Add(name + " wake");
        protected override void OnEnabled() => calls.Add(name + " on");
        protected override void OnStart() => calls.Add(name + " start");
        protected override void OnDisabled() => calls.Add(name + " off");
        protected override void OnDestroyed() => calls.Add(name + " gone");
    }
}
