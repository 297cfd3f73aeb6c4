using Lumo.Game.Social;
using Lumo.Game.Store;

namespace Lumo.Game.Map;

/// <summary>
/// The scene of the map: the place of the episode stands still at the back, the five pages move over it, and the coins and
/// the tabs stay where they are.
/// </summary>
public static class MapScene
{
    public static void Build()
    {
        var camera = new Camera();
        new SceneObject("Camera") { camera, new SpriteButtonListener(), new CameraSizer { CurrentMainCamera = camera } }.Enter();
        DialogLibrary.Build().Enter();
        var background = new Sprite { Layer = Layers.Map };
        var veil = new Sprite(Picture.White) { Layer = Layers.Map, Order = 2, Color = Color.Hex("#1B1250").WithAlpha(0) };
        new SceneObject("Background") { new ViewFiller(background), background }.Enter();
        new SceneObject("Lights") { new Particles(MapEffects.DriftingLights) { Layer = Layers.Map, Order = 1 } }.Enter();
        new SceneObject("Veil") { new ViewFiller(veil), veil }.Enter();

        var tabs = new TabBar(static slide => MapManager.Instance!.Container.SlideToPosition(slide));
        var page = new NewMapPage(background);
        var teams = new SocialHelper();
        var container = new ContainerManager(
        [
            new SettingPageController().Object, LivesPage.Build(tabs), page.Object,
            new SharedSlide(TeamsPage.Build(teams), LeaderboardPage.Build(), tabs).Object,
            BundleShopPage.Build(),
        ], tabs, veil);
        var swipe = new SwipeManager(container);
        var coins = new MapCoinsDisplay(new(1.3f, -0.6f));
        var notice = new FadingAndFloatingText();
        new SceneObject("Map")
        {
            new MapManager { Page = page, Container = container, Swipe = swipe, ErrorMessage = notice },
            teams,
            container,
            swipe,
            new MapUIAnimationController(coins, tabs),
            tabs.Object,
            new SceneObject("TopLeft") { new ScreenAnchor(new(-1, 1)), coins.Object },
            new SceneObject("TopRight") { new ScreenAnchor(new(1, 1)), SettingsButton() },
            notice.Object,
        }.Enter();
    }

    private static SceneObject SettingsButton()
    {
        var button = Kit.RoundButton(Art.Ui.ButtonSettings, static () => MapManager.Instance!.Container.SlideToPosition(-ContainerManager.LastSlide), new(-0.58f, -0.6f));
        button.LocalScale *= 0.88f;
        button.Add(new SortingGroup { Layer = Layers.UI });
        button.AnswerOnMap();
        return button;
    }
}
