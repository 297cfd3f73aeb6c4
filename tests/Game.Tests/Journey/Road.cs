using Lumo.Game.Core.Net;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Start;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Journey;

/// <summary>One run of the whole game, played with the finger only.</summary>
internal sealed class Road : IDisposable
{
    private const int MostSeconds = 240;

    private readonly World.Binding _binding;
    private readonly List<Exception> _failures = [];
    private readonly Finger _finger;

    /// <param name="folder">Holds the player's data; null keeps nothing.</param>
    public Road(string? folder)
    {
        World = new World(new WorldOptions { DataFolder = folder, Scenes = GameScenes.All, Log = _ => { } });
        World.Failed += _failures.Add;
        _binding = World.Bind();
        _finger = new Finger(World);
        // a busy machine is no fault of the backend
        HttpConnections.Instance.TimeoutFactor = 20;
        World.Scenes.Load(GameScenes.First);
    }

    public World World { get; }

    /// <summary>Takes the failures that the test expects.</summary>
    public List<Exception> TakeFailures()
    {
        var taken = _failures.ToList();
        _failures.Clear();
        return taken;
    }

    /// <summary>Lets the game run until something holds.</summary>
    public void Until(Func<bool> condition, string what)
    {
        for (var frame = 0; frame < MostSeconds * World.StepsPerSecond; frame++)
        {
            if (condition()) return;
            Step();
        }
        Assert.Fail($"The game never came to this: {what}.");
    }

    public void Seconds(float seconds)
    {
        for (var frame = 0; frame < seconds * World.StepsPerSecond; frame++) Step();
    }

    public void UntilLevel(int number) => Until(
        () => !HalyardSceneManager.IsInLoading && LevelBuilder.ActiveLevel?.LevelNo == number && TapListener.Instance is { IsOpen: true } && !DialogManager.Instance.AreThereActiveDialogs,
        $"level {number}");

    /// <summary>Waits for the map and looks at all that it has to show.</summary>
    public void UntilMap() => Until(
        () =>
        {
            PressOn();
            return MapManager.Instance != null && !HalyardSceneManager.IsInLoading && World.Objects.Find<NewMapAnimationController>() is { AnimationFlowInProgress: false };
        },
        "the map");

    /// <summary>Plays the level to a win, and presses on through all that comes after it until another scene is there.</summary>
    public void Win()
    {
        var level = LevelBuilder.ActiveLevel;
        MeetGoals();
        Until(() =>
        {
            PressOn();
            return LevelBuilder.ActiveLevel != level;
        }, "the end of a won level");
    }

    /// <summary>Plays the level until its last goal is met.</summary>
    public void MeetGoals()
    {
        var bot = new Bot(1);
        var level = LevelBuilder.ActiveLevel!;
        while (!level.LevelWon)
        {
            Until(() => level.LevelWon || level is { Busy: 0, Lost: false } && TapListener.Instance is { IsOpen: true }, "a board that is still");
            if (!level.LevelWon && bot.Choose(level) is { } cell) Tap(cell.Object.Position);
            else World.Step();
        }
    }

    public void TapLevelButton() => _finger.TapLevelButton();

    public void PressOn() => _finger.PressOn();

    public void Tap(Vector3 place) => _finger.Tap(place);

    /// <summary>Time runs ahead here, and stands still while a server thinks.</summary>
    private void Step()
    {
        var waits = HttpConnections.Instance.Open > 0;
        World.Clock.Scale = waits ? 0 : 1;
        if (waits) Thread.Sleep(1);
        World.Step();
    }

    public void Dispose()
    {
        World.Dispose();
        _binding.Dispose();
        Assert.Empty(_failures);
    }
}
