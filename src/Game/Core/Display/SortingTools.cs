namespace Lumo.Game.Core.Display;

/// <summary>Lifts whole trees over others.</summary>
public static class SortingTools
{
    /// <summary>Brings a container and all below it to a layer, and raises their orders in it; a negative number lowers them again.</summary>
    public static void ChangeContainerSorting(SceneObject container, Layer layer, int layerInc, float zPos)
    {
        container.LocalPosition = container.LocalPosition with { Z = zPos };
        IncreaseSortingLayer(container, layer, layerInc);
    }

    public static void IncreaseSortingLayer(SceneObject target, Layer layer, int order)
    {
        foreach (var visual in target.CollectBelow<Visual>()) (visual.Layer, visual.Order) = (layer, visual.Order + order);
    }
}
