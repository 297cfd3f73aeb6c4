namespace Lumo.Game.Gameplay;

/// <summary>What a bomb looks like.</summary>
public static class BombLook
{
    private static readonly Template Template = new("Bomb", static () =>
    {
        var spark = new Particles(BlastEffects.Spark);
        return new BombItem(spark)
        {
            CurrentSpriteRenderer = { Picture = Art.Items.Bomb },
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new SceneObject("Fuse", at: new(0.4f, 0.4f)) { spark } },
        }.Build();
    });

    public static readonly ItemResources Resources = new() { Template = Template, Pools = [(Template, 10)] };
}
