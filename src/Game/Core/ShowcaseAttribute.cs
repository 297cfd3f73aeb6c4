namespace Lumo.Game.Core;

/// <summary>
/// Marks a static method that builds something to look at, with made-up data, in an empty scene of the bound world.
/// <c>./play --scene NAME</c> opens it. One that shows an item takes the board for it as its parameter.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShowcaseAttribute(string name) : Attribute
{
    public string Name => name;
}
