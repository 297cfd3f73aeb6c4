namespace Lumo.Engine;

/// <summary>What an effect is made of. Lengths in local units, times in seconds, angles in degrees against the clock.</summary>
public sealed record ParticleRecipe
{
    /// <summary>Each particle takes one of these by chance.</summary>
    public required IReadOnlyList<Picture> Pictures { get; init; }

    /// <summary>How long it gives off particles, once or again and again.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }
    public float Delay { get; init; }

    /// <summary>Particles a second while it lasts.</summary>
    public float Rate { get; init; }

    /// <summary>Particles that come all at once.</summary>
    public IReadOnlyList<Burst> Bursts { get; init; } = [];

    public Span Life { get; init; } = 1;
    public Span Speed { get; init; }
    public Span Size { get; init; } = 1;

    /// <summary>How a particle is turned when it is born.</summary>
    public Span Angle { get; init; }

    /// <summary>Degrees that it turns in a second.</summary>
    public Span Spin { get; init; }

    /// <summary>Where particles are born: inside an ellipse of these half widths.</summary>
    public Vector2 Area { get; init; }

    /// <summary>The direction they leave in, and how far it spreads to both sides; 180 is all round.</summary>
    public float Direction { get; init; } = 90;

    public float Spread { get; init; } = 180;

    /// <summary>Flies away from the middle instead, or with a negative speed towards it.</summary>
    public bool Radiates { get; init; }

    /// <summary>Pull in a second, as a change of speed.</summary>
    public Vector2 Pull { get; init; }

    /// <summary>Share of the speed that is lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Each particle takes one of these by chance.</summary>
    public IReadOnlyList<Color> Colors { get; init; } = [Color.White];

    /// <summary>Size over its life, as a factor.</summary>
    public Curve Growth { get; init; } = Curve.Flat(1);

    /// <summary>Opacity over its life.</summary>
    public Curve Opacity { get; init; } = new(new(0, 1), new(0.7f, 1), new(1, 0));

    /// <summary>Adds light to what is behind instead of covering it.</summary>
    public bool Glows { get; init; }

    /// <summary>Turns with its flight, its lower end ahead, as a drop falls; instead of its own angle.</summary>
    public bool Points { get; init; }

    /// <summary>Stays where it was born when the effect moves on, as a trail does.</summary>
    public bool Trails { get; init; }

    /// <param name="Time">After the start.</param>
    /// <param name="Least">Particles at least.</param>
    /// <param name="Most">Particles at most.</param>
    public readonly record struct Burst(float Time, int Least, int Most);
}

/// <summary>A range of numbers from which one is taken by chance. A single number stands for itself.</summary>
public readonly record struct Span(float Least, float Most)
{
    public static implicit operator Span(float value) => new(value, value);
    public static implicit operator Span((float Least, float Most) range) => new(range.Least, range.Most);

    internal float Pick(Randomness chance) => Least == Most ? Least : chance.Range(Least, Most);
}
