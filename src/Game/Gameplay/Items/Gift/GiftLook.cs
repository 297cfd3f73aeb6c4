namespace Lumo.Game.Gameplay;

/// <summary>What a gift looks like, and the snow globe that was in it.</summary>
public static class GiftLook
{
    private static readonly Part Box = new("Box"), Globe = new("Globe");
    private static readonly Color[] Wrapping = [Color.Hex("#27B8B0"), Color.Hex("#FF5C7C"), Color.Hex("#FF8FA8")];

    /// <summary>How globes take their landings, in turns.</summary>
    public static readonly Clip[] Bounces = [Bounce(1, 7), Bounce(2, -7), Bounce(3, 4), Bounce(4, -10), Bounce(5, 10)];

    private static readonly Clip Unwraps = new("SnowGlobeTransitionAnimation", 0.5f)
    {
        { Box, Moves.Active, (0, 0) },
        { Globe, Moves.Active, (0, 1) },
        { Globe, new Squash((0, 0.74f), (0.14f, 1.15f), (0.27f, 0.93f), (0.38f, 1.04f), (0.5f, 1)) },
    };

    /// <summary>Whirls up when the globe is shaken, and sinks.</summary>
    private static readonly ParticleRecipe Snow = new()
    {
        Pictures = [Art.Effects.Snow],
        Bursts = [new(0, 26, 30)],
        Duration = 0.05f,
        Life = (1, 2.2f),
        Speed = (0.1f, 0.55f),
        Size = (0.025f, 0.06f),
        Area = new(0.3f, 0.16f),
        Spread = 70,
        Pull = new(0, -0.28f),
        Drag = 0.8f,
        Opacity = new(new(0, 0), new(0.06f, 1), new(0.8f, 1), new(1, 0)),
    };

    public static readonly ItemResources Resources = new()
    {
        Template = new("Gift", Build),
        Hits =
        [
            new(AudioTag.ItemGiftExplode, Debris.Effect("GlobeBreaks",
                Debris.Light with { Colors = [Color.Hex("#BDE6FF")], Size = 2.8f },
                Debris.Puff,
                Debris.Pieces with { Pictures = [Art.Effects.Shard1, Art.Effects.Shard2, Art.Effects.Shard4], Bursts = [new(0, 10, 12)], Size = (0.18f, 0.32f), Colors = [Color.Hex("#DDF3FF")] },
                Debris.Bits with { Pictures = [Art.Effects.Snow, Art.Effects.SnowFlake], Bursts = [new(0, 18, 20)], Life = (0.6f, 1.1f), Size = (0.08f, 0.2f), Pull = new(0, -5), Drag = 2.5f })),
            new(AudioTag.ItemGiftTransform, Debris.Effect("GiftUnwraps",
                Debris.Light with { Colors = [Wrapping[0]] },
                Debris.Pieces with { Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece3], Bursts = [new(0, 7, 8)], Size = (0.2f, 0.34f), Colors = Wrapping },
                Debris.Pieces with { Pictures = [Art.Effects.Streamer, Art.Effects.Streamer2], Bursts = [new(0, 4, 5)], Size = (0.3f, 0.45f), Colors = [Wrapping[1]] },
                Debris.Sparkles))
            { Clip = Unwraps, Lifts = true },
        ],
        GoalPicture = Art.Items.Gift,
    };

    private static SceneObject Build()
    {
        var snow = new Particles(Snow) { Order = 1, PlaysOnWake = false };
        return new GiftItem(snow)
        {
            FallListener = new GiftSquashAndStretchOnFall(),
            Picture =
            {
                new SceneObject("Box", part: Box) { new Sprite(Art.Items.Gift) },
                new SceneObject("Globe", part: Globe, active: false)
                {
                    new Sprite(Art.Items.SnowGlobe),
                    new SceneObject("Snow", at: new Vector2(0, -0.02f)) { snow },
                    new SceneObject("Glass") { new Sprite(Art.Items.SnowGlobeGlass) { Order = 2 } },
                },
            },
        }.Build();
    }

    private static Clip Bounce(int number, float angle) => new("SnowGlobeBounceAnimation" + number, 0.42f)
    {
        { AnimatedItem.Whole, new Squash((0, 0.88f), (0.12f, 1.06f), (0.24f, 0.98f), (0.34f, 1)) },
        { AnimatedItem.Whole, Moves.Angle, (0, 0), (0.09f, angle), (0.2f, -0.6f * angle), (0.31f, 0.25f * angle), (0.42f, 0) },
    };
}
