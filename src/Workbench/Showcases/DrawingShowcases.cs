namespace Lumo.Workbench;

/// <summary>What drawing can do, to be looked at when it changes.</summary>
internal static class DrawingShowcases
{
    private static readonly Picture[] Cubes =
    [
        Art.Items.SolidColorRed, Art.Items.SolidColorBlue, Art.Items.SolidColorGreen,
        Art.Items.SolidColorYellow, Art.Items.SolidColorPurple, Art.Items.SolidColorOrange,
    ];

    [Showcase("Sprites")]
    private static void Sprites()
    {
        Ground();
        Board(new(0, 3.4f));
        _ = new SceneObject("Stretched", at: new(0, -1.6f))
        {
            new Sprite(Art.Ui.Panel) { Size = new(8, 3), Layer = Layers.UI },
            new SceneObject(at: new(-1.9f, 0)) { new Sprite(Art.Ui.ButtonMint) { Size = new(2.4f, 1.2f), Layer = Layers.UI, Order = 1 } },
            new SceneObject(at: new(1.4f, 0)) { new Sprite(Art.Ui.ButtonGold) { Size = new(3.6f, 1.2f), Layer = Layers.UI, Order = 1 } },
        }.Enter();

        var list = new SceneObject("Masked list", at: new(-2.2f, -5)) { new Mask(3, 3) }.Enter();
        for (var row = -3; row <= 3; row++)
            list.Add(new SceneObject(at: new(0, row * 0.7f)) { new Sprite(Art.Ui.Row) { Size = new(4, 0.65f) } });

        const int rays = 9;
        var fan = new SceneObject("Mesh", at: new(2.4f, -5)).Enter();
        for (var ray = 0; ray < rays; ray++)
            fan.Add(new SceneObject(angle: 360f / rays * ray)
            {
                new Mesh
                {
                    Corners = [new(Vector2.Zero, Color.White), new(new(1.9f, 0.3f), Color.Hex("#FFC83000")), new(new(1.9f, -0.3f), Color.Hex("#FFC83000"))],
                    Triangles = [0, 1, 2],
                },
            });
    }

    [Showcase("DarkSheet")]
    private static void DarkSheet()
    {
        Ground();
        Board(Vector2.Zero);
        var sheet = new SceneObject("Sheet") { new DarkSheet { Layer = Layers.Dialogs } }.Enter();
        foreach (var (x, y) in new[] { (-1, 0), (0, 0), (0, 1), (1, 1), (3, 2), (-3, -2), (-2, -2) })
            sheet.Add(new SceneObject(at: new(x, y)) { new Hole() });
    }

    [Showcase("Effects")]
    private static void Effects()
    {
        Ground();
        Add(0, "plain", null);
        Add(1, "ColorChange 120", new Effect(Game.Effects.ColorChange) { ["_HueShift"] = 120, ["_Sat"] = 1, ["_Val"] = 1, ["_Tolerance"] = 1 });
        Add(2, "ColorChange dark", new Effect(Game.Effects.ColorChange) { ["_Sat"] = 1.4f, ["_Val"] = 0.6f, ["_Tolerance"] = 1 });
        Add(3, "GrayScale", new Effect(Game.Effects.GrayScale) { ["_EffectAmount"] = 1 });
        Add(4, "TintedGray", new Effect(Game.Effects.TintedGray) { ["_R"] = 0.19f, ["_G"] = 0.09f, ["_Distortion"] = 1 });
        Add(5, "TintedGray veil", new Effect(Game.Effects.TintedGray) { ["_G"] = 0.09f, ["_B"] = 0.133f, ["_Alpha"] = 0.3f });
        Add(6, "Shine 0.5", new Effect(Game.Effects.Shine) { ["_ShineLocation"] = 0.5f });
        Add(7, "Arc 100", new Effect(Game.Effects.Arc) { ["_Angle"] = 100 });

        var gradient = new Effect(Game.Effects.Gradient)
        {
            ["_x"] = 0.5f,
            ["_y"] = 0.5f,
            ["_scaleX"] = 3.6f,
            ["_scaleY"] = 5,
            ["_ratio"] = 0.79f,
            ["_slide"] = 0.4f,
            ["_alpha"] = 1,
        };
        gradient.SetColor("_colorA", Color.Bytes(50, 144, 195));
        gradient.SetColor("_colorB", Color.Black);
        Sheet(-2.1f, gradient);
        Sheet(2.1f, new Effect(Game.Effects.Spotlight)
        {
            ["_x"] = 0.4f,
            ["_y"] = 0.6f,
            ["_scaleX"] = 3.6f,
            ["_scaleY"] = 5,
            ["_slide"] = -0.8f,
            ["_alpha"] = 0.6f,
        });

        static void Add(int number, string name, Effect? effect) =>
            new SceneObject(name, at: new(number % 4 * 2.1f - 3.15f, 5.6f - number / 4 * 3))
            {
                new Sprite(Art.Ui.BigStar) { Size = new(1.8f, 1.8f), Effect = effect },
                new SceneObject(at: new(0, -1.3f)) { new Text(name) { Size = 2.4f } },
            }.Enter();

        static void Sheet(float x, Effect effect) =>
            new SceneObject(effect.Name, at: new(x, -4)) { new Sprite(Picture.White) { Size = new(3.6f, 5), Effect = effect } }.Enter();
    }

    private static void Ground() =>
        new SceneObject("Ground") { new Sprite(Art.NewMapAssets.NewMapGame001) { Color = new(0.86f, 0.86f, 0.86f), Order = -10 } }.Enter();

    private static void Board(Vector2 at)
    {
        var board = new SceneObject("Board", at: at).Enter();
        for (var x = -3; x <= 3; x++)
            for (var y = -3; y <= 3; y++)
                board.Add(new SceneObject(at: new(x, y)) { new Sprite(Cubes[(x * 3 + y * 5 + 24) % Cubes.Length]) { Order = y } });
    }
}
