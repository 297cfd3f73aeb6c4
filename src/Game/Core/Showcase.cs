using System.Reflection;

namespace Lumo.Game.Core;

/// <summary>
/// Marks a static method without parameters that builds something to look at, with made-up data, in an empty scene
/// of the bound world. <c>./play --scene NAME</c> opens it.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShowcaseAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Finds what can be looked at by itself. Slow, so only for those who ask.</summary>
public static class Showcases
{
    /// <summary>Shows as much of the world as a board needs.</summary>
    private const float HalfHeight = 8;

    /// <summary>All showcases by name, each as a scene.</summary>
    public static IReadOnlyDictionary<string, Action> Find() =>
        typeof(Showcases).Assembly.GetTypes()
            .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Select(static method => (method.GetCustomAttribute<ShowcaseAttribute>()?.Name, method))
            .Where(static found => found.Name != null)
            .ToDictionary(static found => found.Name!, static found => AsScene(found.method.CreateDelegate<Action>()));

    private static Action AsScene(Action build) => () =>
    {
        build();
        if (Camera.Main is null) _ = new SceneObject("Camera") { new Camera { HalfHeight = HalfHeight } }.Enter();
    };
}
