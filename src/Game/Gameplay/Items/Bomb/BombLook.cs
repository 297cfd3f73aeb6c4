namespace Lumo.Game.Gameplay;

/// <summary>What a bomb looks like.</summary>
public static class BombLook
{
    private static readonly Template Template = new("Bomb", static () =>
    {
        var sprite = new Sprite(Art.Items.Bomb);
        var spark = new Particles(BlastEffects.Spark);
        var shadow = new Sprite(Art.Items.Shadow) { Enabled = false };
        var squash = new SquashAndStrechOnFall();
        var relative = new SceneObject("Relative") { new SceneObject("Picture") { sprite, squash, new SceneObject("Fuse", at: new(0.4f, 0.4f)) { spark } }, new SceneObject("Shadow") { shadow } };
        return new SceneObject
        {
            new BombItem { RelativeContainer = relative, CurrentSpriteRenderer = sprite, FallListener = squash, Spark = spark },
            new CanCastShadowComponent { ShadowBehindReference = sprite, ShadowSpriteRenderer = shadow },
            relative,
        };
    });

    public static readonly ItemResources Resources = new() { Template = Template, Pools = [(Template, 10)] };
}
