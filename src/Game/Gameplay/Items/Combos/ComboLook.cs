namespace Lumo.Game.Gameplay;

/// <summary>What special items look like when they have become one.</summary>
public static class ComboLook
{
    public static readonly ItemResources DoubleRocket = Of("DoubleRocket", static () => new DoubleRocketItem { CurrentSpriteRenderer = { Picture = Art.Items.DoubleRocket } });
    public static readonly ItemResources RocketAndBomb = Of("RocketAndBomb", static () => new RocketAndBombItem { CurrentSpriteRenderer = { Picture = Art.Items.RocketAndBomb } });
    public static readonly ItemResources DoubleDiscoBall = Of("DoubleDiscoBall", static () => new DoubleDiscoBallItem { CurrentSpriteRenderer = { Picture = Art.Items.DoubleDiscoBall } });

    public static readonly ItemResources DoubleBomb = Of("DoubleBomb", static () =>
    {
        var glow = new Sprite(Art.Items.DoubleBombGlow) { Alpha = 0, Layer = Layers.Mechanics, Order = ComboItem.Order + 1 };
        return new DoubleBombItem(glow) { CurrentSpriteRenderer = { Picture = Art.Items.DoubleBomb }, Picture = { glow } };
    });

    // the ball takes its colour from the one that went into it

    public static readonly ItemResources DiscoBallAndRocket = Of("DiscoBallAndRocket", static () =>
        new DiscoBallAndRocketItem { Picture = { new Sprite(Art.Items.DiscoRocketBack) { Layer = Layers.Mechanics, Order = ComboItem.Order - 1 } } });

    public static readonly ItemResources DiscoBallAndBomb = Of("DiscoBallAndBomb", static () =>
        new DiscoBallAndBombItem { Picture = { new Sprite(Art.Items.DiscoBombFront) { Layer = Layers.Mechanics, Order = ComboItem.Order + 1 } } });

    private static ItemResources Of(string name, Func<ComboItem> make) => new() { Template = new(name, () => make().Build()) };
}
