using System.Numerics;
using Lumo.Game.Core;
using Lumo.Game.Core.Audio;
using Lumo.Game.Core.Buttons;
using Lumo.Game.Core.Dialogs;
using Lumo.Game.Data;
using Lumo.Game.Dialogs;
using Lumo.Game.Gameplay;

namespace Lumo.Game.Scenes;

/// <summary>
/// Runs the map. It knows which level and which episode the player has come to, starts levels, and is where the rest of
/// the game reaches the map.
/// </summary>
public sealed class MapManager : Component, IMap
{
    private static readonly WorldValue<MapManager?> _instance = new();

    private readonly FadingAndFloatingText _errorMessage;
    private readonly NewMapAnimationController _animations;
    private readonly SwipeManager _swipe;

    private MapManager(Sprite background, Sprite veil)
    {
        Page = NewMapPage.Build(background, OnMapTouch, OnLevelStopClick);
        _errorMessage = FadingAndFloatingText.Build();
        _animations = new NewMapAnimationController(this);
        var tabs = TabBar.Build(slide => Container!.SlideToPosition(slide));
        Container = new ContainerManager(
        [
            SettingPageController.Build(), LivesPage.Build(tabs), Page.Object,
            PageLook.Notice(Term.TabRanking, PageLook.Figure(Art.Figures.FennickCheering, new(0, -0.35f), 0.62f), Term.RankingPageMessage),
            PageLook.Notice(Term.TabShop, PageLook.Figure(Art.Figures.HodgeSleeping, new(0.1f, -0.25f), 0.8f), Term.ShopPageMessage),
        ], tabs, veil);
        _swipe = new SwipeManager(Container);
        var settings = new SceneObject("Gear", at: new(-0.57f, -0.59f)) { new SortingGroup { Layer = Layers.UI }, Kit.RoundButton(Art.Ui.ButtonSettings, () => Container.SlideToPosition(-ContainerManager.LastSlide), default) };
        settings.AnswerOnMap();
        Coins = MapCoinsDisplay.Build(new(1.3f, -0.6f));
        _ = new SceneObject("Map")
        {
            this, _animations, Container, _swipe, tabs.Object,
            new MapUIAnimationController(Coins, () => tabs.PlaceOf(-1)),
            new SceneObject("TopLeft") { new ScreenAnchor(new(-1, 1)), Coins.Object },
            new SceneObject("TopRight") { new ScreenAnchor(new(1, 1)), settings },
            _errorMessage.Object,
        };
    }

    /// <summary>The one of the current scene, or null on other scenes.</summary>
    public static MapManager? Instance => _instance.Value is { Destroyed: false } manager ? manager : null;

    /// <summary>The level that the level button offers.</summary>
    public int CurrentLevelNo { get; private set; }

    public int CurrentEpisodeNo => Episodes.OfLevel(CurrentLevelNo);

    /// <summary>False for a player who has won every level that there is.</summary>
    public bool HasLevel => World.Current.Files.Has(LevelFiles.PathOf(CurrentLevelNo));

    /// <summary>The last win has opened an episode that the player has yet to see.</summary>
    public bool EpisodeUnlocked { get; set; }

    public NewMapPage Page { get; }

    public MapCoinsDisplay Coins { get; }

    /// <summary>Turns the pages.</summary>
    public ContainerManager Container { get; }

    public bool IsMapReady => Page.IsReady;

    /// <summary>Builds the scene.</summary>
    public static void Build()
    {
        var camera = new Camera();
        new SceneObject("Camera") { camera, new SpriteButtonListener(), new CameraSizer { CurrentMainCamera = camera } }.Enter();
        DialogLibrary.Build().Enter();
        var background = new Sprite { Layer = Layers.Map };
        var veil = new Sprite(Picture.White) { Layer = Layers.Map, Order = 1, Color = Color.Hex("#1B1250").WithAlpha(0) };
        new SceneObject("Background") { new ViewFiller(background), background }.Enter();
        new SceneObject("Veil") { new ViewFiller(veil), veil }.Enter();
        new MapManager(background, veil).Object.Enter();
    }

    /// <summary>Lets the player tap and swipe, or not.</summary>
    public void EnableTaps(bool enabled)
    {
        _swipe.EnableScroll(enabled);
        SpriteButtonListener.Instance!.EnableClicks = enabled;
    }

    /// <param name="message">In the player's language.</param>
    public void ShowErrorMessage(string message) => _errorMessage.Show(message, new Vector2(0, -2.8f));

    public void OnLevelStopClick(int levelNo)
    {
        if (DialogManager.Instance.AreThereActiveDialogs) return;
        if (HasLevel) PrelevelDialog.Show(levelNo);
        else MoreLevelsDialog.Show();
    }

    /// <summary>At the end of all that the map plays by itself.</summary>
    public void OnMapAnimationsCompleted() => Page.PrepareMapDisplays();

    void IMap.ShowDailyBonus() => Page.DailyBonusDisplay.UpdateDisplay();

    void IMap.RestartAnimations() => _animations.StartAnimationFlowOnFocusIn();

    protected override void OnWake()
    {
        _instance.Value = this;
        Neighbours.Map = this;
        CurrentLevelNo = LevelHelper.Instance.GetHighestLevelUserWon() + 1;
    }

    protected override void OnStart()
    {
        Run(PlaySong());
        if (!OnceDataHelper.Instance.IsCompleted(OnceDataHelper.KeyUserEnteredMap)) OnceDataHelper.Instance.CompleteKey(OnceDataHelper.KeyUserEnteredMap);
        Page.Prepare(CurrentLevelNo);
        // the place of the episode before stays until the new one is celebrated
        EpisodeUnlocked = LevelBuilder.LastLevel.MovedToNextLevel && CurrentLevelNo == Episodes.LevelsOf(CurrentEpisodeNo).First;
        Page.LoadMapAsset(EpisodeUnlocked ? CurrentEpisodeNo - 1 : CurrentEpisodeNo);
        _animations.StartAnimationFlow();
    }

    protected override void OnDestroyed() => Neighbours.Map = null;

    private static IEnumerator<Wait> PlaySong()
    {
        yield return Wait.While(static () => HalyardSceneManager.IsInLoading);
        AudioManager.PlaySong();
    }

    private void OnMapTouch()
    {
        AudioManager.Play(AudioTag.UiClick, PlayMode.Multiple);
        EpisodeNavigationDialog.Show(CurrentEpisodeNo);
    }
}
