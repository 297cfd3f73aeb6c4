namespace Lumo.Game.Core.Dialogs;

/// <summary>The pages beside the map look like dialogs, and somebody looks over the upper edge of each.</summary>
internal static class PageLook
{
    /// <summary>The tabs and the figure take room at both ends of the screen.</summary>
    private const float MiddleY = -0.5f;

    /// <param name="name">Id of the title.</param>
    /// <param name="height">Of the panel.</param>
    /// <param name="figure">Stands on the upper edge, seen from its middle.</param>
    /// <param name="content">What lies on the panel, seen from its middle.</param>
    public static SceneObject Build(string name, float height, SceneObject figure, params ReadOnlySpan<SceneObject> content)
    {
        var panel = Panel(name, height, figure, content);
        panel.LocalPosition = new Vector3(0, MiddleY, 0);
        return new SceneObject(name) { new SceneObject { new ScreenAnchor(Vector2.Zero), new SortingGroup { Layer = Layers.UI }, panel } };
    }

    /// <summary>The panel alone, for pages that place it themselves.</summary>
    public static SceneObject Panel(string name, float height, SceneObject figure, params ReadOnlySpan<SceneObject> content)
    {
        var size = new Vector2(Kit.PanelWidth, height);
        figure.LocalPosition += new Vector3(0, height / 2, 0);
        var panel = new SceneObject("Panel") { Kit.Panel(size), figure };
        foreach (var piece in content) panel.Add(piece);
        panel.Add(Kit.Ribbon(name, new(0, height / 2 - 0.35f), size.X + 1.07f));
        panel.AnswerOnMap();
        return panel;
    }

    /// <summary>Round buttons in the upper right corner of a page, below the way to the settings. They share one place: only one may be seen at a time.</summary>
    public static SceneObject Corner(params ReadOnlySpan<SceneObject> buttons)
    {
        var corner = new SceneObject("Corner") { new ScreenAnchor(new(1, 1)), new SortingGroup { Layer = Layers.UI, Order = 1 } };
        foreach (var button in buttons)
        {
            button.LocalPosition = new Vector3(-0.58f, -1.58f, 0);
            button.LocalScale *= 0.88f;
            button.AnswerOnMap();
            corner.Add(button);
        }
        return corner;
    }
}
