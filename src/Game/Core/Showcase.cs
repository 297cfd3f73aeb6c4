using System.Reflection;

namespace Lumo.Game.Core;

/// <summary>
/// Marks a static method without parameters that builds something to look at, with made-up data, in an empty scene
/// of the bound world. <c>./play --scene NAME</c> opens it. A method without a name returns several such ways to build, each
/// with its own.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShowcaseAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}

/// <summary>Finds what can be looked at by itself. Slow, so only for those who ask.</summary>
public static class Showcases
{
    /// <summary>Shows as much of the world as a board needs.</summary>
    private const float HalfHeight = 8;

    /// <summary>All showcases by name, each as a scene. What has a method of its own needs none from a list.</summary>
    public static IReadOnlyDictionary<string, Action> Find() =>
        typeof(Showcases).Assembly.GetTypes()
            .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Select(static method => (Showcase: method.GetCustomAttribute<ShowcaseAttribute>(), Method: method))
            .Where(static found => found.Showcase != null)
            .OrderBy(static found => found.Showcase!.Name == null)
            .SelectMany(static found => found.Showcase!.Name is { } name
                ? [(name, found.Method.CreateDelegate<Action>())]
                : found.Method.CreateDelegate<Func<IEnumerable<(string Name, Action Build)>>>()())
            .DistinctBy(static showcase => showcase.Name)
            .ToDictionary(static showcase => showcase.Name, static showcase => AsScene(showcase.Build));

    private static Action AsScene(Action build) => () =>
    {
        build();
        if (Camera.Main is null) _ = new SceneObject("Camera") { new Camera { HalfHeight = HalfHeight } }.Enter();
    };
}
