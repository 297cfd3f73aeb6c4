using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Loading;

/// <summary>
/// Changes from one of the game's scenes to another, one change after the other, behind the loading screen. The screen
/// goes as soon as the new scene is ready, or stays for the next change if one waits already. Lives as long as the game.
/// </summary>
public sealed class HalyardSceneManager : Component, IInputRule
{
    /// <summary>So long nothing answers on the map after the loading screen has begun to fade.</summary>
    private const float MapDelay = 0.5f;

    /// <summary>So long a picture with a hint can be read, however fast the next scene is there.</summary>
    private const float ReadingSeconds = 0.9f;

    /// <summary>The very first scene of the program. It leads to <see cref="Scenes.Start"/>.</summary>
    public const string FirstScene = "InitialScene";

    /// <summary>Levels that bring something new are announced by its picture.</summary>
    private static readonly IReadOnlyList<LoadingType> PredefinedLoadingTypes =
    [
        LoadingType.Rocket, LoadingType.Rocket, LoadingType.Bomb, LoadingType.Discoball,
        LoadingType.RocketBomb, LoadingType.DoubleBomb, LoadingType.RandomRocket,
    ];

    /// <summary>One of them by chance stands before every other level.</summary>
    private static readonly IReadOnlyList<LoadingType> OtherLoadingTypes =
    [
        LoadingType.Bomb, LoadingType.Discoball, LoadingType.Rocket, LoadingType.DoubleBomb, LoadingType.RocketBomb, LoadingType.RandomRocket,
    ];

    private static readonly WorldValue<HalyardSceneManager?> _currentSceneManager = new();
    private static readonly WorldValue<Scenes> _currentScene = new(Scenes.Start), _sceneToBeLoaded = new();
    private static readonly WorldValue<Action?> _sceneLeft = new();

    private readonly LoadingScreenDisplayer _loadingScreen;
    private int _waitingAsyncLoads;

    private HalyardSceneManager(LoadingScreenDisplayer loadingScreen) => _loadingScreen = loadingScreen;

    /// <summary>The scene that is shown. It changes at the very end of a load.</summary>
    public static Scenes CurrentScene
    {
        get => _currentScene.Value;
        set
        {
            _currentScene.Value = value;
            AudioManager.Scene = value.ToString();
        }
    }

    /// <summary>The target of the load that is under way, or None.</summary>
    public static Scenes SceneToBeLoaded => _sceneToBeLoaded.Value;

    /// <summary>True from the reset that opens a load until the new scene belongs to the player.</summary>
    public static bool IsInLoading => SceneToBeLoaded != Scenes.None;

    /// <summary>True also while the loading screen still covers the new scene, or covers one that needs a moment.</summary>
    public static bool IsBusy => IsInLoading || LoadingScreenDisplayer.Instance is { IsLoadingBeingDiplayed: true };

    /// <summary>Told when the loading screen has covered a scene that ends, for whoever keeps pictures for it.</summary>
    public static event Action SceneLeft
    {
        add => _sceneLeft.Value += value;
        remove => _sceneLeft.Value -= value;
    }

    public bool BlocksAll => IsBusy;

    /// <summary>Makes the manager that serves from now on. Without one, scenes change at once and uncovered.</summary>
    public static void Create(LoadingScreenDisplayer loadingScreen)
    {
        if (_currentSceneManager.Value is { Destroyed: false } old) old.Object.Destroy();
        var made = new HalyardSceneManager(loadingScreen);
        new SceneObject("HalyardSceneManager") { made }.Enter().KeepAcrossScenes();
        _currentSceneManager.Value = made;
    }

    /// <summary>Leads the player into a level.</summary>
    public static void Play(LevelRequest level)
    {
        LevelBuilder.Request = level;
        Load(Scenes.GamePlay);
    }

    /// <param name="bottomLineKey">Id of a text that tells why the player has to wait, or null.</param>
    public static void Load(Scenes scene, string? bottomLineKey = null)
    {
        if (_currentSceneManager.Value is { Destroyed: false } manager) manager.Run(manager.LoadLevelAsync(scene, bottomLineKey));
        else LoadAtOnce(scene);
    }

    /// <summary>Covers the scene that is there, because it needs a moment.</summary>
    public static void ShowLoading(LoadingType type) => LoadingScreenDisplayer.Instance?.ShowLoading(type);

