using System.Collections.Concurrent;

namespace Lumo.Engine;

/// <summary>
/// One running game with everything that belongs to it: scenes, clocks, chance, tweens, input, sounds, preferences
/// and all values that look static (<see cref="WorldValue{T}"/>). Worlds don't know each other; any number can run
/// in one process, each bound to the thread that steps it.
/// </summary>
public sealed class World : IDisposable
{
    public const int StepsPerSecond = 60;

    [ThreadStatic] private static World? _current;

    private readonly ConcurrentQueue<Action> _inbox = new();
    private readonly Action<string> _log;
    private readonly Lazy<Fonts> _fonts;
    private object?[] _slots = new object?[256];
    private bool _disposed;

    public World(WorldOptions? options = null)
    {
        options ??= new WorldOptions();
        _log = options.Log ?? (static text => Console.Error.WriteLine(text));
        Device = options.Device ?? new SteppedClock();
        PlayChance = new Randomness(options.Seed);
        LooksChance = new Randomness(~options.Seed);
        Files = new GameFiles(options.ContentFolder ?? ContentFolder.Find());
        DataFolder = options.DataFolder;
        Language = options.Language;
        Preferences = new Preferences(DataFolder == null ? null : Path.Combine(DataFolder, "preferences.json"), _log);
        _fonts = new Lazy<Fonts>(() => new Fonts(Files, options.TextGuide));
        Drawing = new DrawingWorld(this);
        Objects = new ObjectWorld(this);
        Routines = new RoutineWorld(this);
        Tweens = new TweenWorld(this);
        Voices = new VoiceWorld(this);
        Scenes = new SceneWorld(this, options.Scenes);
    }

    /// <summary>The world bound to the running thread.</summary>
    public static World Current =>
        _current ?? throw new InvalidOperationException("No world is bound to this thread. Use World.Bind or World.Step.");

    public Clock Clock { get; } = new();
    public DeviceClock Device { get; }
    public ObjectWorld Objects { get; }
    public DrawingWorld Drawing { get; }
    public Screen Screen { get; } = new();
    public Input Input { get; } = new();
    public VoiceWorld Voices { get; }
    public SceneWorld Scenes { get; }
    public Preferences Preferences { get; }

    /// <summary>The packaged files.</summary>
    public GameFiles Files { get; }

    /// <summary>Where the player's data lies; null when nothing is to be kept.</summary>
    public string? DataFolder { get; }

    /// <summary>The language that the device is set to, such as "en-GB" or "zh-Hant".</summary>
    public string Language { get; }

    /// <summary>True while the player is away.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>True once the game wants its program to end.</summary>
    public bool ExitRequested { get; private set; }

    /// <summary>Asked when the player closes the window. Without an answer, or with true, the program ends.</summary>
    public Func<bool>? Closing { get; set; }

    /// <summary>Told of every exception that a hook, routine or callback let through.</summary>
    public event Action<Exception>? Failed;

    /// <summary>Called when all of a frame has happened: the place to make it last.</summary>
    public event Action? FrameEnded;

    internal Randomness PlayChance { get; }
    internal Randomness LooksChance { get; }
    internal RoutineWorld Routines { get; }
    internal TweenWorld Tweens { get; }
    internal ColliderWorld Colliders { get; } = new();
    internal Fonts Fonts => _fonts.Value;

    /// <summary>Makes it the running thread's world until the result is disposed of.</summary>
    public Binding Bind()
    {
        var before = _current;
        _current = this;
        return new Binding(before);
    }

    /// <summary>Lets one frame pass: always one sixtieth of a second, whatever the monitor does.</summary>
    public void Step()
    {
        using var _ = Bind();
        Clock.Step();
        Device.Step();
        while (_inbox.TryDequeue(out var posted)) Guard(posted);
        Input.Step();
        Objects.StartNew();
        Objects.Update();
        Routines.Resume(endOfFrame: false);
        Tweens.Step();
        Objects.Animate();
        Objects.LateUpdate();
        Voices.Step();
        Routines.Resume(endOfFrame: true);
        Objects.RemoveDoomed();
        Scenes.Step();
        // whatever has come in takes its first look before anybody sees it
        Objects.StartNew();
        Preferences.EndFrame();
        FrameEnded?.Invoke();
    }

