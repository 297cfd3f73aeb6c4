namespace Lumo.Game.Gameplay;

/// <summary>What a cube looks like.</summary>
public static class SolidColorLook
{
    private static readonly Template Template = new("Cube", Build);

    public static readonly ItemResources Resources = new() { Template = Template, Pools = [(Template, 165)] };

    private static SceneObject Build()
    {
        var sprite = new Sprite();
        var squash = new SquashAndStrechOnFall();
        var glow = new SceneObject("Glow", active: false) { new Sprite(Art.Items.SolidColorGlow) { Layer = Sorting.Bubbles.Layer, Order = Sorting.Bubbles.Order } };
        var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite, squash }, glow };
        return new SceneObject("Cube")
        {
            new SolidColorItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite, FallListener = squash, Glow = glow },
            relative,
        };
    }
}
