namespace Lumo.Game.Gameplay;

/// <summary>What appears on the board when a booster is used.</summary>
public static class BoosterToolsLook
{
    /// <summary>Of tools before the panels, and of the anvil, which falls behind them.</summary>
    private const int Order = 250, AnvilOrder = 2100;

    /// <summary>In the order of <see cref="BoosterState"/>.</summary>
    /// <param name="buttons">From which the tools come.</param>
    /// <param name="screen">Knows where the board lies.</param>
    /// <param name="shakePanels">Scenery and board.</param>
    public static Booster[] Build(BoosterButton[] buttons, GamePlayCameraSizer screen, SceneObject[] shakePanels) =>
    [
        BuildHammer(buttons[0].Object, shakePanels[1]),
        BuildAnvil(screen, shakePanels),
        BuildGlove(screen, shakePanels),
        BuildDice(buttons[3].Object, shakePanels[1]),
        BuildBrush(buttons[0].Object),
    ];

    private static HammerBooster BuildHammer(SceneObject start, SceneObject board)
    {
        var swing = new SceneObject("Swing") { Draw(Art.Boosters.HammerLarge) };
        var hammer = new SceneObject("Hammer", active: false) { swing };
        return Enter(new HammerBooster(hammer, swing, start, board), hammer);
    }

    private static AnvilBooster BuildAnvil(GamePlayCameraSizer screen, SceneObject[] shakePanels)
    {
        var iron = new Sprite(Art.Boosters.AnvilLarge) { Layer = Layers.Mechanics, Order = AnvilOrder, Enabled = false };
        var smoke = new Particles(BoosterEffects.AnvilTrail) { Layer = Layers.Mechanics, Order = AnvilOrder - 1, PlaysOnWake = false };
        var anvil = new SceneObject("Anvil", scale: 1.2f) { iron, new SceneObject("Smoke", at: new(0, 0.4f)) { smoke } };
        return Enter(new AnvilBooster { Anvil = anvil, AnvilSpriteRenderer = iron, TrailSmokeParticle = smoke, Screen = screen, ShakePanels = shakePanels }, anvil);
    }

    private static BoxingGloveBooster BuildGlove(GamePlayCameraSizer screen, SceneObject[] shakePanels)
    {
        var coil = new Sprite(Art.Boosters.BoxingGloveSpring) { Layer = Layers.UI, Order = Order - 1 };
        var spring = new BoxingGloveSpring(coil);
        var wind = new Particles(BoosterEffects.GloveStreaks) { Layer = Layers.UI, Order = Order - 2, PlaysOnWake = false };
        var glove = new SceneObject("BoxingGlove", active: false)
        {
            Draw(Art.Boosters.BoxingGloveLarge),
            new SceneObject("Spring", at: new(-0.55f, -0.25f)) { coil, spring },
            new SceneObject("Wind", at: new(-0.4f, 0)) { wind },
        };
        return Enter(new BoxingGloveBooster(glove, spring, wind, screen, shakePanels), glove);
    }

    private static DiceBooster BuildDice(SceneObject start, SceneObject board)
    {
        var face = Draw(Art.Boosters.DiceLarge1);
        var dice = new SceneObject("Dice", active: false) { face };
        return Enter(new DiceBooster(dice, face, start, board), dice);
    }

    private static PaintBrushBooster BuildBrush(SceneObject start)
    {
        var brush = new SceneObject("PaintBrush", active: false) { Draw(Art.Boosters.PaintBrush) };
        return Enter(new PaintBrushBooster(brush, start), brush);
    }

    private static Sprite Draw(Picture picture) => new(picture) { Layer = Layers.UI, Order = Order };

    private static T Enter<T>(T booster, SceneObject tool) where T : Booster
    {
        new SceneObject("Booster") { booster, tool }.Enter();
        return booster;
    }
}
