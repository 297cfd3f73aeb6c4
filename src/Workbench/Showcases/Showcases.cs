using System.Reflection;
using Lumo.Game.BadWords;
using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.Game.Loading;
using Lumo.Game.Publisher;
using Lumo.Game.Start;

namespace Lumo.Workbench;

/// <summary>Finds what can be looked at by itself. Slow, so only for those who ask.</summary>
public static class Showcases
{
    /// <summary>As much of the world as a board needs.</summary>
    private const float Height = 16, Width = 9;

    /// <summary>All that can be opened: the game's own scenes, and what can be looked at alone.</summary>
    public static IReadOnlyDictionary<string, Action> WithGameScenes()
    {
        var scenes = new Dictionary<string, Action>(GameScenes.All);
        foreach (var (name, build) in Find()) scenes[name] = AsScene(build);
        return scenes;
    }

    /// <summary>All showcases by name. What has a method of its own needs none from a list.</summary>
    internal static IReadOnlyDictionary<string, Action> Find() =>
        new[] { typeof(GameScenes).Assembly, typeof(Showcases).Assembly }
            .SelectMany(static assembly => assembly.GetTypes())
            .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Select(static method => (method.GetCustomAttribute<ShowcaseAttribute>()?.Name, Method: method))
            .Where(static found => found.Name != null)
            .Select(static found => (Name: found.Name!, Build: ToBuild(found.Method)))
            .Concat(SpecialItemShowcases.All)
            .Concat(ItemShowcase.OfKinds)
            .DistinctBy(static showcase => showcase.Name)
            .ToDictionary(static showcase => showcase.Name, static showcase => showcase.Build);

    private static Action ToBuild(MethodInfo method)
    {
        if (method.GetParameters().Length == 0) return method.CreateDelegate<Action>();
        var show = method.CreateDelegate<Action<IItemStage>>();
        return () => show(new ItemShowcase());
    }

    /// <summary>Lets it be seen by a player with a name, and sound as in the game: a board with the songs of the levels, all else with the map's.</summary>
    private static Action AsScene(Action build) => () =>
    {
        UserSettings.Instance.SwitchOnAtFirst();
        if (World.Current.Objects.Find<AudioManager>() == null) UserSettings.Instance.CreateAudio();
        if (Neighbours.Publisher.UserId.Length == 0)
        {
            Neighbours.Publisher = new DesktopPublisher();
            BadWordController.Init();
        }
        build();
        if (Camera.Main is null) _ = new SceneObject("Camera") { new Camera(), new Sizer() }.Enter();
        // a level starts its song itself
        HalyardSceneManager.CurrentScene = World.Current.Objects.Find<LevelBuilder>() == null ? Scenes.Map : Scenes.GamePlay;
        if (HalyardSceneManager.CurrentScene == Scenes.Map) AudioManager.PlaySong();
    };

    /// <summary>Cuts nothing off, whatever the window's shape.</summary>
    private sealed class Sizer : Component, IResized
    {
        public void Resized()
        {
            var camera = Get<Camera>()!;
            camera.HalfHeight = MathF.Max(Height, Width / camera.Aspect) / 2;
        }

        protected override void OnWake() => Resized();
    }
}
