namespace Lumo.Game.Gameplay;

/// <summary>What the booster bar looks like.</summary>
public static class BoosterBarLook
{
    private const float ButtonPitch = 1.77f;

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
    /// <param name="taps">Hears moves.</param>
    /// <param name="boosterTaps">Hears targets.</param>
    public static BoosterManager Build(GamePlayCameraSizer screen, SceneObject[] shakePanels, TapListener taps, BoosterTapListener boosterTaps)
    {
        var buttons = BoosterKind.OfTheBar.Select(BuildButton).ToArray();
        var light = new SceneObject("Light", active: false) { new Sprite(Art.Panel.ArmedLight) { Order = -1 }, new Particles(Glitter) { Order = 5 } };
        var manager = new BoosterManager
        {
            Taps = taps,
            BoosterTaps = boosterTaps,
            BoosterBackground = BoosterUseLook.Build(screen),
            Buttons = buttons,
            Boosters = BoosterToolsLook.Build(buttons, screen, shakePanels),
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

    private static BoosterButton BuildButton(BoosterKind kind, int place)
    {
        var slot = new Sprite(Art.Ui.Slot);
        var badge = new Sprite(Art.Ui.BadgeCount) { Order = 3 };
        var amount = new Text { Style = Inks.Dark, Size = 4.2f, Box = new(0.5f, 0.5f), Fits = true, Order = 4 };
        var image = new SceneObject("Picture", at: new(0, 0.12f), scale: 1.22f) { new Sprite(kind.Picture) { Order = 2 }, Shadow() };
        var padlock = new SceneObject("Lock", at: new(0, 0.08f), scale: 0.72f, active: false) { new Sprite(Art.Ui.Padlock) { Order = 2 } };
        var collider = new Collider(ButtonPitch, 1.9f);
        var click = new EventBasedSpriteButton();
        var group = new SortingGroup { Layer = Layers.UI, Order = BoosterButton.RestingOrder };
        var button = new BoosterButton
        {
            Group = group,
            Button = click,
            Collider = collider,
            Slot = slot,
            BoosterImage = image,
            LockImage = padlock,
            Badge = badge,
            BoosterAmount = amount,
        };
        _ = new SceneObject("Booster " + kind.Item, at: new((place - 1.5f) * ButtonPitch, 0), tag: SpriteButtonListener.SpriteButtonTag)
        {
            group, button, click, collider,
            new SceneObject("Slot", at: new(0, -0.08f), scale: 0.77f) { slot },
            image,
            padlock,
            new SceneObject("Amount", at: new(0.55f, -0.54f), scale: 0.78f) { badge, new SceneObject("Number", at: new(0, 0.04f)) { amount } },
        };
        return button;

        static SceneObject Shadow() => new("Shadow", at: new(0, -0.46f), scale: 0.8f) { new Sprite(Art.Panel.ContactShadow) { Order = 1 } };
    }
}
