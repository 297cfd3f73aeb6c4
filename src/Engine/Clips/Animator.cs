namespace Lumo.Engine;

/// <summary>Plays clips on the parts below its object, one at a time.</summary>
public sealed class Animator(params Clip[] clips) : Component, IAnimated
{
    private readonly List<Channel> _channels = [];
    private float _time, _blended;

    /// <summary>Told of the events in clips, by name.</summary>
    public event Action<string>? Happened;

    /// <summary>Told when a clip has reached its end; a looping one at the end of each run.</summary>
    public event Action<Clip>? Completed;

    /// <summary>The clip that plays or has played last.</summary>
    public Clip? Current { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>
    /// Seconds in which a clip takes over from what the one before has left; parts that it leaves out go back to where
    /// they were built. With 0 a clip stands at once, and such parts stay as they are.
    /// </summary>
    public float Blend { get; set; }

    /// <summary>Starts a clip by name, from a share of its length. One that starts later than at its beginning stands at once.</summary>
    public void Play(string name, float from = 0)
    {
        foreach (var clip in clips)
        {
            if (clip.Name != name) continue;
            Play(clip, from);
            return;
        }
        throw new ArgumentException($"There is no clip \"{name}\" on \"{Object}\".");
    }

    public void Play(Clip clip, float from = 0)
    {
        Current = clip;
        IsPlaying = true;
        foreach (var channel in _channels) channel.Track = null;
        foreach (var track in clip.Tracks) ChannelOf(track).Track = track;
        foreach (var channel in _channels) channel.From = Get(channel.Part, channel.What);
        _time = from * clip.Seconds;
        _blended = from > 0 ? Blend : 0;
        Show();
        // an event at the very start belongs to the start, not to the frame after it
        if (from == 0) Tell(-1, 0);
    }

    void IAnimated.Animate(float delta)
    {
        if (!IsPlaying || Current is not { } clip) return;
        var before = _time;
        _time += delta;
        _blended += delta;
        var ended = _time >= clip.Seconds;
        if (ended) _time = clip.Seconds;
        Show();
        Tell(before, _time);
        // a listener may have started another clip
        if (!ended || !IsPlaying || !ReferenceEquals(clip, Current)) return;
        if (clip.Loops) _time = 0;
        else IsPlaying = false;
        Completed?.Invoke(clip);
    }

    private void Tell(float from, float to)
    {
        var clip = Current;
        foreach (var (time, name) in clip!.Events)
        {
            if (time <= from || time > to) continue;
            Happened?.Invoke(name);
            if (!ReferenceEquals(clip, Current)) return;
        }
    }

    private void Show()
    {
        var share = _blended < Blend ? Eases.At(Ease.InOutSine, _blended / Blend) : 1;
        foreach (var channel in _channels)
        {
            if (channel.Track == null && Blend <= 0) continue;
            var value = channel.Track?.At(_time) ?? channel.Rest;
            Set(channel.Part, channel.What, channel.What == Moves.Active ? value : channel.From + (value - channel.From) * share);
        }
    }

    private static float Get(SceneObject part, Moves what) => what switch
    {
        Moves.X => part.LocalPosition.X,
        Moves.Y => part.LocalPosition.Y,
        Moves.Scale or Moves.ScaleX => part.LocalScale.X,
        Moves.ScaleY => part.LocalScale.Y,
        Moves.Angle => part.LocalAngle,
        Moves.AngleX => part.LocalAngles.X,
        Moves.AngleY => part.LocalAngles.Y,
        Moves.Active => part.Active ? 1 : 0,
        _ => part.Get<Visual>()?.Alpha ?? 1,
    };

    private static void Set(SceneObject part, Moves what, float value)
    {
        switch (what)
        {
            case Moves.X: part.LocalPosition = part.LocalPosition with { X = value }; break;
            case Moves.Y: part.LocalPosition = part.LocalPosition with { Y = value }; break;
            case Moves.Scale: part.LocalScale = new(value, value, 1); break;
            case Moves.ScaleX: part.LocalScale = part.LocalScale with { X = value }; break;
            case Moves.ScaleY: part.LocalScale = part.LocalScale with { Y = value }; break;
            case Moves.Angle: part.LocalAngle = value; break;
            case Moves.AngleX: part.LocalAngles = part.LocalAngles with { X = value }; break;
            case Moves.AngleY: part.LocalAngles = part.LocalAngles with { Y = value }; break;
            case Moves.Active: part.Active = value >= 0.5f; break;
            case Moves.Alpha:
                foreach (var component in part.Components)
                    if (component is Visual visual)
                        visual.Alpha = value;
                break;
        }
    }

    private Channel ChannelOf(Clip.Track track)
    {
        foreach (var known in _channels)
            if (ReferenceEquals(known.Name, track.Part) && known.What == track.What)
                return known;
        var part = Search(Object, track.Part) ?? throw new ArgumentException($"\"{Object}\" has no part \"{track.Part}\".");
        var channel = new Channel(track.Part, part, track.What, Get(part, track.What));
        _channels.Add(channel);
        return channel;
    }

    private static SceneObject? Search(SceneObject thing, Part part)
    {
        if (ReferenceEquals(thing.Part, part)) return thing;
        foreach (var child in thing.Children)
            if (Search(child, part) is { } found)
                return found;
        return null;
    }

    /// <summary>One thing about one part that clips have moved so far.</summary>
    /// <param name="name">What clips call the part.</param>
    /// <param name="part">The part itself.</param>
    /// <param name="what">What moves.</param>
    /// <param name="rest">Its value before any clip.</param>
    private sealed class Channel(Part name, SceneObject part, Moves what, float rest)
    {
        public Part Name => name;
        public SceneObject Part => part;
        public Moves What => what;
        public float Rest => rest;

        /// <summary>Of the clip that plays, or null when that leaves it out.</summary>
        public Clip.Track? Track { get; set; }

        /// <summary>Its value when the clip began.</summary>
        public float From { get; set; }
    }
}
