using Lumo.Engine;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Map;
using Lumo.Game.Start;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Listener;

/// <summary>A player who starts the game, plays some levels and looks at all that comes between them.</summary>
internal sealed class Session : IDisposable
{
    private const int FramesToThink = World.StepsPerSecond, FramesToRead = 3 * World.StepsPerSecond, MostFrames = 400 * World.StepsPerSecond;

    private readonly Bot _bot = new(1);
    private readonly World.Binding _binding;
    private readonly Finger _finger;
    private Level? _level;
    private string _place = "";
    private int _played, _patience = MostFrames, _thinking, _tries;

    /// <param name="from">The level that the player has come to. Who comes to the first one has never played before.</param>
    /// <param name="seed">Of all chance.</param>
    public Session(int from, ulong seed)
    {
        World = new World(new WorldOptions { Seed = seed, Scenes = GameScenes.All });
        World.Drawing.IsWatched = true;
        _binding = World.Bind();
        _finger = new Finger(World);
        if (from > 1) LevelHelper.Instance.SaveOrUpdateLevel(from - 1, 1000, 3);
        World.Scenes.Load(GameScenes.First);
    }

    public World World { get; }

    /// <summary>Where the player is, for whoever reads about it.</summary>
    public string Place => DialogManager.Instance.GetActiveDialog() is { } dialog ? dialog.GetType().Name
        : HalyardSceneManager.IsInLoading ? "loading"
        : _level == null ? "map" : $"level {_level.LevelNo}";

    private bool IsOnMap => _level == null && !HalyardSceneManager.IsInLoading && MapManager.Instance is { IsMapReady: true, AnimationFlowInProgress: false };

    /// <summary>Plays on until so many levels are over and the player is back on the map.</summary>
    public void Play(int levels)
    {
        while (_played < levels || !IsOnMap)
        {
            if (--_patience == 0) throw new InvalidOperationException($"The game doesn't go on: {Place}.");
            World.Step();
            Follow();
            if (Place != _place) (_place, _thinking) = (Place, DialogManager.Instance.AreThereActiveDialogs ? FramesToRead : FramesToThink);
            if (--_thinking < 0 && Act()) _thinking = FramesToThink;
        }
    }

    public void Dispose()
    {
        World.Dispose();
        _binding.Dispose();
    }

    private void Follow()
    {
        if (LevelBuilder.ActiveLevel == _level) return;
        if (_level != null) _played++;
        _level = LevelBuilder.ActiveLevel;
        _patience = MostFrames;
    }

    /// <summary>A lesson on the map wants its button pressed, or the one display tapped that it leaves in the light.</summary>
    private void TryDisplays()
    {
        _finger.PressOn();
        var displays = MapManager.Instance!.Page.Object.CollectBelow<MapDisplay>();
        _finger.Tap(displays[_tries++ % displays.Count].Object.Position);
    }

    private bool Act()
    {
        if (DialogManager.Instance.AreThereActiveDialogs) _finger.PressOn();
        else if (_level == null && World.Objects.Find<MapTutorial>() != null) TryDisplays();
        else if (IsOnMap) _finger.TapLevelButton();
        else if (!HalyardSceneManager.IsInLoading && _level is { Busy: 0, LevelWon: false, Lost: false } && TapListener.Instance is { IsOpen: true } && _bot.Choose(_level) is { } cell)
            _finger.Tap(cell.Object.Position);
        else return false;
        return true;
    }
}