    /// <summary>The moment is over. A change of scene that has begun since has the loading screen for itself.</summary>
    public static void HideLoading()
    {
        if (_currentSceneManager.Value is not { _waitingAsyncLoads: > 0 }) LoadingScreenDisplayer.Instance?.StartFadeOut();
    }

    public static string GetSceneName(Scenes scene) => scene switch
    {
        Scenes.GamePlay => "GamePlayScene",
        Scenes.Start => "StartScene",
        Scenes.Empty => "EmptyScene",
        _ => "NewMapScene",
    };

    protected override void OnEnabled() => InputRules.Join(this);

    protected override void OnDisabled() => InputRules.Leave(this);

    private static void LoadAtOnce(Scenes scene)
    {
        ResetBeforeLoad(scene);
        AudioManager.StopSong();
        World.Current.Scenes.Load(GetSceneName(scene));
        Complete(scene);
    }

    private IEnumerator<Wait> LoadLevelAsync(Scenes scene, string? bottomLineKey)
    {
        _waitingAsyncLoads++;
        // the first load of a frame begins inside its call, so that those after it see it
        if (IsInLoading) yield return Wait.While(static () => IsInLoading);
        ResetBeforeLoad(scene);
        var ready = false;
        yield return Run(BringUp(scene, bottomLineKey, () => ready = true));
        var isLast = --_waitingAsyncLoads == 0;
        // whatever went wrong, the player must get out of here
        if (!ready && isLast && scene != Scenes.Map)
        {
            if (scene == Scenes.GamePlay) NoticeDialog.ShowOnMap(Term.OhNo, Term.LevelDoesNotOpen);
            Complete(scene);
            Load(Scenes.Map);
            yield break;
        }
        if (isLast) _loadingScreen.StartFadeOut();
        if (scene == Scenes.Map) yield return Wait.Seconds(MapDelay);
        Complete(scene);
    }

    private IEnumerator<Wait> BringUp(Scenes scene, string? bottomLineKey, Action ready)
    {
        var hasHint = _loadingScreen.Arrival == null;
        yield return _loadingScreen.Arrival ?? _loadingScreen.ShowLoading(ChooseLoadingType(scene), null, bottomLineKey);
        AudioManager.StopSong();
        _sceneLeft.Value?.Invoke();
        // the pictures of the old scene go before those of the new one come
        yield return World.Current.Scenes.Load(GetSceneName(Scenes.Empty));
        if (hasHint) yield return Wait.Seconds(ReadingSeconds);
        yield return World.Current.Scenes.Load(GetSceneName(scene));
        if (!IsThere(scene)) throw new InvalidOperationException($"The scene {scene} has not come up.");
        yield return Wait.Until(() => IsReady(scene));
        ready();
    }

    private static void Complete(Scenes scene)
    {
        CurrentScene = scene;
        _sceneToBeLoaded.Value = Scenes.None;
        LogManager.Debug(LogTags.HalyardSceneManager, "Loading logic completed for scene {0}", scene);
    }

    private static void ResetBeforeLoad(Scenes scene)
    {
        LogManager.Debug(LogTags.HalyardSceneManager, "Resetting for scene {0}", scene);
        _sceneToBeLoaded.Value = scene;
        LevelBuilder.BackgroundAssetsLoaded = false;
        // what is open stays to be seen until the loading screen covers it, and ends with its scene
        DialogManager.Instance.Reset();
    }

    private static LoadingType ChooseLoadingType(Scenes scene)
    {
        if (CurrentScene == Scenes.GamePlay && scene == Scenes.Map) return LoadingType.ToMap;
        if (CurrentScene == Scenes.Start) return LoadingType.Initial;
        if (CurrentScene != Scenes.GamePlay && scene != Scenes.GamePlay) return LoadingType.Default;
        var level = LevelBuilder.CurrentLevelNo;
        return level >= 1 && level <= PredefinedLoadingTypes.Count ? PredefinedLoadingTypes[level - 1] : Chance.Looks.Pick(OtherLoadingTypes);
    }

    private static bool IsThere(Scenes scene) => scene switch
    {
        Scenes.Map => Neighbours.Map.IsThere,
        Scenes.GamePlay => World.Current.Objects.Find<LevelBuilder>() != null,
        _ => true,
    };

    private static bool IsReady(Scenes scene) => scene switch
    {
        Scenes.Map => Neighbours.Map.IsMapReady,
        Scenes.GamePlay => LevelBuilder.BackgroundAssetsLoaded,
        _ => true,
    };
}
