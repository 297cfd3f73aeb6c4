using Lumo.Game.Core.Net;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Start;
using Lumo.Game.Tries;

namespace Lumo.Workbench;

/// <summary>
/// The workbench beside the game. It lives in a world of its own, so that its lists answer while the game is slow, covered or
/// broken. From here the game starts anew wherever a developer wants it.
/// </summary>
public sealed class Bench : IDisposable
{
    /// <summary>A fair result, for levels that were never played.</summary>
    private const int Score = 714, Stars = 2;

    private const float SecondsBetweenTips = 3;

    private readonly Func<World> _newGame;
    private (string Scene, Action Prepare)? _wish;
    private float _quietUntil;

    /// <param name="newGame">Makes a world for the game. All of them keep their data in one place, so there is one at a time.</param>
    /// <param name="newWorld">Makes the workbench's own world from its scenes.</param>
    public Bench(Func<World> newGame, Func<IReadOnlyDictionary<string, Action>, World> newWorld)
    {
        _newGame = newGame;
        World = newWorld(new Dictionary<string, Action> { [nameof(Workbench)] = () => UPanelManager.Build(this) });
        World.Scenes.Load(nameof(Workbench));
        Game = Begin();
    }

    public World World { get; }

    /// <summary>The world in which the game runs.</summary>
    public World Game { get; private set; }

    /// <summary>How fast the game's time passes.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Levels that were won before show their tutorials again.</summary>
    public bool ShowsTutorials
    {
        get;
        set
        {
            field = value;
            InGame(Apply);
        }
    }

    public bool IsNetworkCut
    {
        get;
        set
        {
            field = value;
            InGame(Apply);
        }
    }

    /// <summary>Another game is wanted: <see cref="ChangeGame"/> makes it, once nobody uses the old one.</summary>
    public bool HasWish => _wish != null;

    /// <summary>Starts the game in one of its scenes.</summary>
    /// <param name="prepare">Done in the new world before that.</param>
    public void Open(string scene, Action? prepare = null) => _wish = (scene, prepare ?? (static () => { }));

    /// <summary>Opens a level alone, as its file is now.</summary>
    public void PlayLevel(int levelNo) => Open("Level", () => LevelBuilder.Request = new LevelRequest(levelNo));

    /// <summary>Lets the player begin at an episode, with everything before it won.</summary>
    public void BeginAt(int episode) => Open(GameScenes.First, () =>
    {
        LevelHelper.Instance.Reset();
        for (var level = 1; level < Episodes.LevelsOf(episode).First; level++) LevelHelper.Instance.SaveOrUpdateLevel(level, Score, Stars);
    });

    /// <summary>Ends the game and begins the one that was asked for.</summary>
    public World ChangeGame()
    {
        var (scene, prepare) = _wish!.Value;
        _wish = null;
        End();
        Game = Begin();
        InGame(prepare);
        Game.Scenes.Load(scene);
        return Game;
    }

    /// <summary>Does something in the game that runs. A failure there is the game's.</summary>
    public void InGame(Action action)
    {
        using var _ = Game.Bind();
        Game.Guard(action);
    }

    /// <summary>Looks something up in the game that runs; nothing when it fails there.</summary>
    public string Ask(Func<string> question)
    {
        var answer = "";
        InGame(() => answer = question());
        return answer;
    }

    public void Dispose()
    {
        End();
        World.Dispose();
    }

    /// <summary>A level that a developer leaves costs nothing.</summary>
    private void End()
    {
        InGame(LevelTry.Recover);
        Game.Dispose();
    }

    private World Begin()
    {
        var game = _newGame();
        game.Failed += Tell;
        using var _ = game.Bind();
        LogManager.Enabled = true;
        LogManager.EnableNativeLogs();
        // also what is looked at alone has a player
        InventoryHelper.Instance.SetInitialValues();
        if (game.DataFolder is { } folder) LevelVariants.HashABLevels(folder);
        Apply();
        return game;
    }

    /// <summary>What goes wrong in the game is in its log, and the workbench says so now and then.</summary>
    private void Tell(Exception failure)
    {
        LogManager.Error(LogTags.GamePlay, "{0}", failure);
        using var _ = World.Bind();
        if (Time.Seconds < _quietUntil) return;
        _quietUntil = Time.Seconds + SecondsBetweenTips;
        UPanelManager.ShowTips(Term.WorkbenchFailure);
    }

    private void Apply()
    {
        TutorialManager.ForceShowTutorials = ShowsTutorials;
        HttpConnections.Instance.IsCut = IsNetworkCut;
    }
}
