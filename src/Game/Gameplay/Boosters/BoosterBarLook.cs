using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>What the booster bar looks like.</summary>
public static class BoosterBarLook
{
    private static readonly ParticleRecipe Glitter = new()
    {
        Pictures = [Art.Effects.Star4],
        Loops = true,
        Rate = 9,
        Life = (0.5f, 0.9f),
        Area = new(0.95f, 0.95f),
        Speed = (0.1f, 0.5f),
        Direction = 90,
        Spread = 30,
        Size = (0.12f, 0.34f),
        Growth = new(new(0, 0, 0, 3), new(0.4f, 1), new(1, 0)),
        Colors = [Color.White, Color.Hex("#FFE58A")],
        Glows = true,
    };

    /// <summary>Builds the bar around its middle, with all that belongs to its boosters.</summary>
    /// <param name="screen">Knows where the board lies.</param>
    /// <param name="shakePanels">Scenery and board.</param>
    public static BoosterManager Build(GamePlayCameraSizer screen, SceneObject[] shakePanels)
    {
        var buttons = BoosterKind.OfTheBar.Select(static (kind, place) => new BoosterButton(kind, place)).ToArray();
        var light = new SceneObject("Light", active: false) { new Sprite(Art.Panel.ArmedLight) { Order = -1 }, new Particles(Glitter) { Order = 5 } };
        var use = new BoosterUseBackgroundPanel(screen);
        use.Object.Enter();
        var manager = new BoosterManager
        {
            BoosterBackground = use,
            Buttons = buttons,
            Boosters =
            [
                new HammerBooster(buttons[0].Object, shakePanels[1]).Enter(),
                new AnvilBooster(screen, shakePanels).Enter(),
                new BoxingGloveBooster(screen, shakePanels).Enter(),
                new DiceBooster(buttons[3].Object, shakePanels[1]).Enter(),
                new PaintBrushBooster(buttons[0].Object).Enter(),
            ],
            BoosterUseParticle = light,
        };
        var bar = new SceneObject("BoosterBar")
        {
            manager,
            new SceneObject("Ground", at: new(0, -0.108f)) { new Sprite(Art.Panel.BoosterBar) { Size = new(7.89f, 2.78f), Layer = Layers.UI, Order = 18 } },
            light,
        };
        foreach (var button in buttons) bar.Add(button.Object);
        return manager;
    }
}
