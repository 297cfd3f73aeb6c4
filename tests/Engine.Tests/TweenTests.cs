namespace Lumo.Engine.Tests;

public class TweenTests : WorldTest
{
    private readonly SceneObject _thing = new("thing");
    private readonly List<string> _calls = [];

    public TweenTests() => _thing.Enter();

    [Fact]
    public void It_starts_where_things_stand_after_its_delay_and_ends_exactly()
    {
        var tween = _thing.LocalMoveTo(new System.Numerics.Vector2(10, 0), 1).Ease(Ease.Linear).After(0.5f).OnDone(() => _calls.Add("done"));
        Seconds(0.4);
        _thing.LocalPosition = new(2, 0, -1);
        Seconds(0.6);
        Assert.Equal(6, _thing.LocalPosition.X, 0.2);
        Seconds(0.6);
        Assert.Equal((10, -1), (_thing.LocalPosition.X, _thing.LocalPosition.Z));
        Assert.Equal(["done"], _calls);
        Assert.True(tween.Ended);
    }

    [Fact]
    public void Runs_repeat_go_back_or_go_on()
    {
        foreach (var (repeat, expected) in new[] { (Repeat.Again, 5f), (Repeat.BackAndForth, 5f), (Repeat.Onwards, 25f) })
        {
            var value = 0f;
            var tween = Tweens.Number(0, 10, 1, v => value = v).Ease(Ease.Linear).Loop(3, repeat);
            Seconds(2.5);
            Assert.Equal(expected, value, 0.2);
            Seconds(0.6);
            Assert.Equal(repeat == Repeat.Onwards ? 30 : 10, value);
            Assert.True(tween.Ended);
        }
    }

    [Fact]
    public void A_sequence_calls_in_order_also_when_it_is_fast()
    {
        var value = 0f;
        var sequence = new Sequence()
            .Append(Tweens.Number(0, 1, 0.2f, v => value = v))
            .Call(() => _calls.Add($"after first {value}"))
            .Interval(0.3f)
            .Join(Tweens.Number(1, 2, 0.1f, v => value = v))
            .CallAt(0.1f, () => _calls.Add("early"))
            .Append(new Sequence().Call(() => _calls.Add("nested")))
            .OnDone(() => _calls.Add("done"));
        Assert.Equal(0.5f, sequence.Duration, 0.0001);
        sequence.Speed = 0.45f * World.StepsPerSecond;
        Step();
        sequence.Speed = 1;
        Assert.Equal(["early", "after first 1"], _calls);
        Assert.Equal(2, value);
        Seconds(0.1);
        Assert.Equal(["early", "after first 1", "nested", "done"], _calls);
    }

    [Fact]
    public void An_endless_sequence_calls_again_in_each_run()
    {
        var sequence = new Sequence().Interval(0.5f).Call(() => _calls.Add("beat")).Loop();
        Seconds(1.8);
        Assert.Equal(3, _calls.Count);
        sequence.Kill();
        Seconds(1);
        Assert.Equal(3, _calls.Count);
    }

    [Fact]
    public void A_killed_one_calls_nothing_and_an_empty_one_is_done_in_the_next_step()
    {
        var killed = _thing.ScaleTo(2, 1).OnDone(() => _calls.Add("killed"));
        new Sequence().OnDone(() => _calls.Add("empty"));
        Assert.Empty(_calls);
        Step();
        killed.Kill();
        Seconds(2);
        Assert.Equal(["empty"], _calls);

        _thing.ScaleTo(3, 1).OnDone(() => _calls.Add("completed"));
        _thing.KillTweens(complete: true);
        Assert.Equal(3, _thing.LocalScale.X);
        Assert.Equal(["empty", "completed"], _calls);
    }

    [Fact]
    public void It_ends_quietly_with_what_it_moves_and_the_sequence_around_it_goes_on()
    {
        new Sequence()
            .Append(_thing.MoveXTo(5, 1).OnDone(() => _calls.Add("moved")))
            .Call(() => _calls.Add("went on"));
        var alone = _thing.MoveYTo(5, 1).OnDone(() => _calls.Add("alone"));
        Seconds(0.5);
        _thing.Destroy();
        Seconds(1);
        Assert.Equal(["went on"], _calls);
        Assert.True(alone.Ended);
    }

    [Fact]
    public void Turning_takes_the_shorter_way_unless_told_otherwise()
    {
        _thing.LocalAngle = 350;
        _thing.TurnTo(10, 1).Ease(Ease.Linear);
        Seconds(0.5);
        Assert.Equal(360, _thing.LocalAngle, 1.0);
        Seconds(0.6);
        Assert.Equal(370, _thing.LocalAngle, 0.01);
        _thing.TurnTo(10, 1, shorterWay: false).Ease(Ease.Linear);
        Seconds(0.5);
        Assert.Equal(190, _thing.LocalAngle, 7.0);
    }

    [Fact]
    public void Every_ease_leads_from_start_to_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Eases.At(ease, 0), 0.001);
            Assert.Equal(1, Eases.At(ease, 1), 0.001);
            Assert.InRange(Eases.At(ease, 0.5f), -0.5f, 1.5f);
        }
        Assert.True(Eases.At(Ease.OutBack, 0.7f) > 1 && Eases.At(Ease.InBack, 0.3f) < 0);
        Assert.True(Eases.At(Ease.OutQuad, 0.3f) > 0.3f && Eases.At(Ease.InQuad, 0.3f) < 0.3f);
    }
}
