namespace Lumo.Engine;

/// <summary>For references that outlive what they refer to.</summary>
public static class ThingExtensions
{
    /// <summary>The thing while it exists; null once it is gone, so that <c>?.</c> and <c>is null</c> can be used on it.</summary>
    public static T? OrNull<T>(this T? thing) where T : Thing => thing is { Destroyed: false } ? thing : null;
}
