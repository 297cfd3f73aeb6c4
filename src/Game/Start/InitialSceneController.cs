using Lumo.Game.Loading;

namespace Lumo.Game.Start;

/// <summary>The very first scene. It shows the logo, and the next one gets the game ready behind it.</summary>
public sealed class InitialSceneController : Component
{
    /// <summary>The logo is on the screen before anything heavy begins.</summary>
    private const float LogoSeconds = 0.1f;

    public static void Build()
    {
        LoadingScreenDisplayer.Create().ShowLoading(LoadingType.Initial);
        new SceneObject(HalyardSceneManager.FirstScene) { new InitialSceneController() }.Enter();
    }

    protected override void OnStart() => Run(GoOn());

    private static IEnumerator<Wait> GoOn()
    {
        yield return Wait.Seconds(LogoSeconds);
        // each shares one large texture with all that follows: the logo's own twinkles, and the lights of the map
        World.Current.Drawing.Expect(Art.Ui.Twinkle);
        World.Current.Drawing.Expect(Art.Effects.Glow);
        ScreenResolutionScaler.SetResolution(static () => World.Current.Scenes.Load(HalyardSceneManager.GetSceneName(Scenes.Start)));
    }
}
