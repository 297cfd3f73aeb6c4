using Lumo.Game.Core;

namespace Lumo.Game.Gameplay;

/// <summary>What two bombs look like together.</summary>
public static class DoubleBombLook
{
    public static readonly ItemResources Resources = new()
    {
        Template = new Template("DoubleBomb", static () =>
        {
            var sprite = new Sprite(Art.Items.DoubleBomb);
            var glow = new Sprite(Art.Items.DoubleBombGlow) { Alpha = 0, Layer = Layers.Mechanics, Order = ComboItem.Order + 1 };
            var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite, glow } };
            return new SceneObject { new DoubleBombItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite, Glow = glow }, relative };
        }),
    };
}
