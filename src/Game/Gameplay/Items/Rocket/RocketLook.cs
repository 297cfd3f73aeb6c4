namespace Lumo.Game.Gameplay;

/// <summary>What rockets look like.</summary>
public static class RocketLook
{
    private static readonly Template Horizontal = new("HorizontalRocket", static () =>
    {
        var sprite = new Sprite(Art.Items.RocketHorizontal);
        var squash = new SquashAndStrechOnFall();
        var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite, squash } };
        return new SceneObject
        {
            new HorizontalRocketItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite, FallListener = squash },
            relative,
        };
    });

    private static readonly Template Vertical = new("VerticalRocket", static () =>
    {
        var sprite = new Sprite(Art.Items.RocketVertical);
        var shadow = new Sprite(Art.Items.Shadow) { Enabled = false };
        var squash = new SquashAndStrechOnFall();
        var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite, squash }, new SceneObject("Shadow") { shadow } };
        return new SceneObject
        {
            new VerticalRocketItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite, FallListener = squash },
            new CanCastShadowComponent { ShadowBehindReference = sprite, ShadowSpriteRenderer = shadow },
            relative,
        };
    });

    public static readonly ItemResources Resources = new()
    {
        Template = Horizontal,
        Animators = [Vertical],
        Pools = [(Horizontal, 10), (Vertical, 10)],
    };
}
