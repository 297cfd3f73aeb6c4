/*
 * Checks Spawn and Recycle with and without a pool: pooled instances are switched off and reused,
 * others are gone after the next step.
 */
namespace Lumo.Game.Tests.Core;

public class ObjectPoolTests : WorldTest
{
    private readonly Template _template = new("ball", () => new SceneObject());

    [Fact]
    public void Instances_come_back_and_lost_ones_are_passed_over()
    {
        _template.CreatePool(3);
        Assert.Equal(3, ObjectPool.Instance.CountPooled(_template));
        var first = _template.Spawn(new(1, 2, 0));
        Assert.True(first.Active);
        first.Recycle();
        Assert.False(first.Active);
        _template.Spawn();
        _template.Spawn();
        Assert.Same(first, _template.Spawn());

        // Recycling an instance that is already back destroys it, so Spawn must pass over it. The
        // two still out and the new one make 3.
        first.Recycle();
        first.Recycle();
        Step();
        Assert.True(first == null);
        Assert.NotSame(first, _template.Spawn());
        Assert.Equal(3, ObjectPool.Instance.CountSpawned(_template));
    }

    [Fact]
    public void Without_a_pool_an_instance_is_made_and_destroyed()
    {
        var ball = _template.Spawn();
        Assert.False(ObjectPool.Instance.IsSpawned(ball));
        ball.Recycle();
        Step();
        Assert.True(ball == null);
    }
}
