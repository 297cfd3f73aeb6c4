namespace Lumo.Game.Core;

/// <summary>The sheets of the picture, from the back to the front.</summary>
public static class Layers
{
    public static readonly Layer Default = new(0, "Default");
    public static readonly Layer Map = new(1, "Map");
    public static readonly Layer Mechanics = new(2, "Mechanics");
    public static readonly Layer UI = new(3, "UI");

    /// <summary>A tutorial's dark sheet, and what is lifted out of its scene to be seen above that.</summary>
    public static readonly Layer Tutorial = new(4, "Tutorial");

    public static readonly Layer Dialogs = new(5, "Dialogs");
    public static readonly Layer LoadingScreen = new(6, "LoadingScreen");
}
