namespace Lumo.Engine.Tests;

public class ParticleTests : WorldTest
{
    private static readonly Picture Dot = Picture.Whole("dot", new Texture("dot", 10, 10));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_burst_lives_as_long_as_its_particles_can_whether_or_not_anybody_looks(bool watched)
    {
        World.Drawing.IsWatched = watched;
        var particles = new Particles(new ParticleRecipe { Pictures = [Dot], Duration = 0.5f, Life = (0.2f, 0.5f), Bursts = [new(0, 5, 9)], Rate = 20 });
        _ = new SceneObject { particles }.Enter();
        Step(3);
        if (watched) Assert.InRange(particles.Alive.Length, 5, 11);
        else Assert.Equal(0, particles.Alive.Length);
        Seconds(0.85);
        Assert.True(particles.IsPlaying);
        Seconds(0.2);
        Assert.False(particles.IsPlaying);
        Assert.Equal(0, particles.Alive.Length);
    }

    [Fact]
    public void Stopping_lets_living_particles_finish()
    {
        World.Drawing.IsWatched = true;
        var particles = new Particles(new ParticleRecipe { Pictures = [Dot], Loops = true, Rate = 60, Life = 0.5f });
        _ = new SceneObject { particles }.Enter();
        Seconds(3);
        Assert.InRange(particles.Alive.Length, 27, 31);
        particles.Stop();
        Seconds(0.25);
        Assert.InRange(particles.Alive.Length, 10, 20);
        Seconds(0.3);
        Assert.False(particles.IsPlaying);
    }

    /// <summary>An effect that moves ten units in a frame has to leave a trail, not heaps ten units apart.</summary>
    [Fact]
    public void A_trail_has_no_gaps()
    {
        World.Drawing.IsWatched = true;
        var particles = new Particles(new ParticleRecipe { Pictures = [Dot], Loops = true, Rate = 6000, Trails = true });
        var effect = new SceneObject { particles }.Enter();
        Step();
        for (var i = 0; i < 3; i++)
        {
            effect.Position += new System.Numerics.Vector3(10, 0, 0);
            Step();
        }
        var places = particles.Alive.ToArray().Select(particle => particle.Position.X).Order().ToList();
        Assert.InRange(places[^1], 28, 30);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 0, 2));
    }
}