    /// <summary>Hands work from any thread to the start of the next frame.</summary>
    public void Post(Action action) => _inbox.Enqueue(action);

    /// <summary>Does it at once on the thread that steps this world, and on any other at the start of the next frame. Whoever calls never hears of a failure.</summary>
    public void Do(Action action)
    {
        if (_current == this) Guard(action);
        else Post(action);
    }

    /// <summary>The player has left the game for a while, or is back. Saying the same twice is harmless.</summary>
    public void Pause(bool away)
    {
        if (IsPaused == away) return;
        IsPaused = away;
        using var _ = Bind();
        Objects.Tell<IPaused>(listener => listener.Paused(away));
        Preferences.Save();
        FrameEnded?.Invoke();
    }

    /// <summary>For the game: asks for the end of the program.</summary>
    public void RequestExit() => ExitRequested = true;

    /// <summary>For the window: the player wants to close it. A game that fails to answer can't hold the player back.</summary>
    public void AskToClose()
    {
        using var _ = Bind();
        var mayClose = true;
        if (Closing != null) Guard(Closing, closing => mayClose = closing());
        if (mayClose) RequestExit();
    }

    /// <summary>Ends the game: pause, then quit, then everything is gone.</summary>
    public void Dispose()
    {
        if (_disposed) return;
        _disposed = true;
        Pause(true);
        using var _ = Bind();
        Objects.Tell<IQuitting>(static listener => listener.Quitting());
        Preferences.Save();
        FrameEnded?.Invoke();
        // what routines do at their end still finds the objects, as at a change of scene
        Routines.EndAll();
        Objects.EndAll();
        foreach (var value in _slots)
            if (value is IDisposable held)
                Guard(held, static held => held.Dispose());
    }

    /// <summary>Writes a line for whoever watches the console.</summary>
    public void Log(string text) => _log(text);

    /// <summary>Tells of a failure that must not end the game.</summary>
    public void Report(Exception failure, object? where = null)
    {
        // a faulty file is named by whoever hears of it and ends the game
        if (ContentException.In(failure) == null || Failed == null)
            _log(where == null ? failure.ToString() : $"{where}: {failure}");
        Failed?.Invoke(failure);
    }

    /// <summary>Does something that must not take others along when it fails.</summary>
    /// <param name="step">What is done.</param>
    /// <param name="who">Whose fault it would be; that of whoever wrote the step when nothing is said.</param>
    public void Guard(Action step, object? who = null) => Guard(step, static step => step(), who ?? step.Target);

    internal void Guard<T>(T subject, Action<T> call, object? who = null)
    {
        try
        {
            call(subject);
        }
        catch (Exception e)
        {
            Report(e, who ?? subject);
        }
    }

    internal object? Slot(int index) => index < _slots.Length ? _slots[index] : null;

    internal void SetSlot(int index, object value)
    {
        if (index >= _slots.Length) Array.Resize(ref _slots, Math.Max(index + 1, _slots.Length * 2));
        _slots[index] = value;
    }

    /// <summary>Gives the thread back the world that it had before.</summary>
    public readonly struct Binding(World? before) : IDisposable
    {
        public void Dispose() => _current = before;
    }
}

/// <summary>What a world starts with.</summary>
public sealed class WorldOptions
{
    public ulong Seed { get; init; } = 1;
    public DeviceClock? Device { get; init; }
    public string? ContentFolder { get; init; }

    /// <summary>Where the player's data lies; null keeps nothing.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The language that the device is set to.</summary>
    public string Language { get; init; } = "en";

    /// <summary>Helps to show texts; without one, they are shown as any text.</summary>
    public ITextGuide? TextGuide { get; init; }

    /// <summary>All scenes by name, each a function that builds its objects.</summary>
    public IReadOnlyDictionary<string, Action> Scenes { get; init; } = new Dictionary<string, Action>();

    /// <summary>Where lines for the console go; the standard error output when nothing is said.</summary>
    public Action<string>? Log { get; init; }
}
