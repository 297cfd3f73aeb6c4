using System.Runtime.InteropServices;

namespace Lumo.Engine;

/// <summary>
/// A cloud of small pictures that follow a recipe. Whether it plays is a matter of time alone, so a game runs the same
/// where nobody watches; the particles themselves only move where somebody does.
/// </summary>
public sealed class Particles(ParticleRecipe recipe) : Visual, IAnimated
{
    private readonly List<Particle> _particles = [];
    private float _time, _given, _due;
    private int _born;
    private bool _gives;
    private Vector2 _place, _wayBack;

    public ParticleRecipe Recipe { get; } = recipe;

    /// <summary>Starts by itself when it comes into the world or is switched on.</summary>
    public bool PlaysOnWake { get; set; } = true;

    /// <summary>True until the last particle can have gone.</summary>
    public bool IsPlaying { get; private set; }

    private Vector2 Place => Object.Matrix.Translation;

    /// <summary>The particles to draw, oldest first.</summary>
    public ReadOnlySpan<Particle> Alive => CollectionsMarshal.AsSpan(_particles);

    /// <summary>Starts from the beginning; with all below it when asked.</summary>
    public void Play(bool withChildren = true)
    {
        _time = _given = _due = 0;
        _gives = IsPlaying = true;
        _place = Place;
        // what comes at the very start is to be seen in this frame
        Give(float.Epsilon);
        if (withChildren) Below(static child => child.Play(false));
    }

    /// <summary>Gives off no more; living particles finish.</summary>
    public void Stop(bool withChildren = true)
    {
        if (_gives)
        {
            _gives = false;
            _time = 0;
        }
        if (withChildren) Below(static child => child.Stop(false));
    }

    /// <summary>Ends it with all its particles at once.</summary>
    public void Clear(bool withChildren = true)
    {
        _particles.Clear();
        _gives = IsPlaying = false;
        if (withChildren) Below(static child => child.Clear(false));
    }

    protected override void OnEnabled()
    {
        if (PlaysOnWake) Play(false);
    }

    protected override void OnDisabled() => Clear(false);

    void IAnimated.Animate(float delta)
    {
        if (!IsPlaying) return;
        _time += delta;
        if (World.Current.Drawing.IsWatched) Move(delta);
        var end = Recipe.Delay + Recipe.Duration;
        if (_gives)
        {
            _wayBack = _place - Place;
            _place = Place;
            Give(MathF.Min(_time, end));
            if (_time < end) return;
            if (Recipe.Loops)
            {
                _time -= Recipe.Duration;
                _given = 0;
                Give(_time);
                return;
            }
            _gives = false;
            _time -= end;
        }
        if (_time < Recipe.Life.Most) return;
        IsPlaying = false;
        _particles.Clear();
    }

    /// <summary>Bears what is due before a time and has not been born yet.</summary>
    private void Give(float time)
    {
        var (from, to) = (_given, time - Recipe.Delay);
        if (to <= 0) return;
        _given = to;
        if (!World.Current.Drawing.IsWatched) return;
        for (var i = 0; i < Recipe.Bursts.Count; i++)
            if (Recipe.Bursts[i] is var burst && burst.Time >= from && burst.Time < to)
                Bear(Chance.Looks.Range(burst.Least, burst.Most + 1));
        _due += (to - from) * Recipe.Rate;
        Bear((int)_due);
        _due -= (int)_due;
    }

    private void Bear(int count)
    {
        var chance = Chance.Looks;
        for (; count > 0; count--)
        {
            var (sin, cos) = MathF.SinCos((Recipe.Direction + chance.Range(-Recipe.Spread, Recipe.Spread)) * (MathF.PI / 180));
            var way = new Vector2(cos, sin);
            var at = chance.Direction() * MathF.Sqrt(chance.Value) * Recipe.Area;
            if (Recipe.Radiates && at != Vector2.Zero) way = Vector2.Normalize(at);
            var speed = way * Recipe.Speed.Pick(chance);
            var size = Recipe.Size.Pick(chance);
            if (Recipe.Trails)
            {
                ref readonly var matrix = ref Object.Matrix;
                // anywhere on the way of this frame: a quick effect would leave clumps otherwise
                at = Vector2.Transform(at, matrix) + _wayBack * chance.Value;
                speed = Vector2.TransformNormal(speed, matrix);
                size *= Object.Scale.X;
            }
            var particle = new Particle
            {
                Picture = chance.Pick(Recipe.Pictures),
                Position = at,
                Speed = speed,
                BornSize = size,
                Angle = Recipe.Angle.Pick(chance),
                Spin = Recipe.Spin.Pick(chance),
                Life = MathF.Max(0.01f, Recipe.Life.Pick(chance)),
                BornColor = chance.Pick(Recipe.Colors),
                Number = ++_born,
            };
            Show(ref particle);
            _particles.Add(particle);
        }
    }

    private void Move(float delta)
    {
        var kept = 0;
        var all = CollectionsMarshal.AsSpan(_particles);
        var slowing = MathF.Max(0, 1 - Recipe.Drag * delta);
        for (var i = 0; i < all.Length; i++)
        {
            ref var particle = ref all[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life) continue;
            particle.Speed = particle.Speed * slowing + Recipe.Pull * delta;
            particle.Position += particle.Speed * delta;
            particle.Angle += particle.Spin * delta;
            Show(ref particle);
            all[kept++] = particle;
        }
        _particles.RemoveRange(kept, all.Length - kept);
    }

    /// <summary>Gives a particle the looks of its age.</summary>
    private void Show(ref Particle particle)
    {
        var share = particle.Age / particle.Life;
        if (Recipe.Points) particle.Angle = MathF.Atan2(particle.Speed.Y, particle.Speed.X) * (180 / MathF.PI) + 90;
        particle.Size = particle.BornSize * Recipe.Growth.At(share);
        particle.Color = particle.BornColor.WithAlpha(particle.BornColor.A * Recipe.Opacity.At(share));
    }

    internal override void Paint(Canvas canvas)
    {
        ref readonly var place = ref Object.Matrix;
        foreach (ref var particle in CollectionsMarshal.AsSpan(_particles))
        {
            canvas.Begin(this, particle.Number, ref particle.Piece);
            var size = particle.Size / particle.Picture.Frame.Height;
            var matrix = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(particle.Angle * (MathF.PI / 180));
            matrix.Translation = particle.Position;
            canvas.Draw(particle.Picture, Recipe.Trails ? matrix : matrix * place, (particle.Color * Color).ToInk(Recipe.Glows));
        }
    }

    private void Below(Action<Particles> action)
    {
        foreach (var child in Object.Children) child.CollectBelow<Particles>().ForEach(action);
    }
}
