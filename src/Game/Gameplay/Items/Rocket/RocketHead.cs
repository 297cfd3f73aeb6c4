namespace Lumo.Game.Gameplay;

/// <summary>A half of a rocket that flies off. It is only there to be seen: what it hits is a matter of time.</summary>
public sealed class RocketHead : Component
{
    /// <summary>Farther than any screen reaches.</summary>
    private const float Way = 18;

    private const float StreakSeconds = 0.16f;

    private static readonly Template Template = new("RocketHead", static () =>
    {
        const int order = ParticlePlayer.UsualOrder + 50;
        var head = new Sprite { Layer = Layers.Mechanics, Order = order + 4 };
        var flame = new Sprite { Layer = Layers.Mechanics, Order = order + 3 };
        var streak = new SceneObject("Streak", at: new(-0.1f, 0))
        {
            new Sprite(Art.Effects.Trail) { Layer = Layers.Mechanics, Order = order + 1, Color = Color.Hex("#FFB347"), Glows = true },
        };
        var tail = new SceneObject("Tail", at: new(-0.35f, 0))
        {
            new Particles(BlastEffects.TrailSmoke) { Layer = Layers.Mechanics, Order = order },
            new Particles(BlastEffects.TrailStars) { Layer = Layers.Mechanics, Order = order + 2 },
        };
        var behind = new SceneObject("Behind") { streak, tail };
        return new SceneObject { new RocketHead { _head = head, _flame = flame, _behind = behind, _streak = streak }, head, flame, behind };
    });

    private Sprite _head = null!, _flame = null!;
    private SceneObject _behind = null!, _streak = null!;

    /// <summary>Lets one fly off, if anybody looks.</summary>
    /// <param name="from">Middle of the rocket in the world.</param>
    /// <param name="way">Left, right, up or down.</param>
    public static void Launch(Vector3 from, Direction way)
    {
        if (!World.Current.Drawing.IsWatched) return;
        Template.CreatePool();
        Template.Spawn<RocketHead>(from).Fly(way);
    }

    private void Fly(Direction way)
    {
        (_head.Picture, _flame.Picture, _behind.LocalAngle) = way switch
        {
            Direction.Left => (Art.Items.RocketHeadLeft, Art.Items.RocketFlameLeft, 180),
            Direction.Right => (Art.Items.RocketHeadRight, Art.Items.RocketFlameRight, 0),
            Direction.Up => (Art.Items.RocketHeadUp, Art.Items.RocketFlameUp, 90),
            _ => (Art.Items.RocketHeadDown, Art.Items.RocketFlameDown, 270),
        };
        var (x, y) = way.Step();
        Object.MoveBy(new Vector2(x, y) * Way, Way * RocketFlight.SecondsPerCell).Ease(Ease.Linear).OnDone(this.Recycle);
        _streak.LocalScale = new Vector3(0.2f, 0.7f, 1);
        _streak.ScaleTo(new Vector3(1.9f, 1.1f, 1), StreakSeconds);
    }
}
