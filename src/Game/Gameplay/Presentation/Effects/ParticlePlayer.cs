namespace Lumo.Game.Gameplay;

/// <summary>
/// An effect of one or more clouds of particles. It starts when it comes into the scene, and goes back to its pool by
/// itself when the last particle has gone.
/// </summary>
public sealed class ParticlePlayer : Component, IUpdated
{
    /// <summary>Above all that stands on the board, below what flies to the goals.</summary>
    public const int UsualOrder = 2000;

    private Particles[] _clouds = [];

    /// <summary>The clouds that take the colour of what the effect belongs to.</summary>
    public IReadOnlyList<Particles> ParticlesToPaint { get; init; } = [];

    /// <summary>Order of the first cloud; the others lie above it.</summary>
    public int Order { get; init; } = UsualOrder;

    protected override void OnWake()
    {
        _clouds = [.. Object.CollectBelow<Particles>()];
        Sort(new Sorting(Layers.Mechanics, Order));
    }

    public ParticlePlayer SetColor(Color color)
    {
        foreach (var cloud in ParticlesToPaint) cloud.Color = color;
        return this;
    }

    public ParticlePlayer Sort(Sorting first)
    {
        for (var i = 0; i < _clouds.Length; i++) _clouds[i].Sorting = first with { Order = first.Order + i };
        return this;
    }

    /// <summary>Gives off no more particles; those that live may finish.</summary>
    public void SoftStop()
    {
        foreach (var cloud in _clouds) cloud.Stop(withChildren: false);
    }

    /// <summary>Ends it at once.</summary>
    public void HardStop()
    {
        Object.SetParent(null, keepPlace: false);
        this.Recycle();
    }

    public void Update()
    {
        foreach (var cloud in _clouds)
            if (cloud.IsPlaying)
                return;
        HardStop();
    }
}
