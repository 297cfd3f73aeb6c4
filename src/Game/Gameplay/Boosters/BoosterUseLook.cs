namespace Lumo.Game.Gameplay;

/// <summary>What the player sees while a booster is ready.</summary>
public static class BoosterUseLook
{
    /// <summary>Of the dark sheets over the panels.</summary>
    private const int DimOrder = 290;

    public static BoosterUseBackgroundPanel Build(GamePlayCameraSizer screen)
    {
        Sprite top = Sheet(Layers.UI, DimOrder), center = Sheet(Layers.Default, 0), bottom = Sheet(Layers.UI, DimOrder);
        var image = new Sprite { Order = 3 };
        var name = new Text { Style = Inks.Outlined("#FFE58A", "#1E1450"), Size = 6, Box = new(5.9f, 0.9f), Fits = true, Align = TextAlign.Left, Order = 3 };
        var explanation = new Text { Style = Inks.Light, Size = 3.7f, Box = new(5.9f, 0.9f), Fits = true, Align = TextAlign.Left, Order = 3 };
        var rays = new SceneObject("Rays", at: new(-3.1f, 0.05f), scale: 0.42f) { new Sprite(Art.Ui.SunRays) { Color = Color.Hex("#FFD97A66"), Order = 1 } };
        var info = new SceneObject("Info", active: false)
        {
            new SortingGroup { Layer = Layers.UI, Order = DimOrder + 20 },
            new Sprite(Art.Ui.PanelNight) { Size = new(10.1f, 3.5f) },
            new SceneObject("Window", at: new(0, 0.14f)) { new Mask(8.8f, 2.1f), rays },
            new SceneObject("Picture", at: new(-3.1f, 0.1f), scale: 1.55f) { image },
            new SceneObject("Name", at: new(1.3f, 0.52f)) { name },
            new SceneObject("Explanation", at: new(1.3f, -0.28f)) { explanation },
        };
        var panel = new BoosterUseBackgroundPanel
        {
            TopPanel = top,
            CenterPanel = center,
            BottomPanel = bottom,
            InfoPanel = info,
            JapaneseSunContainer = rays,
            BoosterImage = image,
            BoosterName = name,
            BoosterDescription = explanation,
            CameraSizer = screen,
        };
        new SceneObject("BoosterUse") { panel, top.Object, center.Object, bottom.Object, info }.Enter();
        return panel;
    }

    private static Sprite Sheet(Layer layer, int order)
    {
        var sheet = new Sprite(Picture.White) { Layer = layer, Order = order };
        _ = new SceneObject("Sheet") { sheet };
        return sheet;
    }
}
