using Lumo.Game.Gameplay;

namespace Lumo.Game.Tests.Gameplay.Specials;

public class EffectTests : WorldTest
{
    private static readonly Template Puff = Debris.PaintedEffect("Puff", painted: [Debris.Bits], Debris.Puff);
    private static readonly Template Glimmer = Debris.Effect("Glimmer", Debris.Puff with { Loops = true });

    [Fact]
    public void An_effect_is_seen_at_once_and_goes_back_to_its_pool()
    {
        Assert.Null(ParticlePool.PlayParticle(Puff, Vector3.Zero));
        World.Drawing.IsWatched = true;
        var player = ParticlePool.PlayParticle(Puff, new Vector3(3, 2, 0))!.SetColor(Color.Black);
        var clouds = player.Object.CollectBelow<Particles>();
        Assert.All(clouds, cloud => Assert.NotEqual(0, cloud.Alive.Length));
        Assert.Equal([Color.Black, Color.White], clouds.Select(cloud => cloud.Color));
        Seconds(0.3);
        Assert.Equal(0, ObjectPool.Instance.CountPooled(Puff));
        Seconds(1);
        Assert.Equal(1, ObjectPool.Instance.CountPooled(Puff));
        Assert.Same(player, ParticlePool.PlayParticle(Puff, Vector3.Zero));
    }

    [Fact]
    public void An_effect_on_an_item_ends_with_it()
    {
        World.Drawing.IsWatched = true;
        var item = SolidColorLook.Resources.Template!.Create().Get<SolidColorItem>()!;
        var player = ParticlePool.PlayParticle(Glimmer, item)!;
        Seconds(3);
        Assert.Same(item.Object, player.Object.Parent);
        item.OnBeforeRemove();
        Assert.Equal(1, ObjectPool.Instance.CountPooled(Glimmer));
    }

    [Fact]
    public void A_thing_shaken_twice_comes_back_to_where_it_stood()
    {
        var thing = new SceneObject(at: new(1, 2)).Enter();
        var shake = thing.Shake(0.3f, 0.2f, 0);
        Seconds(0.1);
        Assert.InRange(thing.LocalPosition.X, 0.8f, 0.999f);
        Assert.Same(shake, thing.Shake(0.3f, 0.1f, 0.1f, ShakeDirection.X));
        Seconds(0.3);
        Assert.Equal((false, 2), (shake.IsShakedCompleted, thing.LocalPosition.Y));
        Seconds(0.2);
        Assert.Equal((true, new Vector3(1, 2, 0)), (shake.IsShakedCompleted, thing.LocalPosition));
        Assert.Null(thing.Get<ShakeAnimation>());
    }
}
